import { memo, useEffect, useState } from 'react';
import { FlatList, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Button } from '../../kits/material-components/Button/Button';
import { Picture } from '../../ui/pictures/Picture';
import { TopBar } from './bars';
import { buttonText, font, useSurroundings } from './look';
import { useMe } from './me';
import { useNavigation } from './navigation';
import { getList, getRelated, id, is, pictureOf, related, shopIs, userId, type Item } from './service';

async function load(shop: string) {
  const now = new Date().toISOString();
  const [won, held, unused] = await Promise.all([
    getRelated('クーポン', related('クーポン', '当選ユーザー'), { limit: '1' }),
    getRelated('ゲットクーポン', related('ゲットクーポン', 'User'), {
      limit: '20',
      include: id('ゲットクーポン', '店舗情報'),
      filter: [
        [is('ゲットクーポン', '有効期限', '>', now), shopIs('ゲットクーポン', '店舗情報', '==', shop)],
      ],
    }),
    getList('クーポン', {
      include: `${id('クーポン', '使用済ユーザー')},${id('クーポン', '店舗情報')}`,
      filter: [
        [
          is('クーポン', '通常クーポン', 'true', 'true'),
          is('クーポン', '有効期限', '>', now),
          is('クーポン', '初回DL', 'false', 'false'),
          shopIs('クーポン', '店舗情報', '==', shop),
        ],
      ],
    }),
  ]);
  const isMine = (user: Item | number) => (typeof user === 'number' ? user : user.id) === userId;
  return {
    won,
    held: held.map(coupon => ({ ...coupon, title: coupon.クーポン名 })),
    unused: unused
      .filter(coupon => !coupon.使用済ユーザー.some(isMine))
      .map(coupon => ({
        ...coupon,
        title: coupon.タイトル,
        expires: coupon.期限なし ? '期限なし' : until(coupon.有効期限),
      })),
  };
}

function until(date: string) {
  const day = new Date(date);
  return `${day.getFullYear()}年${day.getMonth() + 1}月${day.getDate()}日まで有効`;
}

interface CardProps {
  readonly title: string;
  readonly picture: any;
  readonly expires?: string;
  readonly showStaff?: boolean;
}

const placeholder = require('../../app/assets/coupon-placeholder.png');

const Card = memo(function Card({ title, picture, expires, showStaff }: CardProps) {
  const { width } = useWindowDimensions();
  return (
    <Pressable role="button" style={styles.card}>
      {showStaff && (
        <View style={styles.request}>
          <Text style={styles.requestText}>{'スタッフに\nこの画面をご提示ください'}</Text>
        </View>
      )}
      <Picture source={picture ?? placeholder} style={{ width: width - 32, height: 200 }} />
      <View style={styles.title}>
        <Text style={styles.titleText}>{title}</Text>
      </View>
      {expires && (
        <View style={styles.expiry}>
          <Text style={styles.small}>有効期限</Text>
          <Text style={styles.date}>{expires}</Text>
        </View>
      )}
    </Pressable>
  );
});

export function Coupons() {
  const me = useMe();
  const surroundings = useSurroundings();
  const { navigate } = useNavigation();
  const [now] = useState(() => Date.now());
  const [data, setData] = useState<Awaited<ReturnType<typeof load>>>();
  const shop = me?.利用店舗?.店舗名;
  useEffect(() => {
    if (shop !== undefined) void load(shop).then(setData);
  }, [shop]);
  if (!me) return null;
  const rows: Item[] = data ? [...data.held, ...data.unused] : [];
  return (
    <View style={styles.screen}>
      <TopBar title="クーポン" menu="dehaze" />
      <FlatList
        data={rows}
        keyExtractor={({ id }) => String(id)}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        ListHeaderComponentStyle={styles.header}
        ListHeaderComponent={
          <>
            {Date.parse(me.次に抽選使える日) < now && (
              <Text style={styles.lottery}>ただいま抽選に参加できます</Text>
            )}
            {Date.parse(me.初回DL有効期限) > now && (
              <Card
                showStaff
                title="enim頭浸浴"
                picture={require('../../app/assets/first-download.png')}
                expires={until(me.初回DL有効期限)}
              />
            )}
            {Date.parse(me.抽選クーポン有効期限) > now &&
              data?.won.map(coupon => (
                <Card
                  key={coupon.id}
                  showStaff
                  title={coupon.タイトル}
                  picture={pictureOf(coupon.画像)}
                  expires={until(me.抽選クーポン有効期限)}
                />
              ))}
            <Text role="heading" aria-level={2} style={styles.heading}>
              {shop}
            </Text>
          </>
        }
        renderItem={({ item }) => (
          <Card title={item.title} picture={pictureOf(item.画像)} expires={item.expires} />
        )}
        ListFooterComponent={
          <View style={styles.footer}>
            <Button
              {...surroundings}
              text="ホームへ"
              type="outlined"
              styles={buttonText}
              action={async () => navigate('home')}
            />
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 16, paddingHorizontal: 16, paddingVertical: 16 },
  header: { gap: 16 },
  lottery: { fontFamily: font, fontSize: 14, lineHeight: 20, textAlign: 'center', color: '#222222' },
  card: { borderRadius: 8, overflow: 'hidden', boxShadow: '0px 2px 10px rgba(0, 0, 0, 0.12)' },
  request: { padding: 12, backgroundColor: '#222222' },
  requestText: {
    fontFamily: font,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: '500',
    textAlign: 'center',
    color: '#ffffff',
  },
  title: { padding: 12, backgroundColor: '#ffffff' },
  titleText: { fontFamily: font, fontSize: 16, lineHeight: 22, fontWeight: '700', color: '#222222' },
  expiry: { padding: 12, gap: 4, backgroundColor: '#ffffff' },
  small: { fontFamily: font, fontSize: 12, lineHeight: 17, color: '#757575' },
  date: { fontFamily: font, fontSize: 14, lineHeight: 20, color: 'red' },
  heading: { fontFamily: font, fontSize: 20, lineHeight: 28, fontWeight: '700', color: '#222222' },
  footer: { height: 44, marginTop: 32 },
});

import { useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { ImageSlider } from '../../kits/image-slider/ImageSlider/ImageSlider';
import { Button } from '../../kits/material-components/Button/Button';
import { HorizontalImageList } from '../../kits/material-components/HorizontalImageList/HorizontalImageList';
import { Icon } from '../../kits/material-components/Icon/Icon';
import { Picture } from '../../ui/pictures/Picture';
import { TabBar, TopBar } from './bars';
import { buttonText, font, useSurroundings } from './look';
import { useMe } from './me';
import { getList, id, is, pictureOf, shopIs, type Item } from './service';

const none = async () => undefined;
const all = '全店舗';
const SLIDER = 260;

const tileNames = [
  'WEB予約',
  'オンラインストア',
  'サブスクパスポート',
  'テイクアウトメニュー',
  'SNS口コミ特典',
  'Google口コミ',
  '公式サイト',
  'ランキング',
];
const nameOf = (tile: Item) => (tile.店舗情報タイル ? '店舗情報' : tileNames.find(name => tile[name]));

async function load(shop: string) {
  const noCard = [
    is('ホーム画面', 'ポイントカード', 'false', 'false'),
    is('ホーム画面', 'おみくじ', 'false', 'false'),
  ];
  const [notices, tiles, staff] = await Promise.all([
    getList('お知らせ', {
      sort: 'created_at',
      include: id('お知らせ', '店舗情報'),
      filter: [all, shop].map(name => [shopIs('お知らせ', '店舗情報', '==', name)]),
    }),
    getList('ホーム画面', {
      sort: id('ホーム画面', '表示順'),
      limit: '20',
      include: id('ホーム画面', '店舗情報'),
      filter: [shop, all].map(name => [shopIs('ホーム画面', '店舗情報', '==', name), ...noCard]),
    }),
    getList('メニュー', {
      sort: id('メニュー', '表示順'),
      include: id('メニュー', 'スタッフ紹介'),
      filter: [
        [shopIs('メニュー', 'スタッフ紹介', '!=', ''), shopIs('メニュー', 'スタッフ紹介', '==', shop)],
      ],
    }),
  ]);
  return { notices, tiles, staff };
}

export function Home() {
  const me = useMe();
  const surroundings = useSurroundings();
  const { width } = useWindowDimensions();
  const [data, setData] = useState<Awaited<ReturnType<typeof load>>>();
  const shop = me?.利用店舗?.店舗名;
  useEffect(() => {
    if (shop !== undefined) void load(shop).then(setData);
  }, [shop]);

  return (
    <View style={styles.screen}>
      <TopBar arrow={false} menu="menu" />
      <View style={styles.pages}>
        <View style={styles.page}>
          <Button {...surroundings} text="ホーム" upperCase styles={buttonText} action={none} />
        </View>
        <View style={styles.page}>
          <Button
            {...surroundings}
            text="Parvona"
            upperCase
            type="outlined"
            styles={buttonText}
            action={none}
          />
        </View>
      </View>
      <ScrollView
        style={styles.screen}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
      >
        <View style={styles.slider}>
          {data && (
            <ImageSlider
              {...surroundings}
              _drawnWidth={width}
              _height={SLIDER}
              images={data.notices.map(notice => ({
                id: notice.id,
                _meta: {} as never,
                image: pictureOf(notice.画像),
                accessibleName: notice.タイトル,
                action: none,
              }))}
              autoplay={{ enabled: true, autoplayTime: 3 }}
              dots={{
                enabled: true,
                showDots: true,
                position: 'inside',
                activeColor: '#ffffff',
                inactiveColor: '#ddd',
              }}
            />
          )}
        </View>
        {me && (
          <Pressable role="button" style={styles.points}>
            <View>
              <Text style={styles.shop}>{shop}</Text>
              <Text style={styles.number}>{`${me.ポイント数.toLocaleString('en-US')} ポイント`}</Text>
            </View>
            <View>
              <Icon {...surroundings} iconName="chevron-right" />
            </View>
          </Pressable>
        )}
        <View style={styles.tiles}>
          {data?.tiles.map(tile => (
            <Pressable key={tile.id} role="button" aria-label={nameOf(tile)} style={styles.tile}>
              <Picture source={pictureOf(tile.画像)} style={{ width: width - 32, height: 144 }} />
            </Pressable>
          ))}
        </View>
        <Text role="heading" aria-level={2} style={styles.heading}>
          スタッフ紹介
        </Text>
        <HorizontalImageList
          {...surroundings}
          imageList={data?.staff.map(person => ({
            id: person.id,
            _meta: {} as never,
            image: pictureOf(person.写真),
            bottomBarText: {
              enabled: true,
              bbTitle: person.料理名,
              bbSubtitle: person.紹介文,
              styles: {
                bbTitle: { fontFamily: font, fontSize: 16, fontWeight: '700', color: '#222222' },
                bbSubtitle: { fontFamily: font, fontSize: 13, color: '#757575' },
              } as never,
            },
            clickActions: none,
          }))}
        />
      </ScrollView>
      {me && (
        <Pressable role="button" aria-label="WEB予約はこちら" style={styles.banner}>
          <Image
            source={require('../../app/assets/reservation-banner.png')}
            resizeMode="contain"
            style={styles.bannerPicture}
          />
        </Pressable>
      )}
      <TabBar />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  pages: {
    flexDirection: 'row',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 16,
    backgroundColor: '#ffffff',
  },
  page: { flex: 1, height: 44 },
  content: { gap: 16, paddingBottom: 20 },
  slider: { height: SLIDER, backgroundColor: '#f5f2ec' },
  points: {
    marginHorizontal: 16,
    padding: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: '#f5f2ec',
    borderRadius: 8,
  },
  shop: { fontFamily: font, fontSize: 12, lineHeight: 17, color: '#222222' },
  number: { fontFamily: font, fontSize: 20, lineHeight: 28, fontWeight: '700', color: '#222222' },
  tiles: { marginHorizontal: 16, gap: 8 },
  tile: { borderRadius: 8, overflow: 'hidden' },
  heading: {
    marginHorizontal: 16,
    marginTop: 8,
    fontFamily: font,
    fontSize: 20,
    fontWeight: '700',
    color: '#222222',
  },
  banner: { height: 72, justifyContent: 'center', paddingHorizontal: 16 },
  bannerPicture: { width: '100%', height: 72 },
});

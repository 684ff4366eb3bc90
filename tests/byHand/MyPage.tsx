import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../../kits/material-components/Button/Button';
import { TopBar } from './bars';
import { buttonText, useSurroundings } from './look';
import { useMe } from './me';

const none = async () => undefined;
const entries = ['会員情報', 'お知らせ', '利用規約', 'プライバシーポリシー'];

export function MyPage() {
  const me = useMe();
  const surroundings = useSurroundings();
  const shown = me ? [...entries, 'ログアウト', '退会'] : entries;
  return (
    <View style={styles.screen}>
      <TopBar title="マイページ" />
      <ScrollView contentContainerStyle={styles.content}>
        {shown.map(text => (
          <View key={text} style={styles.entry}>
            <Button {...surroundings} text={text} shadow upperCase styles={buttonText} action={none} />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 16, padding: 16 },
  entry: { height: 44 },
});

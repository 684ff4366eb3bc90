import { StyleSheet, Text, View } from 'react-native';
import { runnerProps } from '../../kits/examples/runnerProps';
import { libraryComponentManifests } from '../../kits/manifests';
import { AppBar } from '../../kits/material-components/AppBar/AppBar';
import { Button } from '../../kits/material-components/Button/Button';
import { TabNavigator } from '../../kits/material-components/TabNavigator/TabNavigator';
import type { AppDefinition } from '../../runner/definition/app';
import { objectOf, screenOf } from '../../runner/layout/testing/screenOf';
import { LibraryComponent } from '../../runner/lib/components/LibraryComponent/LibraryComponent';
import { prepareScreen } from '../../runner/lib/testing/prepareScreen';

const kits = { AppBar, Button, TabNavigator };

const libraryName = '@corvelapp/material-components';

const notices = ['夏の営業時間', '新しいメニュー', 'スタッフ募集', 'ポイント二倍の日'];
const text = '詳しくは店舗までお問い合わせください。';

const bar = {
  title: { text: 'お知らせ', align: 'center' },
  backgroundColor: '#ffffff',
  color: '#222222',
} as const;
const card = { backgroundColor: '#ffffff', borderRadius: 8 };
const heading = { fontSize: 16, fontWeight: '700', color: '#222222' } as const;
const body = { fontSize: 14, color: '#222222' } as const;
const tabs = {
  tab0: { label: 'ホーム', icon: 'home' },
  tab1: { enabled: true, label: 'クーポン', icon: 'credit-card' },
  tab2: { enabled: true, label: 'メニュー', icon: 'menu-book' },
  tab3: { enabled: true, label: 'お知らせ', icon: 'notifications' },
  activeTab: 'tab3',
  activeColor: '#222222',
  inactiveColor: '#bbbbbb',
  backgroundColor: '#ffffff',
} as const;

/** The screen as a definition that the runner draws. */
export function drawnByRunner() {
  const kit = (id: string, componentName: keyof typeof kits, top: number, height: number, props: object) =>
    objectOf(id, top, height, {
      type: 'libraryComponent',
      attributes: { libraryName, componentName, ...props },
      responsivity: { verticalScaling: 'FIXED' },
    });
  const cards = notices.map((notice, index) =>
    objectOf(`card${index}`, 92 + index * 150, 134, {
      type: 'section',
      attributes: card,
      children: [
        objectOf(`heading${index}`, 16, 22, { attributes: { ...heading, text: notice } }),
        objectOf(`text${index}`, 46, 20, { attributes: { ...body, text } }),
        kit(`button${index}`, 'Button', 74, 44, { text: '詳細' }),
      ],
    }),
  );
  const screen = screenOf([
    kit('bar', 'AppBar', 20, 56, bar),
    ...cards,
    kit('tabs', 'TabNavigator', 708, 56, tabs),
  ]);
  const app = { components: {}, datasources: {}, libraryComponentManifests } as unknown as AppDefinition;
  return prepareScreen(screen, {
    classes: { libraryComponent: LibraryComponent },
    context: {
      getApp: () => app,
      getFlags: () => ({}),
      getLibraryComponent: (_, name) => kits[name as keyof typeof kits],
    },
  }).element;
}

/** The same screen as one would write it without a runner. */
export const drawnByHand = () => (
  <View style={styles.screen}>
    <AppBar {...runnerProps} {...bar} />
    {notices.map(notice => (
      <View key={notice} style={styles.card}>
        <Text style={styles.heading}>{notice}</Text>
        <Text style={styles.body}>{text}</Text>
        <View style={styles.button}>
          <Button {...runnerProps} text="詳細" />
        </View>
      </View>
    ))}
    <TabNavigator {...runnerProps} {...tabs} />
  </View>
);

const styles = StyleSheet.create({
  screen: { flexGrow: 1, paddingTop: 20, gap: 16 },
  card: { ...card, paddingVertical: 16, gap: 8 },
  heading,
  body,
  button: { height: 44 },
});

import { StyleSheet, View } from 'react-native';
import { ActionButton } from '../material-components/ActionButton/manifest';
import { Button } from '../material-components/Button/manifest';
import { ChipList } from '../material-components/ChipList/manifest';
import { Icon } from '../material-components/Icon/manifest';
import { IconToggle } from '../material-components/IconToggle/manifest';
import { Example } from './Example';
import { act, records } from './records';

const dark = { primaryColor: '#222222', contrastColor: '#ffffff', upperCase: true, action: act };
const half = { width: 171, height: 44 };

export const Buttons = () => (
  <View style={styles.inset}>
    <Example of={Button} title="contained" height={44} props={{ ...dark, text: 'ログイン' }} />
    <Example
      of={Button}
      title="raised, with an icon"
      height={44}
      props={{ ...dark, text: 'QRコードを表示', icon: 'qr-code-2', shadow: true }}
    />
    <View style={styles.row}>
      <Example
        of={Button}
        title="outlined"
        {...half}
        props={{ ...dark, type: 'outlined', text: 'キャンセル' }}
      />
      <Example of={Button} title="round" {...half} props={{ ...dark, text: 'ok', borderRadius: 22 }} />
    </View>
    <View style={styles.row}>
      <Example
        of={Button}
        title="not usable"
        {...half}
        props={{ ...dark, text: '受け取り済み', usable: false }}
      />
      <Example
        of={Button}
        title="outlined, not usable"
        {...half}
        props={{ ...dark, type: 'outlined', text: '送信', usable: false }}
      />
    </View>
    <View style={styles.row}>
      <Example of={Button} title="text" {...half} props={{ ...dark, type: 'text', text: '今は使わない' }} />
      <Example
        of={Button}
        title="36 high, long"
        width={171}
        height={36}
        props={{ ...dark, text: 'クーポンを使わずにポイントを貯める' }}
      />
    </View>
    <View style={styles.row}>
      <Example
        of={Icon}
        title="close"
        width={171}
        height={44}
        props={{ iconName: 'close', iconSize: 32, accessibleName: '閉じる', onPress: act }}
      />
      <Example
        of={Icon}
        title="star"
        width={171}
        height={44}
        props={{ iconName: 'star', iconSize: 40, iconColor: '#d1af00' }}
      />
    </View>
    <View style={styles.row}>
      <Example of={IconToggle} title="off, on" width={171} props={{ accessibleName: '選択' }} />
      <Example of={ActionButton} title="add" width={171} props={{ accessibleName: '追加', action: act }} />
    </View>
    <Example
      of={ChipList}
      title="short labels"
      props={{
        items: records(
          { text: 'カット', onPress: act },
          { text: 'カラー', onPress: act },
          { text: 'トリートメント', onPress: act },
          { text: 'ヘッドスパ', onPress: act },
          { text: 'パーマ', onPress: act },
        ),
      }}
    />
  </View>
);

const styles = StyleSheet.create({
  inset: { paddingHorizontal: 16, gap: 24 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
});

import { launchImageLibraryAsync } from 'expo-image-picker';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { KitAction } from '../../../runner/definition/kit';
import { Icon } from '../../../ui/icons/Icon';
import { Tappable } from '../../../ui/tap/Tappable';
import type { Tap } from '../../../ui/tap/useSingleRun';
import type { CameraFailure } from './cameraProps';
import { readPicture } from './readPicture';

const explanations: Record<CameraFailure, { readonly title: string; readonly advice: string }> = {
  refused: {
    title: 'カメラの使用が許可されていません',
    advice: '確認が表示されないときは、\n設定でカメラの使用を許可してください。',
  },
  unavailable: {
    title: 'カメラを起動できませんでした',
    advice: 'カメラが見つからないか、\nほかのアプリが使っています。',
  },
};

interface Props {
  readonly failure: CameraFailure;
  readonly onRetry: () => void;
  readonly report: KitAction;
  readonly font: string;
}

/** Says why there is no camera, asks for it again, and reads the code from a picture instead. */
export function WithoutCamera({ failure, onRetry, report, font }: Props) {
  const [isUnreadable, setUnreadable] = useState(false);
  const { title, advice } = explanations[failure];

  const choosePicture = async () => {
    const { assets } = await launchImageLibraryAsync();
    const picture = assets?.[0];
    if (!picture) return;
    const text = await readPicture(picture).catch(() => undefined);
    setUnreadable(text === undefined);
    if (text !== undefined) await report(text);
  };

  return (
    <View style={styles.panel}>
      <Icon name="qr-code-scanner" size={40} color="#757575" />
      <Text style={[styles.title, { fontFamily: font }]}>{title}</Text>
      {isUnreadable ? (
        <Text role="alert" style={[styles.text, styles.problem, { fontFamily: font }]}>
          {'画像からQRコードを読み取れませんでした。\n別の画像をお試しください。'}
        </Text>
      ) : (
        <Text style={[styles.text, { fontFamily: font }]}>{advice}</Text>
      )}
      <Choice text="もう一度試す" action={async () => onRetry()} font={font} isMain />
      <Choice text="QRコードの画像を選ぶ" action={choosePicture} font={font} />
    </View>
  );
}

interface ChoiceProps {
  readonly text: string;
  readonly action: Tap;
  readonly font: string;
  readonly isMain?: boolean;
}

const Choice = ({ text, action, font, isMain = false }: ChoiceProps) => (
  <Tappable
    action={action}
    style={[styles.choice, isMain && styles.main]}
    spinner={{ place: 'instead', color: isMain ? '#ffffff' : '#222222' }}
  >
    <Text style={[styles.choiceText, isMain && styles.mainText, { fontFamily: font }]}>{text}</Text>
  </Tappable>
);

const styles = StyleSheet.create({
  panel: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    backgroundColor: '#f5f2ec',
  },
  title: { fontSize: 16, fontWeight: '600', color: '#222222', textAlign: 'center' },
  text: { fontSize: 14, lineHeight: 21, color: '#616161', textAlign: 'center' },
  problem: { color: '#c62828' },
  choice: {
    width: 240,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#222222',
    borderRadius: 4,
  },
  main: { backgroundColor: '#222222' },
  choiceText: { fontSize: 14, fontWeight: '500', color: '#222222' },
  mainText: { color: '#ffffff' },
});

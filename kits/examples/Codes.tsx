import { StyleSheet, View } from 'react-native';
import { ProgressBar } from '../progress-bar/ProgressBar/manifest';
import { QrCodeGenerator } from '../qr-code-generator/QrCodeGenerator/manifest';
import { Example } from './Example';
import { act } from './records';

const look = { progressColor: '#d802d3', backgroundColor: '#E0E0E0', rounding: 100 };

export const Codes = () => (
  <View style={styles.inset}>
    <Example
      of={ProgressBar}
      title="120 of 200"
      height={10}
      props={{ progressValue: 120, maxValue: 200, styles: look }}
    />
    <Example
      of={ProgressBar}
      title="more than all"
      height={10}
      props={{ progressValue: 320, maxValue: 200, styles: look }}
    />
    <Example
      of={QrCodeGenerator}
      title="with a button that saves it"
      width={180}
      props={{
        showQr: true,
        qrCodeContent: 'member@example.com',
        saveButton: {
          enabled: true,
          btnText: '画像を保存',
          btnBG: '#222222',
          txtColor: '#ffffff',
          btnRadius: 4,
          btnPadding: 12,
          btnWidth: 200,
          saveBtnClicked: act,
        },
      }}
    />
  </View>
);

const styles = StyleSheet.create({
  inset: { paddingHorizontal: 16, gap: 24 },
});

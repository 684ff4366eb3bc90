import { action, boolean, color, component, group, number, text } from '../../shared/manifest';

export const QrCodeGenerator = component('qr-code-generator', 'QrCodeGenerator', {
  qrCodeContent: text(),
  showQr: boolean(),
  fgColor: color(),
  bgColor: color(),
  saveButton: group({
    enabled: boolean(),
    btnText: text({ fontFamily: '@body', fontSize: 14, fontWeight: '500', textAlignment: 'center' }),
    txtColor: color(),
    btnBG: color(),
    btnRadius: number(),
    btnPadding: number(),
    btnWidth: number(),
    /** Gets the picture as base64 data. */
    saveBtnClicked: action(),
  }),
});

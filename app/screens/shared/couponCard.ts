import { type Content, label, section, type ScreenObject, type Text, together } from '../../../authoring';

const centred = { color: '#ffffff', textAlignment: 'center' } as const;

/** A coupon as it is held out at the counter: what to do, its picture, its title, and until when it counts. */
export const couponCard = (picture: ScreenObject, title: Text, expiry: Content) =>
  together(
    [
      section(
        [
          label('この画面をご提示ください', { ...centred, fontSize: 20, fontWeight: 500 }),
          label('「使う」ボタンを押す必要はありません。', { ...centred, fontSize: 12, fontWeight: '300' }),
        ],
        {
          backgroundColor: '@secondary',
          borderTopLeftRadius: 4,
          borderTopRightRadius: 4,
          gap: 4,
          padding: 12,
        },
      ),
      picture,
      section(label(title, { color: '@primary', fontWeight: 500 }), {
        backgroundColor: '#666666',
        padding: 12,
      }),
      section(expiry, { backgroundColor: '#ffffff', gap: 4, padding: 12 }),
    ],
    { gap: 0 },
  );

import { type Content, label, section, type Text } from '../../../authoring';

const centred = { color: '#ffffff', textAlignment: 'center' } as const;

const showThisScreen = [
  label('この画面をご提示ください', { ...centred, fontSize: 20, fontWeight: 500 }),
  label('「使う」ボタンを押す必要はありません。', { ...centred, fontSize: 12, fontWeight: '300' }),
];

interface Parts {
  /** What to do at the counter; null where people only choose a coupon. */
  readonly request?: Content | null;
  readonly picture: Content;
  readonly title: Text;
  /** Until when the coupon is valid. */
  readonly expiry?: Content;
}

/** A coupon as it is shown at the counter and to administrators. */
export function couponCard({ request = showThisScreen, picture, title, expiry }: Parts): Content {
  return section(
    [
      request ? section(request, { backgroundColor: '@secondary', gap: 4, padding: 12 }) : [],
      picture,
      section(label(title, { color: '@primary', fontWeight: 500, side: 12 }), {
        backgroundColor: '#666666',
        padding: 15.5,
      }),
      expiry
        ? section([label('有効期限', { color: '#757575', fontSize: 12 }), expiry], {
            backgroundColor: '#ffffff',
            gap: 4,
            padding: 12,
          })
        : [],
    ],
    { gap: 0, padding: 0, shadow: true, borderRadius: 4 },
  );
}

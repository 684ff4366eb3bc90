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
  /** One of many on a page: the title stands on white, larger. */
  readonly listed?: boolean;
}

const banded = { title: { color: '@primary', fontWeight: 500 }, ground: '#666666' } as const;
const plain = { title: { fontSize: 16, fontWeight: '700' }, ground: '#ffffff' } as const;

export function couponCard({
  request = showThisScreen,
  picture,
  title,
  expiry,
  listed = false,
}: Parts): Content {
  const look = listed ? plain : banded;
  return section(
    [
      request ? section(request, { backgroundColor: '@secondary', gap: 4, padding: 12 }) : [],
      picture,
      section(label(title, look.title), { backgroundColor: look.ground, padding: 12 }),
      expiry
        ? section([label('有効期限', { color: '#757575', fontSize: 12 }), expiry], {
            backgroundColor: '#ffffff',
            gap: 4,
            padding: 12,
            above: listed ? -8 : 0,
          })
        : [],
    ],
    { gap: 0, padding: 0, shadow: true, borderRadius: listed ? 8 : 4 },
  );
}

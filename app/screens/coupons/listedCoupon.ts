import { type Content, label, section, type Text } from '../../../authoring';

interface Parts {
  /** What to do at the counter, for a coupon that is shown there as it stands here. */
  readonly request?: Content;
  readonly picture: Content;
  readonly title: Text;
  /** Until when the coupon is valid. */
  readonly expiry?: Content;
}

/** From edge to edge of the card; two coupons fit on a page. */
export const cover = { height: 200, above: 0, side: 0 } as const;

/** One of many coupons on a page. */
export const listedCoupon = ({ request, picture, title, expiry }: Parts): Content =>
  section(
    [
      request ? section(request, { backgroundColor: '@secondary', padding: 12, above: 0, side: 0 }) : [],
      picture,
      label(title, { fontSize: 16, fontWeight: '700', above: 12 }),
      expiry ? [label('有効期限', { color: '#757575', fontSize: 12, above: 16 }), expiry] : [],
    ],
    { backgroundColor: '#ffffff', gap: 4, padding: 12, shadow: true, borderRadius: 8 },
  );

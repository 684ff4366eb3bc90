import { label } from '../../../authoring';

/** Stands above a coupon that is to be shown at the counter. */
export const showStaff = label('スタッフに\nこの画面をご提示ください', {
  color: '#ffffff',
  fontSize: 20,
  fontWeight: 500,
  textAlignment: 'center',
});

import cancellation from './cancellation';
import cancelled from './cancelled';
import payment from './payment';
import paymentDone from './paymentDone';
import plans from './plans';

export const passport = [plans, payment, paymentDone, cancellation, cancelled];

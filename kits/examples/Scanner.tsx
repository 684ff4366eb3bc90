/*
 * Shows the QR code scanner 390 high, with act as its action.
 */
import { QrCodeScanner } from '../qr-code-scanner/QrCodeScanner/manifest';
import { Example } from './Example';
import { act } from './records';

export const Scanner = () => (
  <Example of={QrCodeScanner} title="reads with the camera" height={390} props={{ useActions: act }} />
);

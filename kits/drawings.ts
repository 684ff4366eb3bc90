/** These come together: the library that only they draw with would else weigh on every start. */
export { PieChart } from './charts/PieChart/PieChart';
export { QrCodeGenerator } from './qr-code-generator/QrCodeGenerator/QrCodeGenerator';

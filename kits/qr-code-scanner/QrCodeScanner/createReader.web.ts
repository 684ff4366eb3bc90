import { BarcodeDetector as OwnReader } from 'qr/decode.js';

type Reader = Pick<OwnReader, 'detect'>;

const settings = { formats: ['qr_code' as const] };

/** The browser's own reader of QR codes; where it has none, one of the same shape. */
export async function createReader(): Promise<Reader> {
  const { BarcodeDetector: Native } = globalThis as { BarcodeDetector?: typeof OwnReader };
  const canRead = (await Native?.getSupportedFormats())?.includes('qr_code');
  return canRead ? new Native!(settings) : new OwnReader(settings);
}

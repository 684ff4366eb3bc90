import type { BarcodeDetector } from 'qr/decode.js';

type Reader = Pick<BarcodeDetector, 'detect'>;

const settings = { formats: ['qr_code' as const] };

/** The browser's own reader of QR codes; where it has none, one of the same shape is loaded. */
export async function createReader(): Promise<Reader> {
  const { BarcodeDetector: Native } = globalThis as { BarcodeDetector?: typeof BarcodeDetector };
  if ((await Native?.getSupportedFormats())?.includes('qr_code')) return new Native!(settings);
  const { BarcodeDetector: Loaded } = await import('qr/decode.js');
  return new Loaded(settings);
}

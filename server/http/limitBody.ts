import { bodyLimit } from 'hono/body-limit';
import { Refusal } from './Refusal';

/** Form values and texts stay far below this. */
export const LONGEST_RECORD = 1_000_000;

export const limitBody = (maxSize: number, refusal = new Refusal(413, '送信する内容が大きすぎます。')) =>
  bodyLimit({
    maxSize,
    onError: () => {
      throw refusal;
    },
  });

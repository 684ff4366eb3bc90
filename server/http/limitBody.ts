import { bodyLimit } from 'hono/body-limit';
import { Refusal } from './Refusal';

/** Form values and texts stay far below this. */
export const LONGEST_RECORD = 1_000_000;

const refuse = () => {
  throw new Refusal(413, '送信する内容が大きすぎます。');
};

export const limitBody = (maxSize: number, onError = refuse) => bodyLimit({ maxSize, onError });

import { bodyLimit } from 'hono/body-limit';
import { Refusal } from './Refusal';

/** For requests that carry form values and texts, which stay far below this. Uploads have a way of their own. */
export const limitBody = bodyLimit({
  maxSize: 1_000_000,
  onError: () => {
    throw new Refusal(413, '送信する内容が大きすぎます。');
  },
});

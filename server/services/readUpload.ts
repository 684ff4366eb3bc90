import { Refusal } from '../http/Refusal';

/** The app refuses larger files before it sends them. */
const MOST_BYTES = 50 * 1024 * 1024;

/** What may stand around the content: the file's name. */
const LONGEST_FRAME = 10_000;

/** Where the content begins. Within another member's text its quotes would be written otherwise. */
const beginning = /"data"\s*:\s*"/;

const malformed = () => new Refusal(400, '"data" must hold the content as base64.');

/**
 * The file in a body such as `{"filename":"a.png","data":"iVBORw0…"}`, piece by piece as it arrives, so that it
 * never lies in memory as a whole. Ends with the other members.
 */
export async function* readUpload(body: Request['body']): AsyncGenerator<Buffer, unknown> {
  let frame = '';
  let base64 = '';
  let place: 'before' | 'within' | 'behind' = 'before';
  let size = 0;
  // What is left of it after a refusal is still read, so that the refusal arrives.
  for await (const bytes of body?.values({ preventCancel: true }) ?? []) {
    let text = Buffer.from(bytes).toString('latin1');
    if (place === 'before') {
      frame += text;
      const found = beginning.exec(frame);
      if (!found && frame.length > LONGEST_FRAME) throw malformed();
      if (!found) continue;
      const end = found.index + found[0].length;
      text = frame.slice(end);
      frame = frame.slice(0, end);
      place = 'within';
    }
    if (place === 'within') {
      const end = text.indexOf('"');
      base64 += end < 0 ? text : text.slice(0, end);
      if (/[^\w+/=-]/.test(base64)) throw malformed();
      const whole = end < 0 ? base64.length - (base64.length % 4) : base64.length;
      const content = Buffer.from(base64.slice(0, whole), 'base64');
      base64 = base64.slice(whole);
      size += content.length;
      if (size > MOST_BYTES) throw new Refusal(413, 'ファイルが大きすぎます。50MBまで送れます。');
      yield content;
      if (end < 0) continue;
      text = text.slice(end);
      place = 'behind';
    }
    frame += text;
    if (frame.length > 2 * LONGEST_FRAME) throw malformed();
  }
  if (place !== 'behind') throw malformed();
  try {
    return JSON.parse(Buffer.from(frame, 'latin1').toString());
  } catch {
    throw malformed();
  }
}

import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import encodeQR from 'qr';

const WIDTH = 640;
const HEIGHT = 480;
/** The side of one module of the code, in pixels. */
const MODULE = 12;

/** What a browser is started with, so that its camera sees a QR code with this text and nothing else. */
export function pointCameraAt(text: string, folder: string): readonly string[] {
  const film = path.join(folder, `camera ${text}.y4m`);
  mkdirSync(folder, { recursive: true });
  writeFileSync(film, filmCode(text));
  return ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${film}`];
}

/** A film of a single picture, which the browser shows over and over. */
function filmCode(text: string): Buffer {
  const modules = encodeQR(text, 'raw');
  const side = modules.length * MODULE;
  const left = (WIDTH - side) / 2;
  const top = (HEIGHT - side) / 2;
  const brightness = Buffer.alloc(WIDTH * HEIGHT, 235);
  for (let row = 0; row < side; row++) {
    for (let column = 0; column < side; column++) {
      const isDark = modules[Math.floor(row / MODULE)]?.[Math.floor(column / MODULE)];
      if (isDark) brightness[(top + row) * WIDTH + left + column] = 16;
    }
  }
  const withoutColour = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  const start = `YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\nFRAME\n`;
  return Buffer.concat([Buffer.from(start), brightness, withoutColour]);
}

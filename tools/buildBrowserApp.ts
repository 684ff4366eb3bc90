import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { brotliCompressSync, gzipSync } from 'node:zlib';
import { run } from './program';

const builtInSettings = require('./builtInSettings') as string;

const folder = 'dist';
const stamp = path.join(folder, '.built-from');
const sources = [
  'app',
  'authoring',
  'ui',
  'kits',
  'public',
  'runner',
  'index.ts',
  'app.json',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];

function filesIn(place: string): string[] {
  if (!existsSync(place)) return [];
  if (statSync(place).isFile()) return [place];
  return readdirSync(place, { recursive: true, withFileTypes: true })
    .filter(entry => entry.isFile())
    .map(entry => path.join(entry.parentPath, entry.name))
    .sort();
}

function fingerprint(): string {
  const hash = createHash('sha256').update(builtInSettings);
  for (const file of sources.flatMap(filesIn)) hash.update(file).update(readFileSync(file));
  return hash.digest('hex');
}

/** Leaves a smaller twin beside each text file, for the server to send in its place. */
function compress() {
  for (const file of filesIn(folder).filter(name => /\.(js|css|html|json|svg|ttf)$/.test(name))) {
    const content = readFileSync(file);
    writeFileSync(`${file}.br`, brotliCompressSync(content));
    writeFileSync(`${file}.gz`, gzipSync(content, { level: 9 }));
  }
}

/** Builds the browser app into dist/, unless it is there already from the same sources. */
export async function buildBrowserApp(): Promise<void> {
  const source = fingerprint();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === source) return;
  console.log('Building the browser app, up to a minute ...');
  await run(`expo export --platform web --output-dir ${folder}`, { CI: '1' });
  compress();
  writeFileSync(stamp, source);
}

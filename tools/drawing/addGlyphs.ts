import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

/*
 * Adds glyphs of the Material Icons (Apache License 2.0) to glyphs.json:
 *
 *   npx tsx tools/drawing/addGlyphs.ts shopping-cart local-offer
 *
 * The app ships the shapes that it draws instead of a font of more than 2,000.
 */
const source = '@material-design-icons/svg@0.14.15';
const table = 'ui/icons/glyphs.json';

const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/** All shapes of the picture as one path. */
function readPath(file: string): string {
  const [, ...shapes] = readFileSync(file, 'utf8').matchAll(/<(\w+)\s([^>]*?)\/?>/g);
  return shapes
    .map(([shape, tag, attributes = '']) => {
      const drawn = /^d="([^"]+)"$/.exec(attributes)?.[1];
      // A relative start counts from the end of the shape before.
      if (tag === 'path' && drawn) return drawn.startsWith('m') ? `M0 0${drawn}` : drawn;
      const [, x, y, r] = /^cx="(.+?)" cy="(.+?)" r="(.+?)"$/.exec(attributes) ?? [];
      if (tag === 'circle' && r) return circle(Number(x), Number(y), Number(r));
      throw new Error(`${file} holds what no glyph can draw: ${shape}`);
    })
    .join('');
}

function addGlyphs(names: readonly string[]) {
  const folder = mkdtempSync(path.join(tmpdir(), 'glyphs-'));
  try {
    execFileSync('npm', ['install', '--no-save', '--no-audit', '--no-fund', '--prefix', folder, source]);
    const shapes = path.join(folder, 'node_modules/@material-design-icons/svg/filled');
    const known = JSON.parse(readFileSync(table, 'utf8')) as Record<string, string>;
    const added = names.map(name => [name, readPath(path.join(shapes, `${name.replaceAll('-', '_')}.svg`))]);
    const glyphs = Object.entries({ ...known, ...Object.fromEntries(added) });
    const sorted = Object.fromEntries(glyphs.toSorted(([a], [b]) => (a < b ? -1 : 1)));
    writeFileSync(table, `${JSON.stringify(sorted, null, 2)}\n`);
  } finally {
    rmSync(folder, { recursive: true });
  }
}

addGlyphs(process.argv.slice(2));

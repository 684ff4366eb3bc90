import { runQuietly } from '../tools/program';

/** As the browser app is built: its files before the phone's, and React without its checks. */
const options = [
  '--bundle --minify --jsx=automatic --log-level=error --loader:.js=jsx --loader:.ttf=dataurl --loader:.png=dataurl',
  '--alias:react-native=react-native-web --main-fields=browser,module,main',
  '--resolve-extensions=.web.tsx,.web.ts,.web.js,.tsx,.ts,.js,.json',
  `--define:process.env.NODE_ENV='"production"' --define:process.env.EXPO_OS='"web"' --define:__DEV__=false`,
  `--define:process.env='{}' --define:global=globalThis`,
];

/** Bundles a page of its own for the browser. */
export async function bundle(entry: string, file: string): Promise<void> {
  const { ok, output } = await runQuietly(`esbuild ${entry} ${options.join(' ')} --outfile=${file}`);
  if (!ok) throw new Error(output);
}

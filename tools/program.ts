import { spawn, type StdioOptions } from 'node:child_process';
import path from 'node:path';

type Settings = Record<string, string>;

/** How a command ended that kept its output back. */
export interface Outcome {
  ok: boolean;
  output: string;
}

const expoSettings = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

let running = 0;
let isStopping = false;
const noteStop = () => void (isStopping = true);

function launch(command: string, stdio: StdioOptions, settings: Settings) {
  const PATH = `${path.resolve('node_modules/.bin')}${path.delimiter}${process.env.PATH}`;
  const env = { ...process.env, ...expoSettings, PATH, ...settings };
  const child = spawn(command, { shell: true, stdio, env });
  // Ctrl-C reaches each command by itself. This process ends after the last one, not before.
  if (running === 0) process.on('SIGINT', noteStop);
  running += 1;
  child.on('exit', () => {
    running -= 1;
    if (running > 0) return;
    process.off('SIGINT', noteStop);
    if (isStopping) process.exit();
  });
  return child;
}

/** Runs a command to its end with its output on show; rejects when it fails. */
export function run(command: string, settings: Settings = {}): Promise<void> {
  // Without "exec" a signal would reach only the shell around the command.
  const child = launch(process.platform === 'win32' ? command : `exec ${command}`, 'inherit', settings);
  const stop = () => void (isStopping = child.kill('SIGTERM'));
  process.on('SIGTERM', stop);
  return new Promise((resolve, reject) => {
    child.on('error', reject);
    child.on('exit', code => {
      process.off('SIGTERM', stop);
      if (code === 0) resolve();
      else reject(new Error(`This failed, as told above: ${command}`));
    });
  });
}

/** Runs a command to its end and keeps its output back. */
export function runQuietly(command: string, settings: Settings = {}): Promise<Outcome> {
  const colour = process.stdout.isTTY ? { FORCE_COLOR: '1' } : {};
  const child = launch(command, ['ignore', 'pipe', 'pipe'], { ...colour, ...settings });
  let output = '';
  child.stdout?.on('data', text => (output += text));
  child.stderr?.on('data', text => (output += text));
  return new Promise((resolve, reject) => {
    child.on('error', reject);
    child.on('close', code => resolve({ ok: code === 0, output }));
  });
}

/** Prints how a step ends, at length only when it fails, and lets this process fail with it. */
export async function report<O extends Outcome>(step: string, ending: Promise<O>): Promise<O> {
  const begun = Date.now();
  const outcome = await ending;
  if (isStopping) return outcome;
  console.log(`${outcome.ok ? 'ok    ' : 'FAILED'} ${step} (${((Date.now() - begun) / 1000).toFixed(1)} s)`);
  if (!outcome.ok) {
    console.log(`\n${outcome.output.trim()}\n`);
    process.exitCode = 1;
  }
  return outcome;
}

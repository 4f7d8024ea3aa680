import {spawn} from 'node:child_process';
import {createHash} from 'node:crypto';
import {once} from 'node:events';
import {
  cpSync,
  existsSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {text} from 'node:stream/consumers';
import {generateClients} from './generate';

/** Output folder of the build for browsers. */
export const WEB_APP = 'dist/web';

const SOURCES = [
  'src',
  'public',
  'index.ts',
  'app.json',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'tsconfig.json',
  '.env',
  '.env.local',
];

/** Builds the app for browsers, unless the last build came from the same sources. */
export const buildWebApp = () =>
  buildIfChanged(WEB_APP, (folder) => exportApp(['-p', 'web', '--output-dir', folder]));

/** Lets `build` fill a folder, unless the last build came from the same sources. */
export const buildIfChanged = async (folder: string, build: (fresh: string) => Promise<void>) => {
  await generateClients();
  const sources = fingerprint();
  const mark = join(folder, '.built-from');
  if (existsSync(mark) && readFileSync(mark, 'utf8') === sources) return;

  console.log('Building the app. The first time this takes a minute.');
  // Built in a temporary folder, so that a failed build doesn't destroy the last one.
  const fresh = mkdtempSync(join(tmpdir(), 'tarvio-'));
  try {
    await build(fresh);
    writeFileSync(join(fresh, '.built-from'), sources);
    rmSync(folder, {recursive: true, force: true});
    cpSync(fresh, folder, {recursive: true});
  } finally {
    rmSync(fresh, {recursive: true});
  }
};

export const exportApp = async (options: string[], settings: Record<string, string> = {}) => {
  const expo = spawn(process.execPath, ['node_modules/expo/bin/cli', 'export', ...options], {
    env: {...process.env, ...settings},
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  const [output, errors, [code]] = await Promise.all([
    text(expo.stdout),
    text(expo.stderr),
    once(expo, 'exit'),
  ]);
  if (code !== 0) throw new Error(`${output}${errors}\nThe app could not be built.`);
};

/** A hash of names and contents, so that a deleted file counts as a change, too. */
const fingerprint = () => {
  const hash = createHash('sha256');
  const files = SOURCES.filter((source) => existsSync(source)).flatMap(filesIn);
  for (const file of files.filter((name) => !/\.test\.tsx?$/.test(name)).sort()) {
    hash.update(`${file}\0`).update(readFileSync(file)).update('\0');
  }
  const settings = Object.entries(process.env).map(([name, value]) => `${name}=${value}\0`);
  for (const setting of settings.sort()) {
    if (setting.startsWith('EXPO_PUBLIC_')) hash.update(setting);
  }
  return hash.digest('hex');
};

const filesIn = (path: string): string[] =>
  statSync(path).isDirectory()
    ? readdirSync(path).flatMap((name) => filesIn(join(path, name)))
    : [path];

if (require.main === module) void buildWebApp();

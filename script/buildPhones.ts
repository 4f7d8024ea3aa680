import {execFileSync} from 'node:child_process';
import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {buildOnce, exportApp} from './build';

/** Where the bundles lie that `e2e/phone` plays: what Android phones and iPhones get, but for their animations. */
const PHONE_APPS = 'dist/played';
const PLATFORMS = ['android', 'ios'];
const COMPILERS: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/** Builds them, and proves that the phones' JavaScript engine reads them and that no package is there twice. */
const buildPhoneApps = () =>
  buildOnce(PHONE_APPS, async (folder) => {
    const platforms = PLATFORMS.flatMap((platform) => ['-p', platform]);
    // What only makes a bundle smaller and quicker is left out: it takes a minute, and finds no faults.
    const plain = ['--no-minify', '--no-bytecode', '--source-maps', '--output-dir', folder];
    const settings = {PLAYED: '1', EXPO_PUBLIC_BACKEND_URL: 'http://phone'};
    await exportApp([...platforms, ...plain], settings);
    for (const platform of PLATFORMS) {
      const bundles = join(folder, '_expo/static/js', platform);
      for (const file of readdirSync(bundles)) {
        const path = join(bundles, file);
        if (file.endsWith('.map')) refuseTwins(JSON.parse(readFileSync(path, 'utf8')).sources);
        else compile(path);
      }
    }
  });

const compile = (bundle: string) => {
  const compiler = COMPILERS[process.platform];
  if (!compiler) return;
  const hermes = join('node_modules/hermes-compiler/hermesc', compiler);
  execFileSync(hermes, ['-O0', '-w', '-emit-binary', '-out', `${bundle}.hbc`, bundle]);
};

/** These keep nothing, so two of them do no harm. */
const STATELESS = ['@babel/runtime', 'clsx', 'entities', 'react-is'];

/** Half of the app wouldn't learn what the other half changes in a package that is there in two builds or versions. */
const refuseTwins = (sources: string[]) => {
  const seen = new Map<string, string>();
  for (const source of sources) {
    const [, file] = /.*node_modules\/(.+)/.exec(source) ?? [];
    if (!file || STATELESS.some((name) => file.startsWith(`${name}/`))) continue;
    const module = file.replace(/(cjs|esm|commonjs|module)\//, '').replace(/\.[cm]?js$/, '');
    const twin = seen.get(module);
    // Of "x.cjs.mjs" and "x.cjs.js", the one only hands on the other.
    if (twin && !module.endsWith('.cjs')) {
      throw new Error(`Phones would get ${twin} and ${source}: one package with two states.`);
    }
    seen.set(module, source);
  }
};

void buildPhoneApps();

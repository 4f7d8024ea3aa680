import {execFileSync} from 'node:child_process';
import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {buildIfChanged, exportApp} from './build';

/** Output folder of the bundles for Android and iOS that `e2e/phone` runs. */
const PHONE_APPS = 'dist/phoneTests';
const PLATFORMS = ['android', 'ios'];
const COMPILERS: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/** Builds the bundles. Fails if Hermes can't compile them, or if they contain a package twice. */
const buildPhoneApps = () =>
  buildIfChanged(PHONE_APPS, async (folder) => {
    const platforms = PLATFORMS.flatMap((platform) => ['-p', platform]);
    // Without minifying and bytecode, which would take a minute and reveal no further errors.
    const plain = ['--no-minify', '--no-bytecode', '--source-maps', '--output-dir', folder];
    const settings = {FOR_PHONE_TESTS: '1', EXPO_PUBLIC_BACKEND_URL: 'http://phone'};
    await exportApp([...platforms, ...plain], settings);
    for (const platform of PLATFORMS) {
      const bundles = join(folder, '_expo/static/js', platform);
      for (const file of readdirSync(bundles)) {
        const path = join(bundles, file);
        if (file.endsWith('.map'))
          refuseDuplicatePackages(JSON.parse(readFileSync(path, 'utf8')).sources);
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

/** Packages without a state, so a second copy does no harm. */
const STATELESS = ['@babel/runtime', 'clsx', 'entities', 'react-is'];

/** Fails if a package is there in two builds or versions, since each would have its own state. */
const refuseDuplicatePackages = (sources: string[]) => {
  const seen = new Map<string, string>();
  for (const source of sources) {
    const [, file] = /.*node_modules\/(.+)/.exec(source) ?? [];
    if (!file || STATELESS.some((name) => file.startsWith(`${name}/`))) continue;
    const module = file.replace(/(cjs|esm|commonjs|module)\//, '').replace(/\.[cm]?js$/, '');
    const duplicate = seen.get(module);
    // "x.cjs.mjs" only re-exports "x.cjs.js".
    if (duplicate && !module.endsWith('.cjs')) {
      throw new Error(`Phones would get ${duplicate} and ${source}: one package with two states.`);
    }
    seen.set(module, source);
  }
};

void buildPhoneApps();

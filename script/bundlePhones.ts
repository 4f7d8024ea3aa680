// Proves that the app can be put together for phones, and that their JavaScript engine reads it.
// What only makes it smaller and quicker is left out: it takes a minute, and finds no faults.
import {execFileSync} from 'node:child_process';
import {readdirSync} from 'node:fs';
import {join} from 'node:path';

const OUTPUT = 'dist/phones';
const PLATFORMS = ['android', 'ios'];
const COMPILERS: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

const run = (command: string, ...options: string[]) =>
  execFileSync(command, options, {stdio: 'inherit'});

const chosen = PLATFORMS.flatMap((platform) => ['-p', platform]);
run('expo', 'export', ...chosen, '--no-minify', '--no-bytecode', '--output-dir', OUTPUT);

const compiler = COMPILERS[process.platform];
for (const platform of compiler ? PLATFORMS : []) {
  const folder = join(OUTPUT, '_expo/static/js', platform);
  for (const file of readdirSync(folder).filter((name) => name.endsWith('.js'))) {
    const path = join(folder, file);
    const hermes = join('node_modules/hermes-compiler/hermesc', compiler!);
    run(hermes, '-O0', '-w', '-emit-binary', '-out', `${path}.hbc`, path);
  }
}

import {execFileSync} from 'node:child_process';
import {cpSync, writeFileSync} from 'node:fs';
import {join, resolve} from 'node:path';

type Platform = 'web' | 'android';

/** Builds the app, or another project, with source maps. */
export const build = (platforms: Platform[], output: string, project = '.') =>
  execFileSync(
    process.execPath,
    [resolve('node_modules/expo/bin/cli'), 'export', '--source-maps', '--output-dir']
      .concat(resolve(output))
      .concat(platforms.flatMap((platform) => ['-p', platform])),
    {cwd: project, stdio: ['ignore', 'ignore', 'inherit']},
  );

/** Builds a file of `pages/` as a separate page, with the app's HTML and build settings. */
export const buildPage = (name: string, platforms: Platform[], output: string) => {
  const project = resolve('dist/bench/projects', name);
  const files = {
    'package.json': JSON.stringify({name, main: `../../../../bench/pages/${name}.tsx`}),
    'app.json': JSON.stringify({expo: {name, slug: name, web: {bundler: 'metro'}}}),
    'babel.config.js': `module.exports = require(${JSON.stringify(resolve('babel.config.js'))});`,
    'tsconfig.json': JSON.stringify({compilerOptions: {paths: {'@/*': ['../../../../src/*']}}}),
    'metro.config.js': `
      const {resolver, transformer} = require(${JSON.stringify(resolve('metro.config.js'))});
      const config = require('expo/metro-config').getDefaultConfig(__dirname);
      config.resolver.assetExts = resolver.assetExts;
      config.transformer.getTransformOptions = transformer.getTransformOptions;
      config.watchFolders = [${JSON.stringify(resolve('.'))}];
      module.exports = require('uniwind/metro').withUniwindConfig(config, {
        cssEntryFile: '../../../../src/global.css',
        dtsFile: './uniwind-types.d.ts',
      });`,
  };
  cpSync('public', join(project, 'public'), {recursive: true});
  for (const [file, text] of Object.entries(files)) writeFileSync(join(project, file), text);
  build(platforms, output, project);
};

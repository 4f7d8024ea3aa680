import {readdirSync, readFileSync, statSync} from 'node:fs';
import {join} from 'node:path';
import {eachMapping, TraceMap, type EachMapping} from '@jridgewell/trace-mapping';
import type {Measurement} from './measurement';

const SHOWN = 8;

/** Compares the code that loads before anything shows with that of the bare page. */
export const measureSize = (
  platform: 'web' | 'android',
  folders: {app: string; bare: string},
): Measurement => ({
  name: platform === 'web' ? 'Code that browsers load first' : 'Bundle for Android',
  measured: sizeOfStart(folders.app, platform),
  baseline: sizeOfStart(folders.bare, platform),
  baselineIs: 'navigation, gestures, sheets and one text',
  unit: 'kB',
});

/** In kB. Browsers may load several files. */
const sizeOfStart = (folder: string, platform: string) => {
  if (platform !== 'web') return statSync(mainBundle(folder, platform)).size / 1000;
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const files = [...page.matchAll(/<script src="(\/_expo\/[^"]+)"/g)].map(([, path]) => path);
  return files.reduce((sum, path) => sum + statSync(join(folder, path)).size / 1000, 0);
};

/** The largest file. The others are loaded on demand. */
const mainBundle = (folder: string, platform: string) => {
  const bundles = join(folder, '_expo/static/js', platform);
  const files = readdirSync(bundles).filter((file) => !file.endsWith('.map'));
  const size = (file: string) => statSync(join(bundles, file)).size;
  return join(bundles, files.toSorted((a, b) => size(b) - size(a))[0]);
};

/** The packages that take most of a bundle, in kB. */
export const largestPackages = (folder: string, platform: 'web' | 'android') => {
  const file = mainBundle(folder, platform);
  const sizes = new Map<string, number>();
  let last: EachMapping | undefined;
  eachMapping(new TraceMap(readFileSync(`${file}.map`, 'utf8')), (mapping) => {
    // Each mapping reaches to the next one on its line. The ends of lines are too short to matter.
    if (last?.source && last.generatedLine === mapping.generatedLine) {
      const owner = ownerOf(last.source);
      const length = mapping.generatedColumn - last.generatedColumn;
      sizes.set(owner, (sizes.get(owner) ?? 0) + length / 1000);
    }
    last = mapping;
  });
  return [...sizes].toSorted(([, a], [, b]) => b - a).slice(0, SHOWN);
};

/** The innermost package, or our own code. */
const ownerOf = (source: string) =>
  /.*node_modules\/(@[^/]+\/[^/]+|[^/]+)/.exec(source)?.[1] ?? 'our own code';

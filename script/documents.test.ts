import {existsSync, readdirSync, readFileSync} from 'node:fs';
import {dirname, join} from 'node:path';

const MENTIONED_PATHS = /`(\w[\w.-]*\/[\w./-]*)`/g;
/** Exists only after a build. */
const GENERATED_PATHS = /^dist\//;
const ENDINGS = ['', '.ts', '.tsx'];

it.each([
  'README.md',
  'ARCHITECTURE.md',
  'backend/README.md',
  'e2e/phone/README.md',
  'src/i18n/README.md',
])('%s only mentions existing files', (document) => {
  const exists = (path: string) =>
    [dirname(document), '.', 'src'].some((folder) =>
      ENDINGS.some((ending) => existsSync(join(folder, path + ending))),
    );
  const paths = [...readFileSync(document, 'utf8').matchAll(MENTIONED_PATHS)].map(
    ([, path]) => path,
  );
  expect(paths.filter((path) => !GENERATED_PATHS.test(path) && !exists(path))).toEqual([]);
});

it('.env lists the build settings that the app reads', () => {
  const settingsIn = (text: string) =>
    [...new Set(text.match(/EXPO_PUBLIC_[A-Z\d_]+/g))].toSorted();
  const code = readdirSync('src', {recursive: true, encoding: 'utf8'})
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .map((file) => readFileSync(join('src', file), 'utf8'));
  expect(settingsIn(readFileSync('.env', 'utf8'))).toEqual(settingsIn(code.join('\n')));
});

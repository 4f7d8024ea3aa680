import {existsSync, readFileSync} from 'node:fs';
import {dirname, join} from 'node:path';

const MENTIONED_PATHS = /`(\w[\w.-]*\/[\w./-]*)`/g;
/** Exists only after a build. */
const GENERATED_PATHS = /^dist\//;
const ENDINGS = ['', '.ts', '.tsx'];

it.each(['README.md', 'ARCHITECTURE.md', 'backend/README.md', 'src/i18n/README.md'])(
  '%s only mentions existing files',
  (document) => {
    const exists = (path: string) =>
      [dirname(document), '.', 'src'].some((folder) =>
        ENDINGS.some((ending) => existsSync(join(folder, path + ending))),
      );
    const paths = [...readFileSync(document, 'utf8').matchAll(MENTIONED_PATHS)].map(
      ([, path]) => path,
    );
    expect(paths.filter((path) => !GENERATED_PATHS.test(path) && !exists(path))).toEqual([]);
  },
);

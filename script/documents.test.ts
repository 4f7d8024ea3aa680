import {existsSync, readFileSync} from 'node:fs';
import {dirname, join} from 'node:path';

const NAMED = /`(\w[\w.-]*\/[\w./-]*)`/g;
/** Exists only after a build. */
const MADE = /^dist\//;
const ENDINGS = ['', '.ts', '.tsx'];

it.each(['README.md', 'ARCHITECTURE.md', 'backend/README.md', 'src/i18n/README.md'])(
  '%s names files that are there',
  (document) => {
    const isThere = (path: string) =>
      [dirname(document), '.', 'src'].some((folder) =>
        ENDINGS.some((ending) => existsSync(join(folder, path + ending))),
      );
    const paths = [...readFileSync(document, 'utf8').matchAll(NAMED)].map(([, path]) => path);
    expect(paths.filter((path) => !MADE.test(path) && !isThere(path))).toEqual([]);
  },
);

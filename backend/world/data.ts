import {readFileSync} from 'node:fs';
import {join} from 'node:path';

/** The lines of a file in `data/`. */
export const readLines = (file: string): string[] =>
  readFileSync(join(__dirname, 'data', file), 'utf8')
    .trimEnd()
    .split('\n');

/** The rows of a file in `data/` whose columns are separated by tabs. */
export const readRows = (file: string): string[][] =>
  readLines(file).map((line) => line.split('\t'));

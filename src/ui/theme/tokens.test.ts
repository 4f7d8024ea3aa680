import {readFileSync} from 'fs';
import {colors} from './tokens';

it('gives code the same tokens as class names', () => {
  const css = readFileSync('src/theme.css', 'utf8');
  const values = new Map(
    Array.from(css.matchAll(/--color-([\w-]+): (.+);/g), ([, ...row]) => row as [string, string]),
  );
  const resolve = (name: string): string | undefined => {
    const value = values.get(name);
    const alias = value?.match(/^var\(--color-(.+)\)$/)?.[1];
    return alias ? resolve(alias) : value;
  };
  const plain = (color = '') => color.toLowerCase().replaceAll(' ', '');
  for (const [name, color] of Object.entries(colors)) {
    expect([name, plain(resolve(name))]).toEqual([name, plain(color)]);
  }
  const known = Object.keys(colors);
  expect([...values.keys()].filter((name) => !known.includes(name))).toEqual([
    'pineGreen2',
    'red-500',
  ]);
});

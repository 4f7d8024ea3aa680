import {readFileSync} from 'fs';
import {colors} from './tokens';

it('has the same colours as theme.css', () => {
  const css = readFileSync('src/theme.css', 'utf8');
  const values = new Map(
    Array.from(css.matchAll(/--color-([\w-]+): (.+);/g), ([, ...row]) => row as [string, string]),
  );
  const resolve = (name: string): string | undefined => {
    const value = values.get(name);
    const alias = value?.match(/^var\(--color-(.+)\)$/)?.[1];
    return alias ? resolve(alias) : value;
  };
  const normalize = (color = '') => color.toLowerCase().replaceAll(' ', '');
  for (const [name, color] of Object.entries(colors)) {
    expect([name, normalize(resolve(name))]).toEqual([name, normalize(color)]);
  }
  const known = Object.keys(colors);
  expect([...values.keys()].filter((name) => !known.includes(name))).toEqual([
    'pineGreen2',
    'red-500',
  ]);
});

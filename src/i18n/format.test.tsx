import {render, screen} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Text} from 'react-native';
import {format, type MessageValues} from './format';

it.each<[string, string, MessageValues | undefined, string]>([
  ['a plain text', 'Search', undefined, 'Search'],
  ['an empty text', '', {count: 1}, ''],
  ['several placeholders', '{from} to {to}', {from: 1, to: 'Lindau'}, '1 to Lindau'],
  ['apostrophes around braces', "l'{name}' dell'area", {name: 'A'}, "l'A' dell'area"],
  ['a value with braces and tags', '{a}{b}', {a: '{b}', b: '<b>x</b>'}, '{b}<b>x</b>'],
  ['a missing value', '{count} sites', {}, '{count} sites'],
  ['tags without values', 'Read <b>{what}</b>.', {what: 'this'}, 'Read <b>this</b>.'],
  ['a tag that gives text', '<b>{n}</b>\n!', {n: 3, b: (run) => `*${run as string}*`}, '*3*\n!'],
  ['characters that are not tags', '1 < 2 </b> {}', {b: () => ''}, '1 < 2 </b> {}'],
])('formats %s', (_, text, values, expected) => {
  expect(format(text, values)).toBe(expected);
});

it('inserts React elements for placeholders and tags', () => {
  const warn = jest.spyOn(console, 'error');
  const bold = (run: ReactNode) => <Text testID="bold">{run}</Text>;
  const icon = <Text>✓</Text>;
  const text = '{icon} Read <b>the {icon} terms</b> of {name}';
  render(<Text testID="all">{format(text, {icon, b: bold, name: 'Tarvio'})}</Text>);
  expect(screen.getByTestId('all')).toHaveTextContent('✓ Read the ✓ terms of Tarvio');
  expect(screen.getByTestId('bold')).toHaveTextContent('the ✓ terms');
  expect(warn).not.toHaveBeenCalled();
});

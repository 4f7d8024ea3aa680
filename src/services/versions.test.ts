import {isLowerVersion} from './versions';

it.each([
  ['4.9.12', '5.0.0', true],
  ['4.9.12', '4.10.0', true],
  ['4.9.12', '4.9.12', false],
  ['4.10', '4.9.12', false],
  ['4.9', '4.9.1', true],
  ['4.9.0', '4.9', false],
  ['4.9.12-beta.2', ' 4.9.13 ', true],
])('%s is lower than %s: %s', (version, than, expected) => {
  expect(isLowerVersion(version, than)).toBe(expected);
});

it.each(['', 'soon', '4.x', '4..1'])('throws for "%s", which is not a version', (text) => {
  expect(() => isLowerVersion('4.9.12', text)).toThrow(`"${text}" is not a version`);
});

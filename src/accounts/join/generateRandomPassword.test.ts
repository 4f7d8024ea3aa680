import {isStrongPassword} from '../forms/passwordRule';
import {generateRandomPassword} from './generateRandomPassword';

test('generates unique passwords that fulfil the password rule', () => {
  const passwords = Array.from({length: 2000}, () => generateRandomPassword(16));
  expect(passwords.filter((password) => !isStrongPassword(password))).toEqual([]);
  expect(passwords.every((password) => password.length === 16)).toBe(true);
  expect(new Set(passwords).size).toBe(passwords.length);
  // Each place in it can hold any kind of character.
  expect(passwords.some(([first]) => /\d/.test(first))).toBe(true);
});

test('has one character of each kind even if a shorter password is requested', () => {
  const password = generateRandomPassword(2);
  expect(password).toHaveLength(4);
  const kinds = [/[a-z]/, /[A-Z]/, /\d/, /[^a-z\d]/i];
  expect(kinds.filter((kind) => !kind.test(password))).toEqual([]);
});

import {
  getItem,
  getItemorDefault,
  getSecureItem,
  removeItem,
  setItem,
  setSecureItem,
} from './storage';

it('refuses to read what is absent, unless there is a default', async () => {
  await expect(getItem('flag')).rejects.toThrow('Nothing is stored under "flag"');
  expect(await getItemorDefault('flag', true)).toBe(true);
  await expect(removeItem('flag')).resolves.toBeUndefined();
});

it('gives values back with their type, plain and secret ones apart', async () => {
  await setItem('flag', false);
  await setSecureItem('flag', {latitude: 52.1, isExact: false});
  expect(await getItemorDefault('flag', true)).toBe(false);
  expect(await getSecureItem('flag')).toEqual({latitude: 52.1, isExact: false});
});

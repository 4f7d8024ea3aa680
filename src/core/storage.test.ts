import {
  getItem,
  getItemorDefault,
  getSecureItem,
  removeItem,
  setItem,
  setSecureItem,
} from './storage';

it('rejects if the key is missing, unless there is a default', async () => {
  await expect(getItem('flag')).rejects.toThrow('Nothing is stored under "flag"');
  expect(await getItemorDefault('flag', true)).toBe(true);
  await expect(removeItem('flag')).resolves.toBeUndefined();
});

it('returns values with their type, and keeps plain and encrypted values separate', async () => {
  await setItem('flag', false);
  await setSecureItem('flag', {latitude: 52.1, isExact: false});
  expect(await getItemorDefault('flag', true)).toBe(false);
  expect(await getSecureItem('flag')).toEqual({latitude: 52.1, isExact: false});
});

import {createSettings, type Backend} from './createSettings';

/** Each call takes as long as the next of `times`, in ms. A negative time makes the call fail. */
const createSlowBackend = (times: number[]): Backend => {
  const texts = new Map<string, string>();
  const work = async () => {
    const time = times.shift() ?? 0;
    await new Promise((resolve) => setTimeout(resolve, Math.abs(time)));
    if (time < 0) throw new Error('disk full');
  };
  return {
    get: async (key) => {
      await work();
      return texts.get(key) ?? null;
    },
    set: async (key, text) => {
      await work();
      texts.set(key, text);
    },
    remove: async (key) => {
      await work();
      texts.delete(key);
    },
  };
};

it('keeps the last write even if an earlier one takes longer', async () => {
  const settings = createSettings(createSlowBackend([20, 5, 0]));
  void settings.set('configs', 'first');
  void settings.set('configs', 'second');
  expect(await settings.get('configs')).toBe('second');
});

it('rejects only the write that failed, and continues with the next one', async () => {
  const settings = createSettings(createSlowBackend([-10, 0]));
  const failed = settings.set('configs', 'first');
  const written = settings.set('configs', 'second');
  await expect(failed).rejects.toThrow('disk full');
  await written;
  expect(await settings.get('configs')).toBe('second');
});

it('does not delay calls for other keys', async () => {
  const settings = createSettings(createSlowBackend([30, 0]));
  const ends: string[] = [];
  const slow = settings.set('slow', 1).then(() => ends.push('slow'));
  await settings.set('quick', 1).then(() => ends.push('quick'));
  await slow;
  expect(ends).toEqual(['quick', 'slow']);
});

it('loses no update if many are made at the same time', async () => {
  const settings = createSettings(createSlowBackend([3, 1, 0, 2]));
  const addOne = (count: unknown) => Number(count) + 1;
  await Promise.all(Array.from({length: 50}, () => settings.update('count', addOne)));
  expect(await settings.get('count')).toBe(50);
});

it('stores a value as it was at the time of the call', async () => {
  const settings = createSettings(createSlowBackend([5]));
  const position = {latitude: 52};
  void settings.set('location', position);
  position.latitude = 0;
  expect(await settings.get('location')).toEqual({latitude: 52});
});

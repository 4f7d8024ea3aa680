import {zipSync, type Zippable} from 'fflate';
import {files} from '.';

const url = 'https://service.test/archive.zip';
const mockFetch = jest.spyOn(global, 'fetch');
const pack = (contents: Zippable) => new Uint8Array(zipSync(contents));
const serve = (body: Uint8Array<ArrayBuffer>, status = 200) =>
  mockFetch.mockImplementation(async () => {
    const headers = {'content-length': String(body.length)};
    return new Response(body, {status, headers});
  });
const toJson = (value: unknown) => new TextEncoder().encode(JSON.stringify(value));

afterEach(async () => {
  for (const folder of await files.folders()) await files.remove(folder);
});

const collect = async (folder: string) => {
  const records = [];
  for await (const batch of files.records(folder)) records.push(...batch);
  return records;
};

it('reads all records, wherever the file is split into chunks', async () => {
  const awkward = {name: 'a "b" \\', list: [{text: ']}'}, [1]], place: 'Ærø 🚐'};
  const sites = Array.from({length: 3000}, (_, id) => ({
    id,
    ...awkward,
    name: '\\'.repeat(id % 9),
  }));
  serve(pack({'about.txt': toJson('x'), 'sites.json': toJson(sites)}));
  const onProgress = jest.fn();
  await expect(files.fetch(url, '/pois/7', {onProgress})).resolves.toBe(true);
  expect(await collect('/pois/7')).toEqual(sites);
  const [done, total] = onProgress.mock.lastCall!;
  expect(done).toBe(total);
  expect(await files.size('/pois/7')).toBe(total);
});

it('resolves with false if the service has no such archive', async () => {
  serve(toJson('Not found'), 404);
  await expect(files.fetch(url, '/photos/7')).resolves.toBe(false);
});

const whole = pack({'1.png': new Uint8Array(500)});
it.each([
  ['could not be downloaded', 500, 'Status code: 500', whole],
  ['is incomplete', 200, 'not zip file', whole.slice(0, -100)],
  [
    'has a path outside its folder',
    200,
    'outside its folder',
    pack({'1.png': toJson(1), '../../SQLite/1.png': toJson(1)}),
  ],
  ['has an absolute path', 200, 'outside its folder', pack({'/etc/hosts': toJson(1)})],
  [
    'has a Windows path outside its folder',
    200,
    'outside its folder',
    pack({'a\\..\\..\\b': toJson(1)}),
  ],
])('deletes an archive that %s', async (_, status, message, body) => {
  serve(body, status);
  await expect(files.fetch(url, '/tiles/7')).rejects.toThrow(message);
  expect(await files.folders()).toEqual([]);
});

it('gives up a download as soon as no data has arrived for a minute', async () => {
  jest.useFakeTimers({doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask']});
  let connection!: ReadableStreamDefaultController<Uint8Array>;
  let signal!: AbortSignal;
  mockFetch.mockImplementation(async (_, init) => {
    signal = init!.signal!;
    signal.addEventListener('abort', () => connection.error(signal.reason));
    return new Response(
      new ReadableStream({start: (controller) => void (connection = controller)}),
    );
  });
  const download = files.fetch(url, '/tiles/7');
  for (const chunk of [whole.slice(0, 10), whole.slice(10, 20)]) {
    await new Promise(setImmediate);
    connection.enqueue(chunk);
    await new Promise(setImmediate);
    jest.advanceTimersByTime(59_000);
    expect(signal.aborted).toBe(false);
  }
  jest.advanceTimersByTime(1000);
  jest.useRealTimers();
  await expect(download).rejects.toThrow('stalled');
  expect(await files.folders()).toEqual([]);
});

it('rejects if the list in the file is incomplete', async () => {
  const text = new TextEncoder().encode('[{"id": 1}, {"id": 2}');
  serve(pack({'sites.json': text}));
  await files.fetch(url, '/pois/7');
  await expect(collect('/pois/7')).rejects.toThrow('no complete list');
});

it.each(['', '/', '/tiles', '/tiles/', '/tiles/..', '/SQLite/7'])(
  'refuses to remove "%s", which is not the folder of an archive',
  async (path) => {
    await expect(files.remove(path)).rejects.toThrow('no path into');
  },
);

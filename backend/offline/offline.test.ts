import {unzipSync} from 'fflate';
import type {OfflinePackage} from '@/api/offline/types.gen';
import {project} from '../map/geometry';
import {createTestBackend} from '../testBackend';

const service = 'http://mock-backend/services/offline';
const backend = createTestBackend();
const unpack = async (url: string) => {
  const response = await backend.fetch(service + url);
  return unzipSync(new Uint8Array(await response.arrayBuffer()));
};
const readList = async (url: string): Promise<any[]> => {
  const [file] = Object.values(await unpack(url));
  return JSON.parse(new TextDecoder().decode(file));
};

it('packs a country with its sites, places, photos and map', async () => {
  const list = await backend.fetch(`${service}/offline/countries`, {
    headers: {'accept-language': 'fr'},
  });
  const packages: OfflinePackage[] = await list.json();
  const andorra = packages.find(({code}) => code === 'AD')!;
  expect(andorra).toMatchObject({name: 'Andorre', boundingBox: '1.41,42.43,1.77,42.62,'});

  const places = await readList(andorra.urlGeolocationDump);
  expect(places).toContainEqual(expect.objectContaining({type: 'country', id: andorra.id}));
  const sites = await readList(andorra.urlPoiDump);
  const photos = await unpack(andorra.urlPhotosZip);
  const photographed = sites.filter(({coverPhoto}) => coverPhoto).map(({id}) => `${id}.png`);
  expect(Object.keys(photos).sort()).toEqual(photographed.sort());

  const tiles = await unpack(andorra.urlTileZip);
  for (const {location} of sites) {
    const [x, y] = project(location.lon, location.lat).map((part) => Math.floor(part * 2 ** 12));
    expect(Object.keys(tiles)).toContain(`12/${x}/${y}.png`);
  }
  const size = Object.values({...tiles, ...photos}).reduce((sum, {length}) => sum + length, 0);
  expect(size / 1024 / andorra.approximateFileSizeInKb).toBeCloseTo(1, 0);
});

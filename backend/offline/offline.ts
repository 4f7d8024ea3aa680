import type * as operations from '@/api/offline/sdk.gen';
import type {OfflinePackage} from '@/api/offline/types.gen';
import {serve} from '../contract/serve';
import {memoize} from '../memoize';
import {locales, type Locale} from '../world/model';
import {archives} from './archives';
import {allCountries, findCountry, type CountryContent} from './countries';
import {tilesOf} from './tiles';

/** Offline packages of countries: their list, and the archives that the list refers to. */
export const offline = serve<typeof operations>('contract/offline.yaml', {
  getOfflineCountries: ({locale}) => [
    200,
    allCountries().map((country) => toPackage(country, locale)),
  ],
});

const toPackage = (content: CountryContent, locale: Locale): OfflinePackage => {
  const {id, names, countryCode: code, box} = content.country;
  const urlOf = (archive: keyof typeof archives) =>
    `/packages/${code}/${archive}.zip?locale=${locale}`;
  return {
    id,
    name: names[locale],
    code,
    lastUpdatedDate: startOfMonth(),
    approximateFileSizeInKb: estimateSize(code),
    boundingBox: [box.west, box.south, box.east, box.north, ''].join(),
    urlGeolocationDump: urlOf('places'),
    urlPoiDump: urlOf('sites'),
    urlPhotosZip: urlOf('photos'),
    urlTileZip: urlOf('tiles'),
  };
};

/** All packages count as updated on the first day of each month. */
const startOfMonth = () => `${new Date().toISOString().slice(0, 7)}-01T00:00:00.000Z`;

/** Estimates the size without creating the archives, because the list must load fast. */
const estimateSize = memoize(
  100,
  (code: string) =>
    findCountry(code).sites.length * ESTIMATED_KB.site +
    tilesOf(findCountry(code)).size * ESTIMATED_KB.tile,
);
const ESTIMATED_KB = {site: 16, tile: 12};

for (const [name, createArchive] of Object.entries(archives)) {
  offline.get(`/packages/:country/${name}.zip`, (c) =>
    c.var.backend.traffic.handle(`offline/${name}`, c.req, async () => {
      const locale = locales.find((each) => each === c.req.query('locale')) ?? 'en';
      const archive = await createArchive(
        c.req.param('country'),
        locale,
        new URL(c.req.url).origin,
      );
      return new Response(new Uint8Array(archive), {
        headers: {'Content-Type': 'application/zip', 'Content-Length': `${archive.length}`},
      });
    }),
  );
}

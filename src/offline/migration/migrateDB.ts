import {addDays, createDate} from '@/core/calendarDays';
import {log} from '@/core/log';
import {legacyCountries} from '@/platform/legacyCountries';
import type {LegacyCountries} from '@/platform/legacyCountries/types';
import {runExclusively} from '@/platform/locks';
import {insertSuggestionsBasedOnPois} from '../data/fillSearch';
import {insertData, insertPrices} from '../data/insertRows';
import {runExclusivelyForPackage} from '../download/packageFiles';
import {getAllPackages} from '../packages';
import {replacePackage, type RunTransaction} from '../replacePackage';
import type {PackageRow, PriceRow, RecordRow} from '../tables';

/**
 * Imports the countries that an earlier version of the app downloaded. If one fails, the next start
 * tries again. Countries that are already in the new database aren't overwritten.
 */
export const migrateDB = async () => {
  const legacy = legacyCountries;
  if (!legacy?.exist()) return;
  await runExclusively('offline migration', async () => {
    // Another call did it while this one was waiting.
    if (!legacy.exist()) return;
    try {
      const packages = await legacy.read<LegacyPackage>('SELECT * FROM packages');
      const results = [];
      for (const each of packages) results.push(await migratePackage(legacy, each));
      if (results.every(Boolean)) await legacy.remove();
    } catch (error) {
      log.error('Error migrating countries:', error);
    }
  });
};

type LegacyPackage = {
  id: number;
  last_updated_date: string;
  name: string | null;
  used_space: number | null;
  bounding_box: string | null;
};

/** Resolves with false if the next start has to try again. */
const migratePackage = async (legacy: LegacyCountries, {id, ...fields}: LegacyPackage) => {
  try {
    await runExclusivelyForPackage(id, async () => {
      const row: PackageRow = {
        id,
        lastUpdatedDate: dayAfter(fields.last_updated_date),
        name: fields.name ?? '',
        usedSpace: fields.used_space ?? 0,
        tilesDir: `/tiles/${id}`,
        photosDir: `/photos/${id}`,
        boundingBox: fields.bounding_box ?? '',
      };
      const isStored = (await getAllPackages()).some((each) => each.id === id);
      if (!isStored) await replacePackage(row, (write) => copyRecords(legacy, id, write));
      for (const folder of [row.tilesDir, row.photosDir]) {
        await legacy
          .moveFolder(folder)
          .catch((error) => log.error('Error migrating', folder, error));
      }
    });
    return true;
  } catch (error) {
    log.error('Error migrating packages:', id, error);
    return false;
  }
};

/** An invalid date becomes 1970, so that the traveller is offered an update. */
const dayAfter = (text: string) => {
  const date = addDays(createDate(text), 1);
  return (Number.isNaN(date.getTime()) ? new Date(0) : date).toISOString();
};

const copyRecords = async (legacy: LegacyCountries, packageId: number, write: RunTransaction) => {
  for (const [from, to] of [
    ['geolocations', 'Geolocations'],
    ['pois', 'Pois'],
  ]) {
    for await (const batch of readInBatches(legacy, from, packageId)) {
      await write(async (tx) => {
        await insertData(to, batch, tx);
        const ids = await insertSuggestionsBasedOnPois(batch, packageId, tx);
        const prices = await legacy.read<PriceRow>(
          `SELECT date_from, date_to, price, suggestion_id FROM prices
            WHERE suggestion_id IN (SELECT value FROM json_each(?)) AND date_from <> '' AND date_to <> ''`,
          [JSON.stringify(ids)],
        );
        if (prices.length) await insertPrices(prices, tx);
      });
    }
  }
};

async function* readInBatches(legacy: LegacyCountries, table: string, packageId: number) {
  for (let last = 0; ;) {
    const rows = await legacy.read<RecordRow & {position: number}>(
      `SELECT rowid AS position, id, data, package_id FROM ${table}
        WHERE package_id = ? AND rowid > ? AND id <> '' AND data <> '' ORDER BY rowid LIMIT ${BATCH_SIZE}`,
      [packageId, last],
    );
    if (!rows.length) return;
    yield rows.map(({id, data, package_id}) => ({id, data, package_id}));
    last = rows.at(-1)!.position;
  }
}

const BATCH_SIZE = 250;

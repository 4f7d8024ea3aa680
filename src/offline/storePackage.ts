import type {Geolocation, Poi} from '@/api/apiV1/types.gen';
import type {Tx} from '@/platform/sql/types';
import {insertPricesFromPoiData, insertSuggestionsOf} from './data/fillSearch';
import {insertData} from './data/insert';
import type {DumpedRecord} from './data/toSuggestion';
import {db} from './database';
import {deletePackageById, insertPackage} from './packages';
import type {PackageRow} from './tables';

/** Some hundred records each, so that the page never stands still. */
type Batches<Item> = Iterable<readonly Item[]> | AsyncIterable<readonly Item[]>;

/** Writes a country in place of its older version. When something fails, nothing of it stays. */
export const storePackage = async (
  row: PackageRow,
  {places, pois}: {places: Batches<Geolocation>; pois: Batches<Poi>},
) => {
  const store = async (
    tx: Tx,
    table: string,
    records: readonly {id: string; record: DumpedRecord}[],
  ) => {
    const rows = records.map(({id, record}) => ({
      id,
      data: JSON.stringify(record),
      package_id: row.id,
    }));
    await insertData(table, rows, tx);
    await insertSuggestionsOf(records, row.id, tx);
  };
  try {
    await insertPackage(row);
    // One transaction a batch: each takes its time to end, and searches may come in between.
    for await (const batch of places) {
      const records = batch.map((record) => ({id: `${record.type}-${record.id}`, record}));
      await db.transaction((tx) => store(tx, 'Geolocations', records));
    }
    for await (const batch of pois) {
      const records = batch.map((record) => ({id: `poi-${record.id}`, record}));
      await db.transaction(async (tx) => {
        await store(tx, 'Pois', records);
        await insertPricesFromPoiData(batch, tx);
      });
    }
  } catch (error) {
    deletePackageById(row.id);
    throw error;
  }
};

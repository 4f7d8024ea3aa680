import type {Geolocation, Poi} from '@/api/apiV1/types.gen';
import {log} from '@/core/log';
import type {Tx} from '@/platform/sql/types';
import {insertPricesFromPoiData, insertSuggestionsOfRecords} from './data/fillSearch';
import {insertData} from './data/insertRows';
import {replacePackage, type RunTransaction} from './replacePackage';
import type {PackageRow} from './tables';

/** A few hundred records each, so that writing one never blocks the app for long. */
export type Batches<Item> = Iterable<readonly Item[]> | AsyncIterable<readonly Item[]>;

/**
 * Replaces a stored country, which stays until the new version is complete. `onStep` is called five
 * times before that. If it throws, nothing changes.
 */
export const storePackage = (
  row: PackageRow,
  {places, pois}: {places: Batches<Geolocation>; pois: Batches<Poi>},
  onStep?: () => void,
) => {
  const store = async (
    tx: Tx,
    table: string,
    records: readonly {id: string; record: Geolocation | Poi}[],
  ) => {
    if (!records.length) return;
    const rows = records.map(({id, record}) => ({
      id,
      data: JSON.stringify(record),
      package_id: row.id,
    }));
    await insertData(table, rows, tx);
    await insertSuggestionsOfRecords(records, row.id, tx);
  };
  const insertRecords = async (write: RunTransaction) => {
    await writeAll(write, places, async (batch, tx) => {
      const records = skipRecordsWithoutId(batch);
      const recordsWithId = records.map((record) => ({id: `${record.type}-${record.id}`, record}));
      await store(tx, 'Geolocations', recordsWithId);
    });
    onStep?.();
    await writeAll(write, pois, async (batch, tx) => {
      const records = skipRecordsWithoutId(batch);
      const recordsWithId = records.map((record) => ({id: `poi-${record.id}`, record}));
      await store(tx, 'Pois', recordsWithId);
      await insertPricesFromPoiData(records, tx);
    });
    onStep?.();
  };
  return replacePackage(row, insertRecords, onStep);
};

/**
 * Writes several batches per transaction: in browsers, a commit takes as long as hundreds of rows.
 */
const writeAll = async <Item>(
  write: RunTransaction,
  batches: Batches<Item>,
  store: (batch: readonly Item[], tx: Tx) => Promise<void>,
) => {
  let pendingBatches: (readonly Item[])[] = [];
  const writePendingBatches = async () => {
    await write(async (tx) => {
      for (const batch of pendingBatches) await store(batch, tx);
    });
    pendingBatches = [];
  };
  for await (const batch of batches) {
    pendingBatches.push(batch);
    if (pendingBatches.length === BATCHES_PER_TRANSACTION) await writePendingBatches();
  }
  if (pendingBatches.length) await writePendingBatches();
};
const BATCHES_PER_TRANSACTION = 4;

/** Skips records without an id, so that one broken record doesn't make the download fail. */
const skipRecordsWithoutId = <Item extends {id?: number}>(batch: readonly Item[]) => {
  const records = batch.filter((record) => Number.isInteger(record?.id));
  const broken = batch.length - records.length;
  if (broken) log.warn('Records without an id are left out:', broken);
  return records;
};

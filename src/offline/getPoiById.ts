import {log} from '@/core/log';
import {hasDatabases} from '@/platform/sql';
import {mapToOfflinePoi, type OfflinePoi} from './data/mapToOfflinePoi';
import {executeSql} from './database';

export type {OfflinePoi};

/** Finds a site by an id such as "poi-1000". Resolves with an empty record if it isn't stored. */
export const getPoiById = async (prefixedId: string): Promise<OfflinePoi> => {
  try {
    const [row] = await executeSql<{data: string}>('SELECT * FROM pois WHERE id = ?', [prefixedId]);
    if (!row) throw new Error(`${prefixedId} is not on the phone`);
    return mapToOfflinePoi(JSON.parse(row.data));
  } catch (error) {
    log.error('Error: getPoiById', error);
    return {};
  }
};

/** Finds a site by the number that travellers see. Resolves with undefined if it isn't stored. */
export const getPoiBySitecode = async (sitecode: string): Promise<OfflinePoi | undefined> => {
  // Called after each failed request for a site. Don't load the database code if nothing is stored.
  if (!(await hasDatabases())) return undefined;
  const [row] = await executeSql<{id: string}>('SELECT id FROM suggestions WHERE site_code = ?', [
    Number(sitecode),
  ]);
  return row && getPoiById(row.id);
};

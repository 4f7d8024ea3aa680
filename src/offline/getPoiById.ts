import {log} from '@/core/log';
import {mapToOfflinePoi, type OfflinePoi} from './data/mapToOfflinePoi';
import {executeSql} from './database';

export type {OfflinePoi};

/** The site "poi-1000"; an empty record when the phone doesn't have it. */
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

/** The site with the number that travellers know, if the phone has it. */
export const getPoiBySitecode = async (sitecode: string): Promise<OfflinePoi | undefined> => {
  const [row] = await executeSql<{id: string}>('SELECT id FROM suggestions WHERE site_code = ?', [
    Number(sitecode),
  ]);
  return row && getPoiById(row.id);
};

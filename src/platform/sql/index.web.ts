import {createDb, opening} from './createDb';
import {lendToTabs} from './lendToTabs';
import type {OpenDatabase} from './types';

export const openDatabase: OpenDatabase = (name, setUp) => {
  // The package is large: it comes when somebody asks the database.
  const connect = async () => (await import('./connect')).connect(name);
  return createDb(lendToTabs(name, opening(connect, setUp)));
};

import {Directory, File, Paths} from 'expo-file-system';
import {deleteDatabaseAsync, openDatabaseAsync, type SQLiteDatabase} from 'expo-sqlite';
import {Platform} from 'react-native';
import type {LegacyCountries} from './types';

const NAME = 'offline_database.sqlite';
const isIos = Platform.OS === 'ios';
const home = Paths.document.parentDirectory;
const database = new Directory(...(isIos ? [Paths.document, 'database'] : [home, 'databases']));
const directory = decodeURIComponent(database.uri).replace('file://', '');
// On Android the folders were on the shared storage, in a folder with the same name as `home`.
const folders = isIos
  ? new Directory(home, 'Library', 'Application Support')
  : new Directory(`file:///storage/emulated/0/Android/data/${home.name}/files`);

let opened: Promise<SQLiteDatabase> | undefined;

export const legacyCountries: LegacyCountries | undefined = {
  exist: () => new File(database, NAME).exists,
  read: async (sql, params = []) => {
    opened ??= openDatabaseAsync(NAME, {}, directory);
    return (await opened).getAllAsync(sql, [...params]);
  },
  moveFolder: async (path) => {
    const [kind, id] = path.split('/').slice(1);
    const source = new Directory(folders, kind, id);
    if (!source.exists) return;
    const parent = new Directory(Paths.document, kind);
    if (!new Directory(parent, id).exists) {
      parent.create({intermediates: true, idempotent: true});
      // A copy, because files can't be moved between the shared storage and the app's own.
      await source.copy(parent);
    }
    source.delete();
  },
  remove: async () => {
    await (await opened)?.closeAsync();
    opened = undefined;
    await deleteDatabaseAsync(NAME, directory);
  },
};

import {connect} from './connect';
import {createDb, createConnectionQueue, withSetUp} from './createDb';
import type {HasDatabases, OpenDatabase} from './types';

export const openDatabase: OpenDatabase = (name, setUp) =>
  createDb(createConnectionQueue(withSetUp(() => connect(name), setUp)));

export const hasDatabases: HasDatabases = async () => true;

import {connect} from './connect';
import {createDb, lendInTurn, opening} from './createDb';
import type {HasDatabases, OpenDatabase} from './types';

export const openDatabase: OpenDatabase = (name, setUp) =>
  createDb(lendInTurn(opening(() => connect(name), setUp)));

export const hasDatabases: HasDatabases = async () => true;

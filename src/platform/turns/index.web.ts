import type {InTurn} from './types';

export const inTurn: InTurn = async (name, work, signal) =>
  navigator.locks.request(name, {signal}, work);

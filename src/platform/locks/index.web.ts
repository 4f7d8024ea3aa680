import type {RunExclusively} from './types';

export const runExclusively: RunExclusively = async (name, work, signal) =>
  navigator.locks.request(name, {signal}, work);

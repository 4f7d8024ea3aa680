import {createQueue} from '../createQueue';
import type {RunExclusively} from './types';

const enqueue = createQueue();

export const runExclusively: RunExclusively = (name, work, signal) =>
  enqueue(async () => {
    if (signal?.aborted) throw new Error('Aborted while waiting');
    return work();
  }, name);

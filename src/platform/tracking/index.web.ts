import type {SystemTracking} from './types';

export const tracking: SystemTracking = {
  systemTracking: async () => undefined,
  askSystemTracking: async () => undefined,
};

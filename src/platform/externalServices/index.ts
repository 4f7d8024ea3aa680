import {createExternalServices} from './services';

// Without the SDK of a push service, no push message can arrive.
export const externalServices = createExternalServices({
  status: () => 'unavailable',
  ask: async () => 'unavailable',
});

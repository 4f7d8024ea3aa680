import {createOutside} from './services';

// Without the SDK of a push service, no push message can arrive.
export const outside = createOutside({status: () => 'unavailable', ask: async () => 'unavailable'});

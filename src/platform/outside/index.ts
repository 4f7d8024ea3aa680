import {createOutside} from './services';

// Without a kit no push message can arrive.
export const outside = createOutside({status: () => 'unavailable', ask: async () => 'unavailable'});

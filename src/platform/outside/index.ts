import {createOutside} from './services';

// Without a kit no push message can arrive: "denied" keeps the app from asking in vain.
export const outside = createOutside({status: () => 'denied', ask: async () => 'denied'});

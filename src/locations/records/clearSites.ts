import {createActionDomain} from '@/core/store/actions';

/**
 * Removes what the store knows about sites, in all languages. Components load again what they show.
 * Every slice with data of sites is cleared by this action.
 */
export const clearSites = createActionDomain('locations')('clearSites', () => ({}));

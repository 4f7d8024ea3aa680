import type {FormerCountries} from './types';

/** Earlier versions didn't run in browsers. */
export const formerCountries: FormerCountries | undefined = undefined;

import type {LegacyCountries} from './types';

/** Earlier versions didn't run in browsers. */
export const legacyCountries: LegacyCountries | undefined = undefined;

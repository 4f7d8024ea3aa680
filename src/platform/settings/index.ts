import * as backends from './backends';
import {createSettings} from './createSettings';

export const plainStorage = createSettings(backends.plain);
/** For tokens and personal values: encrypted on phones, not in browsers. */
export const secureStorage = createSettings(backends.secret);

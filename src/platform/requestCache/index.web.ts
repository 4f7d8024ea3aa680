/** In browsers the library itself notices both events. */
export {Fragment as RequestCache} from 'react';

/** The library listens to browsers by itself. */
export {Fragment as RequestCache} from 'react';

import {createBackend} from './app';
import {builtApp} from './builtApp';
import {listen} from './listen';

/** A built page with a backend that nobody has used yet, on an address of their own. */
export const serveApp = (folder: string, port?: number) =>
  listen(createBackend({os: 'android'}).route('/', builtApp(folder)).fetch, port);

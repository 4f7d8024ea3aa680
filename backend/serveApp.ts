import {createBackend} from './createBackend';
import {builtApp} from './builtApp';
import {listen} from './listen';

/** Serves a built web app together with a new backend. */
export const serveApp = (folder: string, port?: number) =>
  listen(createBackend({os: 'android'}).route('/', builtApp(folder)).fetch, port);

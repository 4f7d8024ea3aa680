import {serveStatic} from '@hono/node-server/serve-static';
import {Hono} from 'hono';

/** Serves the built web app. Paths without a file get `index.html`: the app does the routing. */
export const builtApp = (folder: string) => {
  const app = new Hono();
  app.use(
    serveStatic({
      root: folder,
      onFound: (path, c) =>
        c.header(
          'Cache-Control',
          HASHED_NAME.test(path) ? 'max-age=31536000, immutable' : 'no-cache',
        ),
    }),
  );
  app.get('*', async (c, next) => {
    const wantsPage = c.req.header('Accept')?.includes('text/html');
    return wantsPage ? page(folder)(c, next) : next();
  });
  return app;
};

/** Files with a content hash in their name never change, so browsers can cache them. */
const HASHED_NAME = /[.-][0-9a-f]{32}\./;

const page = (folder: string) =>
  serveStatic({
    root: folder,
    path: 'index.html',
    onFound: (_, c) => c.header('Cache-Control', 'no-cache'),
  });

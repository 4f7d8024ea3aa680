import {Hono} from 'hono';
import {listen} from '../backend/listen';

const bare = new Hono().get('/', (c) => c.text('x'.repeat(Number(c.req.query('bytes')))));

const serve = async () => {
  // Imported on demand: the bare server mustn't load the app's backend.
  const app =
    process.argv[2] === 'app'
      ? (await import('../backend/createBackend')).createBackend({os: 'android'})
      : bare;
  console.log((await listen(app.fetch)).url);
};

void serve();

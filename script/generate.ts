import {createHash} from 'node:crypto';
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import {join} from 'node:path';

const CONTRACT = './contract';
const CLIENTS = 'src/api';
const GENERATOR = 'node_modules/@hey-api/openapi-ts/package.json';

/** Writes a typed client for each document of the contract that has changed since the last time. */
export const generateClients = async () => {
  const documents = readdirSync(CONTRACT).filter((file) => file.endsWith('.yaml'));
  await Promise.all(documents.map(generateClient));
};

const generateClient = async (document: string) => {
  const name = document.replace('.yaml', '').replace(/-./g, (dash) => dash[1].toUpperCase());
  const input = `${CONTRACT}/${document}`;
  const output = join(CLIENTS, name);
  const mark = '.generated-from';
  const source = fingerprint(input, __filename, GENERATOR);
  const last = join(output, mark);
  if (existsSync(last) && readFileSync(last, 'utf8') === source) return;

  // Written to another folder first, so that a broken document doesn't destroy the last client.
  const fresh = join('dist/api', `${name}-${process.pid}`);
  const {createClient} = await import('@hey-api/openapi-ts');
  await createClient({
    input,
    output: fresh,
    logs: {level: 'silent', file: false},
    plugins: [
      '@hey-api/typescript',
      '@hey-api/schemas',
      '@hey-api/sdk',
      {name: '@hey-api/client-fetch', includeInEntry: true},
    ],
  }).catch((failure) => {
    // The generator's own message says nothing. The reason is in the original error.
    throw new Error(`${input}: ${failure.originalError?.error.message ?? failure.message}`);
  });
  shareRuntime(fresh);
  writeFileSync(join(fresh, mark), source);
  replace(output, fresh);
};

/** Every client comes with its own copy of the same runtime. This keeps only one of them. */
const shareRuntime = (client: string) => {
  const runtime = join(CLIENTS, 'runtime');
  mkdirSync(runtime, {recursive: true});
  for (const part of ['client', 'core']) replace(join(runtime, part), join(client, part));
  writeFileSync(join(client, 'client.ts'), "export * from '../runtime/client';\n");
};

const replace = (old: string, fresh: string) => {
  rmSync(old, {recursive: true, force: true});
  renameSync(fresh, old);
};

const fingerprint = (...files: string[]) => {
  const hash = createHash('sha256');
  for (const file of files) hash.update(readFileSync(file)).update('\0');
  return hash.digest('hex');
};

if (require.main === module) void generateClients();

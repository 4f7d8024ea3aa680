// Checks the rules of ARCHITECTURE.md: imports only go to lower layers, never in a circle, never to
// another feature's subfolders. SIDE=web checks the files for browsers, otherwise for phones.
const {readdirSync, readFileSync} = require('node:fs');
const {join} = require('node:path');

// Reads the layers from a table in that file, the highest first. A row may have several folders.
const table = readFileSync(join(__dirname, 'ARCHITECTURE.md'), 'utf8').match(/^\| `src\/.*/gm);
const layers = table.map((row) =>
  Array.from(row.split('|')[1].matchAll(/src\/(\w+)/g), ([, name]) => name),
);
// Nothing would check the imports of a folder without a layer. Files and "assets" contain no code.
for (const name of readdirSync(join(__dirname, 'src'))) {
  if (name.includes('.') || name === 'assets' || layers.flat().includes(name)) continue;
  throw new Error(`Add src/${name}/ to the table of layers in ARCHITECTURE.md`);
}
const features = layers
  .slice(
    1,
    layers.findIndex(([name]) => name === 'ui'),
  )
  .flat()
  // Its subfolders are open to all features.
  .filter((name) => name !== 'locations');
// Test helpers may import the whole app and the backend, as tests do.
const testHelpers = '/test[A-Z][^/]*$';
const side = process.env.SIDE === 'web' ? 'web' : 'native';

const importsDownwards = (name, level) => {
  const others = layers.slice(0, level + 1).flat();
  return {
    name: `${name}-imports-downwards`,
    severity: 'error',
    from: {path: `^src/${name}/`, pathNot: testHelpers},
    to: {path: `^src/(${others.filter((other) => other !== name).join('|')})/`},
  };
};

module.exports = {
  forbidden: [
    {
      name: 'no-circles',
      severity: 'error',
      from: {pathNot: '^src/api/[^/]+/'},
      to: {circular: true},
    },
    ...layers.slice(1).flatMap((names, n) => names.map((name) => importsDownwards(name, n + 1))),
    {
      name: 'the-app-stands-alone',
      comment: 'What builds, serves and checks the app may know it, not the other way round.',
      severity: 'error',
      from: {path: '^src/', pathNot: testHelpers},
      to: {path: '^(backend|bench|e2e|script)/'},
    },
    {
      name: 'subfolders-are-private',
      comment: "Only files directly in a feature's folder may be imported from other folders.",
      severity: 'error',
      from: {path: '^src/([^/]+)/'},
      to: {
        path: `^src/(${features.join('|')})/[^/]+/`,
        pathNot: '^src/$1/',
      },
    },
  ],
  options: {
    doNotFollow: {path: 'node_modules'},
    exclude: {path: '\\.test\\.tsx?$'},
    tsPreCompilationDeps: true,
    tsConfig: {fileName: 'tsconfig.json'},
    enhancedResolveOptions: {
      extensions: [`.${side}.ts`, `.${side}.tsx`, '.ts', '.tsx', '.js', '.json'],
    },
  },
};

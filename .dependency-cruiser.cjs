// The house rules of ARCHITECTURE.md: imports run down the floors, never in a circle, and only to a feature's top shelf.
// SIDE=web checks the browser's files, otherwise the phones'.
const floors = ['platform', 'core', 'api', 'i18n', 'services', 'ui'];
const features = [
  'accounts',
  'locations',
  'search',
  'map',
  'detail',
  'favourites',
  'bookings',
  'offline',
  'routes',
  'journeys',
];
const above = (n) => [...floors.slice(n + 1), ...features, 'app'].join('|');
// Like tests, they may use the whole app and the backend.
const testHelpers = '/test[A-Z][^/]*$';
const side = process.env.SIDE === 'web' ? 'web' : 'native';

module.exports = {
  forbidden: [
    {
      name: 'no-circles',
      severity: 'error',
      from: {pathNot: '^src/api/[^/]+/'},
      to: {circular: true},
    },
    ...floors.map((floor, n) => ({
      name: `${floor}-imports-downwards`,
      severity: 'error',
      from: {path: `^src/${floor}/`},
      to: {path: `^src/(${above(n)})/`},
    })),
    {
      name: 'features-dont-know-the-roof',
      severity: 'error',
      from: {path: `^src/(${features.join('|')})/`, pathNot: testHelpers},
      to: {path: '^src/app/'},
    },
    {
      name: 'locations-lie-below-other-features',
      comment: 'All of them show cards and prices. What the phone has of a site lies in offline.',
      severity: 'error',
      from: {path: '^src/locations/'},
      to: {path: `^src/(${features.filter((name) => !/locations|offline/.test(name)).join('|')})/`},
    },
    {
      name: 'the-app-stands-alone',
      comment: 'What builds, serves and checks the app may know it, not the other way round.',
      severity: 'error',
      from: {path: '^src/', pathNot: testHelpers},
      to: {path: '^(backend|bench|e2e|script)/'},
    },
    {
      name: 'only-the-top-shelf',
      comment: 'What lies in a subfolder of a feature is its own business.',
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

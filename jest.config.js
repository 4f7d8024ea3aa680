const preset = require('jest-expo/android/jest-preset');
const esm = [
  'immer|redux|reselect|typed-redux-saga|redux-saga|@redux-saga|react-redux|uniwind',
  'htmlparser2|dom[a-z]+|dom-serializer|entities',
  'unzipit|yaml|supercluster|kdbush|flatbush|flatqueue|pbf|@mapbox|@maplibre|@dicebear|d3-[a-z]+|internmap',
].join('|');
// Tests fetch with Node: the phones' own fetch has no phone under it.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';
// Nobody answers at this port, and nobody tries: `fetch` refuses it. `app/testApp` puts the stand-in there.
process.env.EXPO_PUBLIC_BACKEND_URL = 'http://127.0.0.1:9';
// Where clocks change, and where a day begins before that of UTC.
process.env.TZ = 'Europe/Amsterdam';

module.exports = {
  preset: 'jest-expo/android',
  testPathIgnorePatterns: ['/node_modules/', '/dist', '/e2e/'],
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: ['<rootDir>/src/platform/testSides.ts', 'react-native-gesture-handler/jestSetup.js'],
  setupFilesAfterEnv: ['<rootDir>/jest.setup.js'],
  // On a fresh machine a test's first use of a module waits until it has been transformed.
  testTimeout: 180_000,
  // Tests look up what is global slowly, and the stand-in's world takes `Math` a million times.
  sandboxInjectedGlobals: ['Math'],
  transform: {'\\.mjs$': preset.transform['\\.[jt]sx?$']},
  transformIgnorePatterns: [
    preset.transformIgnorePatterns[0].replace('(?!(', `(?!(${esm}|`),
    ...preset.transformIgnorePatterns.slice(1),
  ],
  // Files that say for which screens they are, "@3x", are found by their plain name on phones only.
  moduleNameMapper: {'\\.css$|/pins/': '<rootDir>/src/platform/emptyModule.js'},
};

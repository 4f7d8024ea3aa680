const preset = require('jest-expo/android/jest-preset');
const esm = [
  'immer|redux|reselect|typed-redux-saga|redux-saga|@redux-saga|react-redux|uniwind',
  'htmlparser2|dom[a-z]+|dom-serializer|entities',
  'unzipit|yaml|supercluster|kdbush|flatbush|flatqueue|pbf|@mapbox|@maplibre|@dicebear|d3-[a-z]+|internmap',
].join('|');
// Keeps Expo from replacing `fetch`: its own one needs native code.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';
// `fetch` blocks this port, so no test can reach a real server. `app/testApp` passes requests to
// the mock backend.
process.env.EXPO_PUBLIC_BACKEND_URL = 'http://127.0.0.1:9';
// A time zone with daylight saving time, where the date changes earlier than in UTC.
process.env.TZ = 'Europe/Amsterdam';

module.exports = {
  preset: 'jest-expo/android',
  testPathIgnorePatterns: ['/node_modules/', '/dist', '/e2e/'],
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: ['<rootDir>/src/platform/testMocks.ts', 'react-native-gesture-handler/jestSetup.js'],
  setupFilesAfterEnv: ['<rootDir>/jest.setup.js'],
  // Without Jest's cache, the first import of each module waits until Babel has transformed it.
  testTimeout: 180_000,
  // Jest is slow at looking up globals, and the backend's data needs `Math` a million times.
  sandboxInjectedGlobals: ['Math'],
  transform: {'\\.mjs$': preset.transform['\\.[jt]sx?$']},
  transformIgnorePatterns: [
    preset.transformIgnorePatterns[0].replace('(?!(', `(?!(${esm}|`),
    ...preset.transformIgnorePatterns.slice(1),
  ],
  // Unlike Metro, Jest doesn't find "pin@3x.png" by the name "pin.png".
  moduleNameMapper: {'\\.css$|/pins/': '<rootDir>/src/platform/emptyModule.js'},
};

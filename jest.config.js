const preset = require('jest-expo/android/jest-preset');
const esm =
  'immer|redux|reselect|typed-redux-saga|redux-saga|@redux-saga|react-redux|uniwind|htmlparser2|dom[a-z]+|dom-serializer|entities';
module.exports = {
  preset: 'jest-expo/android',
  testPathIgnorePatterns: ['/node_modules/', '/dist', '/e2e/'],
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: ['<rootDir>/src/platform/testSides.ts', 'react-native-gesture-handler/jestSetup.js'],
  transformIgnorePatterns: [
    preset.transformIgnorePatterns[0].replace('(?!(', `(?!(${esm}|`),
    ...preset.transformIgnorePatterns.slice(1),
  ],
  moduleNameMapper: {'\\.css$': '<rootDir>/src/platform/emptyModule.js'},
};

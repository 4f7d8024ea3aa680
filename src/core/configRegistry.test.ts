import {Environment} from './configRegistry';

const originalEnv = process.env;
afterEach(() => {
  process.env = originalEnv;
});

/** The module reads its settings only when it is loaded, so each test loads it again. */
function load(settings: Record<string, string | undefined>) {
  process.env = {...originalEnv, ...settings};
  let registry!: typeof import('./configRegistry');
  jest.isolateModules(() => {
    registry = require('./configRegistry');
  });
  return registry;
}

test.each([
  [Environment.PRODUCTION, ['isProductionBuild']],
  [Environment.ACCEPTANCE, ['isNonProductionBuild', 'isAcceptanceBuild']],
  [Environment.TEST, ['isNonProductionBuild', 'isDevelopmentBuild']],
  ['', ['isNonProductionBuild']],
])('recognises the build flavour "%s"', (flavour, expected) => {
  const registry = load({EXPO_PUBLIC_ENVIRONMENT: flavour});
  const checks = [
    'isProductionBuild',
    'isNonProductionBuild',
    'isAcceptanceBuild',
    'isDevelopmentBuild',
  ] as const;
  expect(checks.filter((check) => registry[check]())).toEqual(expected);
});

test('uses our own backend for a service unless the build settings contain its URL', () => {
  const {get, set} = load({
    EXPO_PUBLIC_BACKEND_URL: 'http://10.0.2.2:8080',
    EXPO_PUBLIC_API_URL: 'https://api.example',
  });
  expect(get('API_URL')).toBe('https://api.example');
  expect(get('API_URL_V2')).toBe('http://10.0.2.2:8080/services/api-v2');
  expect(get('FAQ_URL')).toBe('http://10.0.2.2:8080/services/website/en/content/help/faq');

  set('FAQ_URL', 'https://other.example');
  expect(get('FAQ_URL')).toBe('https://other.example');
});

test('returns undefined for a service if the build settings contain no URL at all', () => {
  const {get} = load({EXPO_PUBLIC_BACKEND_URL: undefined});
  expect([get('API_URL'), get('FAQ_URL')]).toEqual([undefined, undefined]);
});

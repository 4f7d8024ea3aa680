// What throws or draws nothing without a phone under it is replaced here, once for each kind.
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

// Settings last as long as the test file.
jest.mock('./settings/backends', () => {
  const inMemory = () => {
    const texts = new Map<string, string>();
    return {
      get: async (key: string) => texts.get(key) ?? null,
      set: async (key: string, text: string) => void texts.set(key, text),
      remove: async (key: string) => void texts.delete(key),
    };
  };
  return {plain: inMemory(), secret: inMemory()};
});
jest.mock('./connectivity', () => ({
  readConnection: jest.fn(async () => ({type: 'wifi', isConnected: true})),
  onConnectionChange: jest.fn(() => () => {}),
}));

jest.mock('./dialogs', () => ({alert: jest.fn(), choose: jest.fn(), DialogHost: () => null}));
jest.mock('./shell', () => ({
  shell: {
    hideSplash: jest.fn(),
    appIcon: {get: jest.fn(async () => 'Default'), set: jest.fn(async () => {})},
  },
  playPhoneSystem: jest.fn(),
}));
jest.mock('./store', () => ({
  appStore: {
    askReview: jest.fn(async () => {}),
    storeHasNewerVersion: jest.fn(async () => false),
  },
}));
jest.mock('./tracking', () => ({
  tracking: {
    systemTracking: jest.fn(async () => undefined),
    askSystemTracking: jest.fn(async () => undefined),
  },
}));
jest.mock('./random', () => {
  const crypto: typeof import('crypto') = jest.requireActual('crypto');
  return {
    random: {
      randomBytes: (count: number) => new Uint8Array(crypto.randomBytes(count)),
      uuid: () => crypto.randomUUID(),
    },
  };
});

jest.mock('./auth', () => {
  const {createFakeAuth}: typeof import('./auth/fakeAuth') = jest.requireActual('./auth/fakeAuth');
  const auth = createFakeAuth();
  return {loadAuth: jest.fn(async () => auth)};
});

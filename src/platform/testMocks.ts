import type {ComponentType, ReactNode, Ref} from 'react';
import type {BottomSheetProps} from '@gorhom/bottom-sheet';
import type {SortableGridProps} from 'react-native-sortables';

// Mocks for all code that throws or renders nothing under jest, because it needs a phone.
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('expo-intent-launcher', () => ({startActivityAsync: jest.fn(async () => ({}))}));

jest.mock('@react-native-community/datetimepicker', () => ({
  __esModule: true,
  default: 'DateTimePicker',
  DateTimePickerAndroid: {open: jest.fn()},
}));
// The real `useScrollOffset` looks for a native view, and warns that there is none.
jest.mock('react-native-reanimated', () => {
  const actual =
    jest.requireActual<typeof import('react-native-reanimated')>('react-native-reanimated');
  return {...actual, __esModule: true, useScrollOffset: () => actual.useSharedValue(0)};
});
// Sheets without animations: they open when they are mounted, and close at once.
jest.mock('@gorhom/bottom-sheet', () => {
  const {createElement, Fragment, useImperativeHandle}: typeof import('react') =
    jest.requireActual('react');
  const Sheet = ({ref, onClose, children, ...parts}: BottomSheetProps & {ref: Ref<object>}) => {
    const handle = {expand: () => {}, snapToIndex: () => {}, close: () => onClose?.()};
    useImperativeHandle(ref, () => handle);
    const {handleComponent: Header, footerComponent: Footer} = parts;
    return createElement(
      Fragment,
      {},
      Header && createElement(Header as ComponentType),
      children as ReactNode,
      Footer && createElement(Footer as ComponentType),
    );
  };
  return {
    ...jest.requireActual('@gorhom/bottom-sheet/mock'),
    __esModule: true,
    default: Sheet,
    BottomSheetFooter: 'View',
  };
});
// Rows can't be dragged, because nothing has a size under jest. Tests move a row with
// `fireEvent(handle, 'dragEnd', {key, indexToKey})`.
jest.mock('react-native-sortables', () => {
  const {createElement, Fragment}: typeof import('react') = jest.requireActual('react');
  const Grid = ({data, renderItem}: SortableGridProps<unknown>) =>
    data.map((item, index) =>
      createElement(Fragment, {key: index}, renderItem({item, index} as never)),
    );
  return {__esModule: true, default: {Grid, Handle: 'View'}};
});

jest.mock('./settings/backends', () =>
  jest.requireActual<typeof import('./settings/inMemory')>('./settings/inMemory'),
);
jest.mock('./connectivity', () => ({
  readConnection: jest.fn(async () => ({type: 'wifi', isConnected: true})),
  onConnectionChange: jest.fn(() => () => {}),
}));

jest.mock('./position', () => ({
  position: {
    permission: jest.fn(async () => 'denied'),
    askPermission: jest.fn(async () => 'denied'),
    current: jest.fn(async () => ({latitude: 52.1, longitude: 5.1})),
    watch: jest.fn(() => () => {}),
  },
}));
jest.mock('./backButton', () => ({useBackButton: jest.fn()}));
jest.mock('./browser', () => ({
  inAppBrowser: {
    hasInAppBrowser: jest.fn(async () => true),
    openInAppBrowser: jest.fn(async () => {}),
  },
}));
jest.mock('./webPage', () => ({WebPage: jest.fn(() => null)}));

jest.mock('./dialogs', () => ({
  alert: jest.fn(),
  showActionSheet: jest.fn(),
  DialogHost: () => null,
}));
jest.mock('./shell', () => ({
  shell: {
    hideSplash: jest.fn(),
    appIcon: {get: jest.fn(async () => 'Default'), set: jest.fn(async () => {})},
  },
  imitatePhoneSystem: jest.fn(),
}));
jest.mock('./store', () => ({
  appStore: {
    askReview: jest.fn(async () => {}),
    storeHasNewerVersion: jest.fn(async () => false),
  },
}));
jest.mock('./tracking', () => ({__esModule: true, trackingPermission: undefined}));
jest.mock('./media', () => ({
  Image: 'Image',
  Video: 'Video',
  EmbeddedPlayer: 'EmbeddedPlayer',
  preloadImages: jest.fn(),
}));
jest.mock('./map', () => jest.requireActual<typeof import('./map/fakeMap')>('./map/fakeMap'));
jest.mock('./photos', () => ({photos: {take: jest.fn(), pick: jest.fn()}}));
// Uploads a picture of one pixel in place of the photo.
jest.mock('./upload', () => ({
  putFile: jest.fn(async (url: string) => {
    const pixel = 'R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7';
    const body = Buffer.from(pixel, 'base64');
    const headers = {'Content-Type': 'image/gif'};
    return (await fetch(url, {method: 'PUT', headers, body})).status;
  }),
}));
jest.mock('./keyboard', () => {
  const {ScrollView}: typeof import('react-native') = jest.requireActual('react-native');
  return {keyboard: {Provider: 'View', ScrollView, focusNextField: jest.fn()}};
});
jest.mock('./random', () => {
  const crypto: typeof import('crypto') = jest.requireActual('crypto');
  return {
    random: {
      randomBytes: (count: number) => new Uint8Array(crypto.randomBytes(count)),
      uuid: () => crypto.randomUUID(),
    },
  };
});

// SQLite in memory, because `expo-sqlite` does nothing under jest.
jest.mock('./sql', () => jest.requireActual<typeof import('./sql/inMemory')>('./sql/inMemory'));

jest.mock('./legacyCountries', () => ({legacyCountries: undefined}));
jest.mock('./files', () =>
  jest.requireActual<typeof import('./files/inMemory')>('./files/inMemory'),
);

jest.mock('./signInProviders', () => ({
  signInProviders: {
    configureGoogle: jest.fn(),
    google: jest.fn(),
    apple: jest.fn(),
    isAppleAuthorized: jest.fn(async () => false),
    appleAuthorizationCode: jest.fn(),
  },
}));
jest.mock('./auth', () => {
  const {createFakeAuth}: typeof import('./auth/fakeAuth') = jest.requireActual('./auth/fakeAuth');
  const auth = createFakeAuth();
  return {loadAuth: jest.fn(async () => auth)};
});

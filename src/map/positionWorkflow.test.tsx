import {renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {initialize, reset} from '@/core/appActions';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {position as phone} from '@/platform/position';
import type {Coordinates, Permission} from '@/platform/position/types';
import {secureStorage} from '@/platform/settings';
import {useUserPosition} from './position';
import {
  getPermission,
  LOCATION_FILE_KEY,
  reducer,
  requestPermission,
  unWatchGeolocation,
  updateGeolocation,
  watchGeolocation,
} from './positionSlice';
import {geolocationWorkflow} from './positionWorkflow';

const utrecht: Coordinates = {latitude: 52.09, longitude: 5.12};
const annecy: Coordinates = {latitude: 45.9, longitude: 6.13};
const never = new Promise<never>(() => {});

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  await secureStorage.remove(LOCATION_FILE_KEY);
  jest.mocked(phone.current).mockResolvedValue(annecy);
});
afterEach(() => jest.useRealTimers());

const settle = () => jest.advanceTimersByTimeAsync(0);

/** Starts the app on a phone with this location permission. */
const open = async (permission: Permission) => {
  jest.mocked(phone.permission).mockResolvedValue(permission);
  const watches = new Set<(position: Coordinates) => void>();
  jest.mocked(phone.watch).mockImplementation((onFix) => {
    watches.add(onFix);
    return () => watches.delete(onFix);
  });
  const {store} = createStore({
    reducer: createRootReducer({geolocation: reducer}),
    workflow: geolocationWorkflow,
  });
  const wrapper = ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  void store.dispatch(initialize());
  await settle();
  return {
    store,
    watches,
    permission: () => getPermission(store.getState()),
    position: () => renderHook(useUserPosition, {wrapper}).result.current.position,
    stored: () => secureStorage.get(LOCATION_FILE_KEY),
  };
};

describe('the start', () => {
  it.each([
    ['denied', 'DENIED'],
    ['blocked', 'BLOCKED'],
    ['unavailable', 'UNAVAILABLE'],
  ] as const)(
    'uses the last position if the permission is %s, without a prompt',
    async (is, was) => {
      await secureStorage.set(LOCATION_FILE_KEY, utrecht);
      const app = await open(is);
      expect(app.position()).toEqual(utrecht);
      expect(app.permission()).toBe(was);
      expect(phone.askPermission).not.toHaveBeenCalled();
    },
  );

  it('replaces the last position with the current one, and stores it', async () => {
    await secureStorage.set(LOCATION_FILE_KEY, utrecht);
    const app = await open('granted');
    expect(app.position()).toEqual(annecy);
    expect(app.permission()).toBe('GRANTED');
    expect(await app.stored()).toEqual(annecy);
  });

  it('continues after a timeout without reception, and still uses a late position', async () => {
    let resolvePosition!: (position: Coordinates) => void;
    jest
      .mocked(phone.current)
      .mockReturnValue(new Promise((resolve) => (resolvePosition = resolve)));
    const app = await open('granted');
    const watching = app.store.dispatch(watchGeolocation());
    await jest.advanceTimersByTimeAsync(5000);
    expect(await watching).toMatchObject({token: 1});
    resolvePosition(annecy);
    await settle();
    expect(app.position()).toEqual(annecy);
  });

  it('continues if the position cannot be read', async () => {
    jest.mocked(phone.current).mockRejectedValue(new Error('no reception'));
    const app = await open('granted');
    expect(app.permission()).toBe('GRANTED');
    expect(app.position()).toBeUndefined();
  });
});

describe('asking for the permission', () => {
  it('reads the position after the permission is granted, but does not store it', async () => {
    const app = await open('denied');
    jest.mocked(phone.askPermission).mockResolvedValueOnce('granted');
    expect(await app.store.dispatch(requestPermission())).toMatchObject({status: 'GRANTED'});
    await settle();
    expect(app.position()).toEqual(annecy);
    expect(await app.stored()).toBeNull();
  });

  it('resolves immediately, even if the phone never finds its position', async () => {
    const app = await open('denied');
    jest.mocked(phone.current).mockReturnValue(never);
    jest.mocked(phone.askPermission).mockResolvedValue('granted');
    await app.store.dispatch(requestPermission());
    await expect(app.store.dispatch(requestPermission())).resolves.toBeTruthy();
  });

  it.each([
    ['refused', async () => 'blocked' as const, 'BLOCKED', 'could not read user location'],
    ['failed', () => Promise.reject(new Error('no service')), 'UNAVAILABLE', 'no service'],
  ])('rejects with the reason if the request is %s', async (_, ask, status, message) => {
    const app = await open('granted');
    jest.mocked(phone.askPermission).mockImplementationOnce(ask);
    await expect(app.store.dispatch(requestPermission())).rejects.toMatchObject({
      error: {message, friendlyDescription: 'error.permission.location'},
      status,
    });
    expect(app.permission()).toBe(status);
  });
});

describe('watching the position', () => {
  it('uses one watch for all screens, and stops it with the last of them', async () => {
    const {store, watches, position, stored} = await open('granted');
    expect(await store.dispatch(watchGeolocation())).toMatchObject({token: 1});
    expect(await store.dispatch(watchGeolocation())).toMatchObject({token: 2});
    expect(watches.size).toBe(1);

    watches.forEach((report) => report(utrecht));
    await settle();
    expect(position()).toEqual(utrecht);
    expect(await stored()).toEqual(utrecht);

    await store.dispatch(unWatchGeolocation(1));
    await store.dispatch(unWatchGeolocation(99));
    await store.dispatch(unWatchGeolocation());
    expect(watches.size).toBe(1);
    await store.dispatch(unWatchGeolocation(2));
    expect(watches.size).toBe(0);
    await store.dispatch(watchGeolocation());
    expect(watches.size).toBe(1);
  });

  it('rejects without the permission, and never reuses a token', async () => {
    const {store} = await open('denied');
    await expect(store.dispatch(watchGeolocation())).rejects.toMatchObject({
      error: {message: 'DENIED'},
    });
    jest.mocked(phone.askPermission).mockResolvedValueOnce('granted');
    await store.dispatch(requestPermission());
    expect(await store.dispatch(watchGeolocation())).toMatchObject({token: 2});
  });
});

it('deletes the stored position at logout, but keeps the one in the state', async () => {
  const app = await open('granted');
  app.store.dispatch(reset());
  await settle();
  expect(await app.stored()).toBeNull();
  expect(app.position()).toEqual(annecy);
});

it('treats a coordinate of 0 as a missing position', async () => {
  const app = await open('denied');
  app.store.dispatch(updateGeolocation(0, 6.13));
  await settle();
  expect(app.position()).toBeUndefined();
});

import {renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {initialize, reset} from '@/core/appActions';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {position as phone} from '@/platform/position';
import type {Fix, Permission} from '@/platform/position/types';
import {secret} from '@/platform/settings';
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

const utrecht: Fix = {latitude: 52.09, longitude: 5.12};
const annecy: Fix = {latitude: 45.9, longitude: 6.13};
const never = new Promise<never>(() => {});

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  await secret.remove(LOCATION_FILE_KEY);
  jest.mocked(phone.current).mockResolvedValue(annecy);
});
afterEach(() => jest.useRealTimers());

const settle = () => jest.advanceTimersByTimeAsync(0);

/** Starts the app on a phone with this location permission. */
const open = async (permission: Permission) => {
  jest.mocked(phone.permission).mockResolvedValue(permission);
  const watches = new Set<(fix: Fix) => void>();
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
    stored: () => secret.get(LOCATION_FILE_KEY),
  };
};

describe('the start', () => {
  it.each([
    ['denied', 'DENIED'],
    ['blocked', 'BLOCKED'],
    ['unavailable', 'UNAVAILABLE'],
  ] as const)(
    'shows the last position when the new one is %s, and asks nobody',
    async (is, was) => {
      await secret.set(LOCATION_FILE_KEY, utrecht);
      const app = await open(is);
      expect(app.position()).toEqual(utrecht);
      expect(app.permission()).toBe(was);
      expect(phone.askPermission).not.toHaveBeenCalled();
    },
  );

  it('replaces the last position by the present one, and keeps that', async () => {
    await secret.set(LOCATION_FILE_KEY, utrecht);
    const app = await open('granted');
    expect(app.position()).toEqual(annecy);
    expect(app.permission()).toBe('GRANTED');
    expect(await app.stored()).toEqual(annecy);
  });

  it('keeps nobody waiting for a phone without reception, and still takes its late answer', async () => {
    let find!: (fix: Fix) => void;
    jest.mocked(phone.current).mockReturnValue(new Promise((resolve) => (find = resolve)));
    const app = await open('granted');
    const watching = app.store.dispatch(watchGeolocation());
    await jest.advanceTimersByTimeAsync(5000);
    expect(await watching).toMatchObject({token: 1});
    find(annecy);
    await settle();
    expect(app.position()).toEqual(annecy);
  });

  it('goes on when the position cannot be read', async () => {
    jest.mocked(phone.current).mockRejectedValue(new Error('no reception'));
    const app = await open('granted');
    expect(app.permission()).toBe('GRANTED');
    expect(app.position()).toBeUndefined();
  });
});

describe('asking for the permission', () => {
  it('gives a position after the grant, which is not kept', async () => {
    const app = await open('denied');
    jest.mocked(phone.askPermission).mockResolvedValueOnce('granted');
    expect(await app.store.dispatch(requestPermission())).toMatchObject({status: 'GRANTED'});
    await settle();
    expect(app.position()).toEqual(annecy);
    expect(await app.stored()).toBeNull();
  });

  it('answers at once even if the phone never finds itself', async () => {
    const app = await open('denied');
    jest.mocked(phone.current).mockReturnValue(never);
    jest.mocked(phone.askPermission).mockResolvedValue('granted');
    await app.store.dispatch(requestPermission());
    await expect(app.store.dispatch(requestPermission())).resolves.toBeTruthy();
  });

  it.each([
    ['refused', async () => 'blocked' as const, 'BLOCKED', 'could not read user location'],
    ['failed', () => Promise.reject(new Error('no service')), 'UNAVAILABLE', 'no service'],
  ])('says why it was %s', async (_, ask, status, message) => {
    const app = await open('granted');
    jest.mocked(phone.askPermission).mockImplementationOnce(ask);
    await expect(app.store.dispatch(requestPermission())).rejects.toMatchObject({
      error: {message, friendlyDescription: 'error.permission.location'},
      status,
    });
    expect(app.permission()).toBe(status);
  });
});

describe('following the traveller', () => {
  it('lets screens share one watch, which ends with the last of them', async () => {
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

  it('refuses without the permission, and never gives a number twice', async () => {
    const {store} = await open('denied');
    await expect(store.dispatch(watchGeolocation())).rejects.toMatchObject({
      error: {message: 'DENIED'},
    });
    jest.mocked(phone.askPermission).mockResolvedValueOnce('granted');
    await store.dispatch(requestPermission());
    expect(await store.dispatch(watchGeolocation())).toMatchObject({token: 2});
  });
});

it('forgets the stored position at logout, but not the one that shows', async () => {
  const app = await open('granted');
  app.store.dispatch(reset());
  await settle();
  expect(await app.stored()).toBeNull();
  expect(app.position()).toEqual(annecy);
});

it('takes 0 for no position', async () => {
  const app = await open('denied');
  app.store.dispatch(updateGeolocation(0, 6.13));
  await settle();
  expect(app.position()).toBeUndefined();
});

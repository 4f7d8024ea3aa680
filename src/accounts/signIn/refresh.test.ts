import {AppState} from 'react-native';
import {initializeAuthDependents} from '@/core/appActions';
import * as auth from '@/core/auth';
import {NetworkMode, updateNetworkMode, updateNetworkState} from '@/core/network/networkSlice';
import {createFakeAuth} from '@/platform/auth/fakeAuth';
import {plainStorage} from '@/platform/settings';
import {anna, noNetwork, start, advanceTime} from './testSignIn';

describe('a token refresh', () => {
  const HOUR = 3_600_000;
  /** A service whose tokens expire after this time. */
  const createAuthWithTokenLifetime = (ms: number, user = anna) => {
    const service = createFakeAuth(user);
    const read = service.getIdTokenResult.getMockImplementation()!;
    service.getIdTokenResult.mockImplementation(async (isForced) => ({
      ...(await read(isForced)),
      expirationTime: new Date(Date.now() + ms).toUTCString(),
    }));
    return service;
  };

  it('happens when the token expires, unless the user has logged out', async () => {
    const {service, dispatch} = await start(createAuthWithTokenLifetime(HOUR));
    service.getIdTokenResult.mockClear();
    await advanceTime(HOUR - 2000);
    expect(service.getIdTokenResult).not.toHaveBeenCalled();
    await advanceTime(2000);
    expect(service.getIdTokenResult).toHaveBeenCalledTimes(1);

    dispatch(updateNetworkMode(NetworkMode.ONLINE));
    await advanceTime();
    service.signInAnonymously.mockRejectedValue(noNetwork);
    await dispatch(auth.logout());
    service.getIdTokenResult.mockClear();
    await advanceTime(2 * HOUR);
    expect(service.getIdTokenResult).not.toHaveBeenCalled();
  });

  it.each(['the app comes to the front', 'the phone is connected again'] as const)(
    'happens when %s, if the token has expired in standby',
    async (event) => {
      const onAppState = jest.spyOn(AppState, 'addEventListener');
      const {service, dispatch} = await start(createAuthWithTokenLifetime(HOUR));
      const [, tellState] = onAppState.mock.lastCall!;
      const happen = () => {
        if (event === 'the app comes to the front') tellState('active');
        else dispatch(updateNetworkState({type: 'wifi', isConnected: true}));
        return advanceTime();
      };
      service.getIdTokenResult.mockClear();
      await happen();
      expect(service.getIdTokenResult).not.toHaveBeenCalled();

      // Timers stand still meanwhile.
      jest.setSystemTime(Date.now() + 8 * HOUR);
      await happen();
      expect(service.getIdTokenResult).toHaveBeenCalledTimes(1);
    },
  );

  it('is not scheduled for a token that is valid for weeks', async () => {
    const {service} = await start(createAuthWithTokenLifetime(1000 * HOUR));
    service.getIdTokenResult.mockClear();
    await advanceTime(1000 * HOUR);
    expect(service.getIdTokenResult).not.toHaveBeenCalled();
  });

  it.each([
    [1, 'with an account', anna],
    [0, 'as a visitor', {...anna, isAnonymous: true}],
  ])(
    'fetches the current roles %i times after a start %s, and keeps the token until it expires',
    async (times, _, user) => {
      const {dispatch, token, service} = await start(createAuthWithTokenLifetime(HOUR, user));
      dispatch(updateNetworkState({type: 'wifi', isConnected: true}));
      const firstToken = token();
      await advanceTime(HOUR - 2000);
      expect(service.signInWithCustomToken).toHaveBeenCalledTimes(times);
      expect(token()).toBe(firstToken);
      await advanceTime(2000);
      expect(token()).toBe(await service.getIdToken());
    },
  );

  it('fetches the current roles after a change of the network mode', async () => {
    const {dispatch, token, count, service} = await start(createFakeAuth(anna));
    dispatch(updateNetworkMode(NetworkMode.OFFLINE));
    await advanceTime();
    expect(service.signInWithCustomToken.mock.calls).toEqual([['anna']]);
    expect(token()).toBe('anna, custom, token 3');
    expect(count(initializeAuthDependents)).toBe(1);
  });

  it('keeps the last token if it fails, and still initializes the dependents', async () => {
    const {dispatch, token, count, service} = await start(createFakeAuth(anna));
    service.getIdTokenResult.mockRejectedValueOnce(noNetwork);
    dispatch(updateNetworkMode(NetworkMode.OFFLINE));
    await advanceTime();
    expect(token()).toBe('anna, custom, token 1');
    expect(count(initializeAuthDependents)).toBe(1);
  });

  it('signs in anonymously if the service has ended the session', async () => {
    const {dispatch, uid, service} = await start(createFakeAuth(anna));
    service.getIdTokenResult.mockImplementationOnce(async () => {
      await service.signOut();
      throw new Error('auth/user-token-expired');
    });
    await plainStorage.set('SAVED_FILTERS_KEY', "anna's");
    void dispatch(auth.refreshToken(false));
    await advanceTime();
    expect(uid()).toMatch('visitor');
    expect(await plainStorage.get('SAVED_FILTERS_KEY')).toBeNull();
  });

  it.each([
    ['another user', anna, {...anna, uid: 'ben'}, null],
    ['an anonymous user', anna, null, null],
    ['the same user', anna, anna, 'Utrecht'],
    ['a visitor who has signed in', null, anna, 'Utrecht'],
  ])(
    'keeps the data of the last session only for the same person: %s',
    async (_, last, next, found) => {
      await start(createFakeAuth(last));
      await plainStorage.set('SAVED_ITEMS_KEY', 'Utrecht');
      await start(createFakeAuth(next));
      expect(await plainStorage.get('SAVED_ITEMS_KEY')).toBe(found);
    },
  );
});

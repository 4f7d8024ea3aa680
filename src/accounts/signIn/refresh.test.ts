import {initializeAuthDependents} from '@/core/appActions';
import * as auth from '@/core/auth';
import {NetworkMode, updateNetworkMode} from '@/core/network/networkSlice';
import {createFakeAuth} from '@/platform/auth/fakeAuth';
import {plain} from '@/platform/settings';
import {anna, noNetwork, start, pass} from './testSignIn';

describe('a renewal', () => {
  const HOUR = 3_600_000;
  /** A service whose tokens expire after this time. */
  const lasting = (ms: number) => {
    const service = createFakeAuth(anna);
    const read = service.getIdTokenResult.getMockImplementation()!;
    service.getIdTokenResult.mockImplementation(async (isForced) => ({
      ...(await read(isForced)),
      expirationTime: new Date(Date.now() + ms).toUTCString(),
    }));
    return service;
  };

  it('comes when the token expires, unless the user has left', async () => {
    const {service, dispatch} = await start(lasting(HOUR));
    service.getIdTokenResult.mockClear();
    await pass(HOUR - 2000);
    expect(service.getIdTokenResult).not.toHaveBeenCalled();
    await pass(2000);
    expect(service.getIdTokenResult).toHaveBeenCalledTimes(1);

    dispatch(updateNetworkMode(NetworkMode.ONLINE));
    await pass();
    service.signInAnonymously.mockRejectedValue(noNetwork);
    await dispatch(auth.logout());
    service.getIdTokenResult.mockClear();
    await pass(2 * HOUR);
    expect(service.getIdTokenResult).not.toHaveBeenCalled();
  });

  it('is not planned for weeks ahead', async () => {
    const {service} = await start(lasting(1000 * HOUR));
    service.getIdTokenResult.mockClear();
    await pass(1000 * HOUR);
    expect(service.getIdTokenResult).not.toHaveBeenCalled();
  });

  it('brings the roles of today after a change of the network mode', async () => {
    const {dispatch, token, count, service} = await start(createFakeAuth(anna));
    dispatch(updateNetworkMode(NetworkMode.OFFLINE));
    await pass();
    expect(service.signInWithCustomToken.mock.calls).toEqual([['anna']]);
    expect(token()).toBe('anna, custom, token 3');
    expect(count(initializeAuthDependents)).toBe(1);
  });

  it('that fails keeps the last token, and starts the dependents all the same', async () => {
    const {dispatch, token, count, service} = await start(createFakeAuth(anna));
    service.getIdTokenResult.mockRejectedValueOnce(noNetwork);
    dispatch(updateNetworkMode(NetworkMode.OFFLINE));
    await pass();
    expect(token()).toBe('anna, custom, token 1');
    expect(count(initializeAuthDependents)).toBe(1);
  });

  it('that ends the session, as after a new password elsewhere, brings a new visitor', async () => {
    const {dispatch, uid, service} = await start(createFakeAuth(anna));
    service.getIdTokenResult.mockImplementationOnce(async () => {
      await service.signOut();
      throw new Error('auth/user-token-expired');
    });
    await plain.set('SAVED_FILTERS_KEY', "anna's");
    void dispatch(auth.refreshToken(false));
    await pass();
    expect(uid()).toMatch('visitor');
    expect(await plain.get('SAVED_FILTERS_KEY')).toBeNull();
  });

  it.each([
    ['somebody else', {...anna, uid: 'ben'}, null],
    ['a new visitor', null, null],
    ['the same', anna, 'of anna'],
  ])('finds, for %s, what lay here when the app was closed', async (_, next, found) => {
    await start(createFakeAuth(anna));
    await plain.set('SAVED_ITEMS_KEY', 'of anna');
    await start(createFakeAuth(next));
    expect(await plain.get('SAVED_ITEMS_KEY')).toBe(found);
  });
});

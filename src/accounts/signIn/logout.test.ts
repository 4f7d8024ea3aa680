import {reset} from '@/core/appActions';
import * as auth from '@/core/auth';
import {updateNetworkState} from '@/core/network/networkSlice';
import {deleteAllPackages} from '@/offline/offlineSlice';
import {createFakeAuth} from '@/platform/auth/fakeAuth';
import {plainStorage, secureStorage} from '@/platform/settings';
import {anna, noNetwork, start, advanceTime} from './testSignIn';

describe('a logout', () => {
  const KEYS = [
    'LAST_PERIOD_SEARCH',
    'cached_user_profile',
    'SAVED_ITEMS_KEY',
    'SAVED_FILTERS_KEY',
    'JOURNEY_EDITS',
  ];
  const fill = () => Promise.all(KEYS.map((key) => plainStorage.set(key, "anna's")));
  const left = () => Promise.all(KEYS.map((key) => plainStorage.get(key)));

  it('deletes all other user data if one step fails', async () => {
    const {dispatch, uid, count} = await start(createFakeAuth(anna));
    await fill();
    jest.spyOn(secureStorage, 'remove').mockRejectedValueOnce(new Error('disk full'));
    await dispatch(auth.logout());
    expect(await left()).toEqual(KEYS.map(() => null));
    expect([count(reset), count(deleteAllPackages)]).toEqual([1, 1]);
    expect(uid()).toMatch('visitor');
  });

  it('works offline, and signs in anonymously when the connection returns', async () => {
    const {dispatch, uid, token, service} = await start(createFakeAuth(anna));
    await fill();
    service.signInAnonymously.mockRejectedValueOnce(noNetwork);
    await dispatch(auth.logout());
    expect([uid(), token()]).toEqual([undefined, undefined]);
    expect([...(await left()), await secureStorage.get(auth.STORED_TOKENRESULT_KEY)]).toEqual(
      Array(KEYS.length + 1).fill(null),
    );
    dispatch(updateNetworkState({type: 'cellular', isConnected: true}));
    await advanceTime();
    expect(uid()).toMatch('visitor');
    expect(token()).toMatch('visitor');
  });
});

import {ServiceError} from '@/api/unwrapResponse';
import * as auth from '@/core/auth';
import {updateNetworkState} from '@/core/network/networkSlice';
import {createFakeAuth} from '@/platform/auth/fakeAuth';
import {
  anna,
  logInAsBen,
  logInAsCarla,
  merge,
  noNetwork,
  advanceTime,
  start,
  type Step,
} from './testSignIn';

const ben = {...anna, uid: 'ben'};
/** The proof is a token of the visitor, who is no longer signed in by then. */
const mergeRequest = {
  anonymousId: 'visitor 1',
  proof: expect.stringMatching(/^visitor 1, anonymous/),
};

describe('merging an anonymous user into the account', () => {
  it.each<[string, Step]>([
    ['after a pause', () => advanceTime(3000)],
    [
      'with the next connection',
      ({dispatch}) => dispatch(updateNetworkState({type: 'wifi', isConnected: true})),
    ],
    ['after a restart', () => start(createFakeAuth(ben))],
    [
      'when the same user logs in again, but not for others',
      async ({dispatch}) => {
        await dispatch(auth.logout());
        await dispatch(logInAsCarla());
        await advanceTime(600_000);
        expect(merge).not.toHaveBeenCalledWith(mergeRequest);
        await dispatch(auth.logout());
        await dispatch(logInAsBen());
      },
    ],
  ])('is retried after a failure: %s', async (_, retry) => {
    const app = await start();
    merge.mockRejectedValueOnce(noNetwork);
    await app.dispatch(logInAsBen());
    await advanceTime();
    expect(merge.mock.calls).toEqual([[mergeRequest]]);
    merge.mockClear();
    await retry(app);
    await advanceTime();
    expect(merge).toHaveBeenCalledWith(mergeRequest);
    merge.mockClear();
    await start(createFakeAuth(ben));
    await advanceTime(600_000);
    expect(merge).not.toHaveBeenCalled();
  });

  it.each([
    [403, 1],
    [503, 3],
  ])('is requested, if the response is %s, %s times in ten seconds', async (status, times) => {
    const {dispatch} = await start();
    merge.mockRejectedValue(new ServiceError(undefined, status));
    await dispatch(logInAsBen());
    await advanceTime(10_000);
    expect(merge).toHaveBeenCalledTimes(times);
    merge.mockReset().mockResolvedValue();
  });
});

import {AxiosError, type AxiosResponse} from 'axios';
import * as auth from '@/core/auth';
import {updateNetworkState} from '@/core/network/networkSlice';
import {createFakeAuth} from '@/platform/auth/fakeAuth';
import {anna, asBen, asCarla, merge, noNetwork, pass, start, type Act} from './testSignIn';

const ben = {...anna, uid: 'ben'};
const refusedWith = (status: number) =>
  new AxiosError('refused', undefined, undefined, undefined, {status} as AxiosResponse);
/** The proof is a token of the visitor, who is no longer signed in by then. */
const claim = {anonymousId: 'visitor 1', proof: expect.stringMatching(/^visitor 1, anonymous/)};

describe('what a visitor has planned, when the backend fails to hand it to their account', () => {
  it.each<[string, Act]>([
    ['after a pause', () => pass(3000)],
    [
      'with the next connection',
      ({dispatch}) => dispatch(updateNetworkState({type: 'wifi', isConnected: true})),
    ],
    ['after a restart', () => start(createFakeAuth(ben))],
    [
      'when they log in again, and not for others',
      async ({dispatch}) => {
        await dispatch(auth.logout());
        await dispatch(asCarla());
        await pass(600_000);
        expect(merge).not.toHaveBeenCalledWith(claim);
        await dispatch(auth.logout());
        await dispatch(asBen());
      },
    ],
  ])('becomes theirs %s', async (_, goOn) => {
    const app = await start();
    merge.mockRejectedValueOnce(noNetwork);
    await app.dispatch(asBen());
    await pass();
    expect(merge.mock.calls).toEqual([[claim]]);
    merge.mockClear();
    await goOn(app);
    await pass();
    expect(merge).toHaveBeenCalledWith(claim);
    merge.mockClear();
    await start(createFakeAuth(ben));
    await pass(600_000);
    expect(merge).not.toHaveBeenCalled();
  });

  it.each([
    [403, 1],
    [503, 3],
  ])('is asked for, when the answer is %s, %s times in ten seconds', async (status, times) => {
    const {dispatch} = await start();
    merge.mockRejectedValue(refusedWith(status));
    await dispatch(asBen());
    await pass(10_000);
    expect(merge).toHaveBeenCalledTimes(times);
    merge.mockReset().mockResolvedValue();
  });
});

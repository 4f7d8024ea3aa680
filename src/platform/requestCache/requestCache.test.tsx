import {AppState} from 'react-native';
import {render, waitFor} from '@testing-library/react-native';
import useSWR from 'swr';
import {onConnectionChange} from '../connectivity';
import {RequestCache} from '.';

const ask = jest.fn(async () => 'sites');
function Screen() {
  useSWR('sites', ask, {dedupingInterval: 0, focusThrottleInterval: 0});
  return null;
}

it('fetches again when the connection or the traveller returns', async () => {
  const onAppState = jest.spyOn(AppState, 'addEventListener');
  render(<Screen />, {wrapper: RequestCache});
  await waitFor(() => expect(ask).toHaveBeenCalledTimes(1));
  const [[tellConnection]] = jest.mocked(onConnectionChange).mock.calls;
  tellConnection({type: 'none', isConnected: false});
  tellConnection({type: 'wifi', isConnected: true});
  await waitFor(() => expect(ask).toHaveBeenCalledTimes(2));
  const [[, tellState]] = onAppState.mock.calls;
  tellState('background');
  tellState('active');
  await waitFor(() => expect(ask).toHaveBeenCalledTimes(3));
});

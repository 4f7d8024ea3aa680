import {AppState, Text} from 'react-native';
import {render, screen, waitFor} from '@testing-library/react-native';
import useSWR from 'swr';
import useSWRImmutable from 'swr/immutable';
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

it('repeats a failed request once when the connection returns, even for data that rarely changes', async () => {
  jest.useFakeTimers();
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('No connection'))
    .mockResolvedValue('Anna');
  const Profile = () => <Text>{useSWRImmutable('profile', load).data ?? 'Profile'}</Text>;
  jest.mocked(onConnectionChange).mockClear();
  render(<Profile />, {wrapper: RequestCache});
  await waitFor(() => expect(onConnectionChange).toHaveBeenCalledTimes(2));
  for (const [tell] of jest.mocked(onConnectionChange).mock.calls) {
    tell({type: 'wifi', isConnected: true});
  }
  expect(await screen.findByText('Anna')).toBeVisible();
  jest.advanceTimersByTime(60_000);
  expect(load).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

it('sends a new request if a page is opened again whose first request gets no response', async () => {
  jest.useFakeTimers();
  const load = jest.fn(() => new Promise<string>(() => {}));
  function Site() {
    const {data} = useSWR(['site', 1000], load);
    return <Text>{data ?? 'Loading'}</Text>;
  }
  const openSites = (count: number) => (
    <RequestCache>
      {Array.from({length: count}, (_, index) => (
        <Site key={index} />
      ))}
    </RequestCache>
  );
  const {rerender} = render(openSites(1));
  jest.advanceTimersByTime(4000);
  rerender(openSites(3));
  expect(load).toHaveBeenCalledTimes(1);

  jest.advanceTimersByTime(4000);
  load.mockResolvedValue('Camping du Lac');
  rerender(openSites(0));
  rerender(openSites(2));
  expect(await screen.findAllByText('Camping du Lac')).toHaveLength(2);
  expect(load).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

it('still uses a slow response if the data is needed in another place meanwhile', async () => {
  jest.useFakeTimers();
  let respond!: (data: string) => void;
  const load = jest.fn(() => new Promise<string>(() => {}));
  load.mockReturnValueOnce(new Promise((resolve) => (respond = resolve)));
  function Heart() {
    return <Text>{useSWR('favourites', load).data ?? 'Loading'}</Text>;
  }
  const hearts = (count: number) => (
    <RequestCache>
      {Array.from({length: count}, (_, index) => (
        <Heart key={index} />
      ))}
    </RequestCache>
  );
  const {rerender} = render(hearts(1));
  for (const count of [2, 3]) {
    jest.advanceTimersByTime(6000);
    rerender(hearts(count));
  }
  expect(load).toHaveBeenCalledTimes(3);
  respond('All favourites');
  expect(await screen.findAllByText('All favourites')).toHaveLength(3);
  jest.useRealTimers();
});

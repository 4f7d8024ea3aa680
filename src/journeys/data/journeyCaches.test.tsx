import {useState} from 'react';
import {act, waitFor} from '@testing-library/react-native';
import {uuidOf} from '../../../backend/journeys/uuid';
import {createTestBackend} from '../../../backend/testBackend';
import {postV1Journeys} from '@/api/apiV2';
import {setUpClients} from '@/api/clients';
import {testHook} from '@/core/store/testHook';
import {toast} from '@/ui/toast';
import {useToggleJourneyFavorite} from '../edit/useToggleJourneyFavorite';
import {useToggleReaction} from '../edit/useToggleReaction';
import {useUpdateJourneyDetails} from '../edit/useUpdateJourneyDetails';
import {useDeleteJourney} from '../edit/useDeleteJourney';
import {useGetJourneyById} from './useGetJourneyById';
import {useGetJourneyByPermalink} from './useGetJourneyByPermalink';
import {useGetJourneys} from './useGetJourneys';
import {useGetJourneysByIds} from './useGetJourneysByIds';
import {useGetMeJourneys} from './useGetMeJourneys';

setUpClients();
const user = uuidOf('user');

beforeEach(() => void jest.spyOn(console, 'error').mockImplementation());
afterEach(() => jest.restoreAllMocks());

/** Renders the hooks that read one of the user's own journeys, and the hooks that change it. */
const openJourney = async () => {
  const {traffic, fetch, authHeadersOf} = createTestBackend();
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetch);
  let id = '';
  let permalink = '';
  const {signIn, show} = testHook([], {}, () => {
    const meJourneys = useGetMeJourneys();
    const list = useGetJourneys({});
    const places = {
      byId: useGetJourneyById(id).journey,
      byLink: useGetJourneyByPermalink(permalink).journey,
      hit: list.regularJourneys.find((hit) => hit.id === id),
    };
    return {
      id,
      meJourneys,
      list,
      places,
      ...useToggleJourneyFavorite(id),
      toggleReaction: useToggleReaction({journeyId: id}),
      ...useUpdateJourneyDetails(),
      ...useDeleteJourney(id),
    };
  });
  signIn(user, authHeadersOf(user).Authorization.split(' ')[1]);
  const stop = {title: 'Lake', geoLocation: {lat: 52, lon: 5}, nights: 2};
  const {data} = await postV1Journeys({
    body: {name: 'Trial', isDraft: false, isPublic: true, destinations: [stop]},
  });
  ({id = '', permalink = ''} = data!);
  return {traffic, show};
};

test('updates a changed journey in all caches', async () => {
  const {show} = await openJourney();
  const screen = show();
  const names = () => Object.values(screen.current.places).map((place) => place?.name);
  await waitFor(() => expect(names()).toEqual(['Trial', 'Trial', 'Trial']));
  await waitFor(() => expect(screen.current.meJourneys.isMyJourney(screen.current.id)).toBe(true));

  await act(() => screen.current.toggleFavorite());
  const hearts = Object.values(screen.current.places).map((place) => place?.stats?.totalFavorites);
  expect(hearts).toEqual([1, 1, 1]);
  expect(screen.current.meJourneys.isJourneyFavorited(screen.current.id)).toBe(true);

  await act(() => screen.current.toggleReaction('cool'));
  const {byId, byLink, hit} = screen.current.places;
  const reactions = [byId?.stats?.reactions, byLink?.stats?.reactions, hit?.stats];
  expect(reactions.map((counts) => [counts?.cool, counts?.totalReactions])).toEqual(
    Array(3).fill([1, 1]),
  );

  const {id: journeyId} = screen.current;
  await act(() => screen.current.updateJourneyDetails({journeyId, name: 'To the lake'}));
  expect(names()).toEqual(['To the lake', 'To the lake', 'To the lake']);

  await act(() => screen.current.deleteJourney());
  // Screens that show the journey by its permalink keep it until they are closed.
  expect(names()).toEqual([undefined, 'To the lake', undefined]);
  expect(screen.current.meJourneys.isMyJourney(journeyId)).toBe(false);
});

test('shows a saved change even if the response was lost', async () => {
  const {traffic, show} = await openJourney();
  const screen = show();
  await waitFor(() => expect(screen.current.places.hit).toBeDefined());
  const loseResponse = (operation: string) =>
    traffic.setFault(operation, {isCutOff: true, times: 1});

  const {id: journeyId} = screen.current;
  loseResponse('putV1JourneysByIdDetails');
  await act(() => screen.current.updateJourneyDetails({journeyId, name: 'To the lake'}));
  // These two are toggles: after an error message, the user's next press would undo the change.
  const showToast = jest.spyOn(toast, 'show').mockClear();
  loseResponse('postV1JourneysByIdReactions');
  await act(() => screen.current.toggleReaction('cool'));
  loseResponse('postV1JourneysByIdFavorite');
  await act(() => screen.current.toggleFavorite());
  expect(screen.current.meJourneys.isJourneyFavorited(journeyId)).toBe(true);
  expect(showToast).not.toHaveBeenCalled();
  await waitFor(() => {
    const {meJourneys, places} = screen.current;
    expect([places.byLink?.name, places.hit?.name]).toEqual(['To the lake', 'To the lake']);
    expect([meJourneys.getJourneyReaction(journeyId), places.hit?.stats.cool]).toEqual(['cool', 1]);
  });

  loseResponse('deleteV1JourneysById');
  await expect(act(() => screen.current.deleteJourney())).rejects.toThrow('Failed to delete');
  await waitFor(() => expect(screen.current.places.hit).toBeUndefined());
  expect(screen.current.meJourneys.isMyJourney(journeyId)).toBe(false);
});

test('fetches a list again if a journey has changed while the list was loading', async () => {
  const {traffic, show} = await openJourney();
  traffic.setFault('getSearch', {delayMs: 300, times: 1});
  const screen = show();
  await waitFor(() => expect(screen.current.places.byId).toBeDefined());
  await act(() => screen.current.toggleFavorite());
  await waitFor(() => expect(screen.current.places.hit?.stats.totalFavorites).toBe(1));
});

test('keeps the favourites if the requests fail', async () => {
  const {traffic, show} = await openJourney();
  const screen = show();
  await act(() => screen.current.toggleFavorite());
  const isFavorite = () => screen.current.meJourneys.isJourneyFavorited(screen.current.id);
  await waitFor(() => expect(isFavorite()).toBe(true));

  traffic.setFault('getV1MeJourneys', {status: 500});
  traffic.setFault('postV1JourneysByIdFavorite', {status: 500});
  await act(() => screen.current.meJourneys.mutate());
  expect(screen.current.meJourneys.error).toBeDefined();
  await expect(act(() => screen.current.toggleFavorite())).rejects.toThrow('Failed to toggle');
  expect(isFavorite()).toBe(true);
});

test('keeps the list while an additional journey loads, and removes a journey immediately', async () => {
  const {traffic, fetch} = createTestBackend();
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetch);
  const {show} = testHook([], {}, () => {
    const all = useGetJourneys({}).regularJourneys.map(({id}) => id);
    const [requestedIndexes, setRequestedIndexes] = useState([0, 1]);
    const ids = requestedIndexes.map((index) => all[index]).filter(Boolean);
    const {journeys, isLoading} = useGetJourneysByIds(ids, 'newest');
    return {
      setRequestedIndexes,
      isLoading,
      shown: journeys.map(({id}) => all.indexOf(id)).toSorted((a, b) => a - b),
    };
  });
  const screen = show();
  await waitFor(() => expect(screen.current.shown).toEqual([0, 1]));

  traffic.setFault('getSearch', {delayMs: 50});
  act(() => screen.current.setRequestedIndexes([0, 1, 2]));
  expect(screen.current).toMatchObject({shown: [0, 1], isLoading: false});
  await waitFor(() => expect(screen.current.shown).toEqual([0, 1, 2]));
  act(() => screen.current.setRequestedIndexes([1, 2]));
  expect(screen.current).toMatchObject({shown: [1, 2], isLoading: false});
});

import {useState} from 'react';
import {act, waitFor} from '@testing-library/react-native';
import {uuidOf} from '../../../backend/journeys/uuid';
import {createTestBackend} from '../../../backend/testBackend';
import {postV1Journeys} from '@/api/apiV2';
import {setUpClients} from '@/api/clients';
import {openScreen} from '@/core/store/testScreen';
import {toast} from '@/ui/toast';
import {useToggleJourneyFavorite} from '../edit/useToggleJourneyFavorite';
import {useToggleReaction} from '../edit/useToggleReaction';
import {useUpdateJourneyDetails} from '../edit/useUpdateJourneyDetails';
import {useDeleteJourney} from './useDeleteJourney';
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
  const {traffic, fetch, tokenOf} = createTestBackend();
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetch);
  let id = '';
  let permalink = '';
  const {signIn, show} = openScreen([], {}, () => {
    const mine = useGetMeJourneys();
    const list = useGetJourneys({});
    const places = {
      byId: useGetJourneyById(id).journey,
      byLink: useGetJourneyByPermalink(permalink).journey,
      hit: list.regularJourneys.find((hit) => hit.id === id),
    };
    return {
      id,
      mine,
      list,
      places,
      ...useToggleJourneyFavorite(id),
      toggleReaction: useToggleReaction({journeyId: id}),
      ...useUpdateJourneyDetails(),
      ...useDeleteJourney(id),
    };
  });
  signIn(user, tokenOf(user).Authorization.split(' ')[1]);
  const stop = {title: 'Lake', geoLocation: {lat: 52, lon: 5}, nights: 2};
  const {data} = await postV1Journeys({
    body: {name: 'Trial', isDraft: false, isPublic: true, destinations: [stop]},
  });
  ({id = '', permalink = ''} = data!);
  return {traffic, show};
};

test('what is done to a journey is seen wherever it shows', async () => {
  const {show} = await openJourney();
  const screen = show();
  const names = () => Object.values(screen.current.places).map((place) => place?.name);
  await waitFor(() => expect(names()).toEqual(['Trial', 'Trial', 'Trial']));
  await waitFor(() => expect(screen.current.mine.isMyJourney(screen.current.id)).toBe(true));

  await act(() => screen.current.toggleFavorite());
  const hearts = Object.values(screen.current.places).map((place) => place?.stats?.totalFavorites);
  expect(hearts).toEqual([1, 1, 1]);
  expect(screen.current.mine.isJourneyFavorited(screen.current.id)).toBe(true);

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
  expect(screen.current.mine.isMyJourney(journeyId)).toBe(false);
});

test('what the service has done is seen though its answer got lost', async () => {
  const {traffic, show} = await openJourney();
  const screen = show();
  await waitFor(() => expect(screen.current.places.hit).toBeDefined());
  const loseAnswer = (operation: string) => traffic.disturb(operation, {isCutOff: true, times: 1});

  const {id: journeyId} = screen.current;
  loseAnswer('putV1JourneysByIdDetails');
  await act(() => screen.current.updateJourneyDetails({journeyId, name: 'To the lake'}));
  // These two are toggles: after an error message, the user's next press would undo the change.
  const told = jest.spyOn(toast, 'show').mockClear();
  loseAnswer('postV1JourneysByIdReactions');
  await act(() => screen.current.toggleReaction('cool'));
  loseAnswer('postV1JourneysByIdFavorite');
  await act(() => screen.current.toggleFavorite());
  expect(screen.current.mine.isJourneyFavorited(journeyId)).toBe(true);
  expect(told).not.toHaveBeenCalled();
  await waitFor(() => {
    const {mine, places} = screen.current;
    expect([places.byLink?.name, places.hit?.name]).toEqual(['To the lake', 'To the lake']);
    expect([mine.getJourneyReaction(journeyId), places.hit?.stats.cool]).toEqual(['cool', 1]);
  });

  loseAnswer('deleteV1JourneysById');
  await expect(act(() => screen.current.deleteJourney())).rejects.toThrow('Failed to delete');
  await waitFor(() => expect(screen.current.places.hit).toBeUndefined());
  expect(screen.current.mine.isMyJourney(journeyId)).toBe(false);
});

test('a list that was asked for before a change comes all the same, and knows of it', async () => {
  const {traffic, show} = await openJourney();
  traffic.disturb('getSearch', {delayMs: 300, times: 1});
  const screen = show();
  await waitFor(() => expect(screen.current.places.byId).toBeDefined());
  await act(() => screen.current.toggleFavorite());
  await waitFor(() => expect(screen.current.places.hit?.stats.totalFavorites).toBe(1));
});

test('a service that fails takes no heart away', async () => {
  const {traffic, show} = await openJourney();
  const screen = show();
  await act(() => screen.current.toggleFavorite());
  const isKept = () => screen.current.mine.isJourneyFavorited(screen.current.id);
  await waitFor(() => expect(isKept()).toBe(true));

  traffic.disturb('getV1MeJourneys', {status: 500});
  traffic.disturb('postV1JourneysByIdFavorite', {status: 500});
  await act(() => screen.current.mine.mutate());
  expect(screen.current.mine.error).toBeDefined();
  await expect(act(() => screen.current.toggleFavorite())).rejects.toThrow('Failed to toggle');
  expect(isKept()).toBe(true);
});

test('one journey more leaves the others of a list where they are, one less goes at once', async () => {
  const {traffic, fetch} = createTestBackend();
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetch);
  const {show} = openScreen([], {}, () => {
    const all = useGetJourneys({}).regularJourneys.map(({id}) => id);
    const [asked, setAsked] = useState([0, 1]);
    const ids = asked.map((index) => all[index]).filter(Boolean);
    const {journeys, isLoading} = useGetJourneysByIds(ids, 'newest');
    return {
      setAsked,
      isLoading,
      shown: journeys.map(({id}) => all.indexOf(id)).toSorted((a, b) => a - b),
    };
  });
  const screen = show();
  await waitFor(() => expect(screen.current.shown).toEqual([0, 1]));

  traffic.disturb('getSearch', {delayMs: 50});
  act(() => screen.current.setAsked([0, 1, 2]));
  expect(screen.current).toMatchObject({shown: [0, 1], isLoading: false});
  await waitFor(() => expect(screen.current.shown).toEqual([0, 1, 2]));
  act(() => screen.current.setAsked([1, 2]));
  expect(screen.current).toMatchObject({shown: [1, 2], isLoading: false});
});

import {useState} from 'react';
import {act, waitFor} from '@testing-library/react-native';
import {uuidOf} from '../../../../backend/journeys/uuid';
import {createTestBackend} from '../../../../backend/testBackend';
import {
  getV1JourneysById,
  postV1Journeys,
  postV1JourneysByJourneyIdDestinationsByDestinationIdActivities,
} from '@/api/apiV2';
import type {JourneyResponse} from '@/api/apiV2/types.gen';
import {setUpClients} from '@/api/clients';
import {testHook} from '@/core/store/testHook';
import {findActivity} from '../../data/changes';
import {useGetJourneyById} from '../../data/useGetJourneyById';
import {useEditedJourney} from './journeyEdits';
import {useDeleteJourneyActivity} from '../useDeleteJourneyActivity';
import {useEditSession} from './useEditSession';
import {useJourneyMediaUpload} from '../photos/useJourneyMediaUpload';
import {useUpdateJourneyActivity} from '../useUpdateJourneyActivity';

setUpClients();
const author = uuidOf('author');
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

/** The same numbers for the same seed. */
const createRandom = (seed: number) => (limit: number) => {
  seed = (seed * 48271) % 2147483647;
  return seed % limit;
};
const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** A service that is slow, can't be reached, or makes a change but loses the response. */
const openService = (random: (limit: number) => number) => {
  const backend = createTestBackend();
  let isReliable = true;
  const send: typeof fetch = async (...call) => {
    const outcome = isReliable ? 9 : random(12);
    if (!isReliable) await wait(random(4));
    if (outcome === 0) throw new TypeError('the request never arrived');
    const request = new Request(...call);
    const isRefused = request.method === 'PUT' && (await request.clone().text()).includes('rude');
    const response = isRefused
      ? Response.json({errors: [{message: 'No such words'}]}, {status: 400})
      : await backend.fetch(request);
    if (!isReliable) await wait(random(4));
    if (outcome === 1) throw new TypeError('the response was lost');
    return response;
  };
  jest.spyOn(globalThis, 'fetch').mockImplementation(send);
  return {
    token: backend.authHeadersOf(author).Authorization.split(' ')[1],
    becomeUnreliable: () => (isReliable = false),
    becomeReliable: () => (isReliable = true),
  };
};

/** A journey of three stops with five activities. */
const createJourney = async () => {
  const stop = (title: string) => ({title, geoLocation: {lat: 52, lon: 5}, nights: 1});
  const {data} = await postV1Journeys({
    body: {name: 'Trial', destinations: ['Home', 'Lake', 'Sea'].map(stop)},
  });
  const journeyId = data!.id!;
  const [home, lake] = data!.destinations!.map(({id}) => id!);
  for (const [index, destinationId] of [home, home, home, lake, lake].entries()) {
    await postV1JourneysByJourneyIdDestinationsByDestinationIdActivities({
      path: {journeyId, destinationId},
      body: {title: `activity ${index}`},
    });
  }
  return journeyId;
};

const read = async (id: string) => (await getV1JourneysById({path: {id}})).data!;

/** Everything that this test may change. */
const describeAll = ({destinations = []}: JourneyResponse) =>
  destinations.map(({id, activities = []}) => [
    id,
    ...activities.map((activity) => [
      activity.id,
      activity.order,
      activity.description,
      activity.photos?.length,
    ]),
  ]);

it.each([1, 2, 3, 4])('saves all edits over an unreliable connection (seed %i)', async (seed) => {
  const random = createRandom(seed * 7919);
  const service = openService(random);
  /** The last text typed into each activity, and every other text that was rendered instead. */
  const typed: Record<string, string> = {};
  const wrongTexts: string[] = [];
  let journeyId = '';
  const {signIn, show} = testHook([], {}, () => {
    const {journey} = useGetJourneyById(journeyId);
    const shown = useEditedJourney(journey);
    const [isEditing, setEditing] = useState(true);
    useEditSession(isEditing, journeyId);
    for (const [id, text] of Object.entries(typed)) {
      const found = findActivity(shown, id);
      if (found && found.description !== text) wrongTexts.push(`${found.description} for ${text}`);
    }
    return {
      shown,
      ...useUpdateJourneyActivity({journeyId}),
      ...useDeleteJourneyActivity(),
      ...useJourneyMediaUpload(),
      setEditing,
    };
  });
  signIn(author, service.token);
  journeyId = await createJourney();
  const page = show();
  await waitFor(() => expect(page.current.shown).toBeDefined());

  const write = (activityId: string, description: string) => {
    typed[activityId] = description;
    void page.current.updateJourneyActivity({activityId, params: {description}});
  };
  const wanted: Record<string, string> = {};
  const edit = (count: number) => {
    const {shown, updateJourneyActivity, deleteJourneyActivity, uploadMedia} = page.current;
    const stops = shown!.destinations!;
    const all = stops.flatMap(({activities = []}) => activities);
    const activityId = all[random(all.length)].id!;
    const action = random(10);
    if (action < 4) {
      const text = random(8) ? `text ${count}` : 'rude';
      if (text !== 'rude') wanted[activityId] = text;
      write(activityId, text);
    } else if (action < 7) {
      const params = {destinationId: stops[random(3)].id!, order: 1 + random(3)};
      void updateJourneyActivity({activityId, params});
    } else if (action === 7 && all.length > 2) {
      void deleteJourneyActivity({journeyId, activityId});
    } else {
      void uploadMedia({
        journeyId,
        entityId: activityId,
        entityType: 'activity',
        filePath: 'file://photo.gif',
        contentType: 'image/gif',
        contentLength: 42,
      });
    }
  };
  service.becomeUnreliable();
  for (let count = 0; count < 40; count++) {
    await act(async () => {
      edit(count);
      await wait(random(6));
    });
  }
  expect(wrongTexts).toEqual([]);

  service.becomeReliable();
  const [last] = page.current.shown!.destinations!.flatMap(({activities = []}) => activities);
  wanted[last.id!] = 'the last word';
  act(() => write(last.id!, 'the last word'));
  act(() => page.current.setEditing(false));
  await waitFor(async () => {
    expect(describeAll(page.current.shown!)).toEqual(describeAll(await read(journeyId)));
    expect(findActivity(await read(journeyId), last.id!)?.description).toBe('the last word');
  });
  const texts = (await read(journeyId)).destinations!.flatMap(({activities = []}) =>
    activities.map(({id, description}) => [id, description ?? undefined]),
  );
  expect(texts).toEqual(texts.map(([id]) => [id, wanted[id!]]));
});

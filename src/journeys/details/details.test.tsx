import {Text} from 'react-native';
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {
  getV1JourneysPermalink,
  getV1MeJourneys,
  postV1Journeys,
  postV1JourneysByIdCopy,
} from '@/api/apiV2';
import {openApp} from '@/app/testApp';
import english from '@/i18n/messages/en';
import * as dialogs from '@/platform/dialogs';
import {photos} from '@/platform/photos';
import {CreateJourneyScreen} from '../create/CreateJourneyScreen';
import {transformPlaceToJourneyItem} from '../data/journeyItem';
import {CreateJourneyDetailsScreen} from './CreateJourneyDetailsScreen';
import {EditJourneyScreen} from './EditJourneyScreen';

const open = (options = {}) =>
  openApp(
    {
      journeysOverviewScreen: () => <Text>All journeys</Text>,
      createJourneyScreen: CreateJourneyScreen,
      createJourneyDetailsScreen: CreateJourneyDetailsScreen,
      journeyDetailsScreen: () => <Text>One journey</Text>,
      editJourneyScreen: EditJourneyScreen,
    },
    options,
  );
type App = Awaited<ReturnType<typeof open>>;

const save = english['general.button.save'];
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', {name}));
const choose = async (name: RegExp) => fireEvent.press(await screen.findByRole('radio', {name}));
const enterName = async (name: string) =>
  fireEvent.changeText(
    await screen.findByPlaceholderText(english['journeys.form.namePlaceholder']),
    name,
  );
const pickPhoto = async () => {
  const photo = {uri: 'file://lake.jpg', mime: 'image/jpeg', size: 9, width: 1200, height: 800};
  jest.mocked(photos.pick).mockResolvedValueOnce(photo);
  jest.mocked(dialogs.showActionSheet).mockResolvedValueOnce(1);
  await press(english['journeys.form.photoPlaceholder']);
  await waitFor(() =>
    expect(screen.queryByText(english['journeys.form.photoPlaceholder'])).toBeNull(),
  );
};
/** Waits for the next alert and presses one of its buttons. */
const answerAlert = async (name: string) => {
  const showAlert = jest.mocked(dialogs.alert);
  await waitFor(() => expect(showAlert).toHaveBeenCalled());
  const [, , buttons] = showAlert.mock.lastCall!;
  showAlert.mockClear();
  act(() => void buttons?.find(({text}) => text === name)?.onPress?.());
};
const routesOf = ({navigation}: App) => navigation.getRootState()!.routes;
const namesOf = (app: App) => routesOf(app).map(({name}) => name);

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(dialogs.alert).mockClear();
});
afterEach(() => jest.restoreAllMocks());

describe('a new journey', () => {
  const [lyon, nice] = [
    transformPlaceToJourneyItem({name: 'Lyon'}, 'France', 'FR', undefined, at(45.76, 4.84)),
    transformPlaceToJourneyItem({name: 'Nice'}, 'France', 'FR', undefined, at(43.7, 7.27)),
  ];
  const params = {
    journeyItems: [lyon, nice],
    distanceKm: 471,
    durationMinutes: 290,
    routeOptions: {avoidToll: true},
  };
  const openForm = async (options = {}) => {
    const app = await open(options);
    act(() => app.navigation.navigate('createJourneyScreen'));
    act(() => app.navigation.navigate('createJourneyDetailsScreen', params));
    return app;
  };
  const expectedRoutes = ['journeysOverviewScreen', 'journeyDetailsScreen'];

  test('can be created without an account, and is created only once', async () => {
    const app = await openForm({as: 'visitor'});
    await enterName('   ');
    await press(save);
    await screen.findByText(english['forms.errors.generic.required']);
    await enterName(' Down to the sea ');
    for (const tag of ['Lakes', 'Hiking', 'Cycling']) await press(tag);
    expect(screen.getByRole('button', {name: 'Mountains'})).toBeDisabled();
    await press('Hiking');
    await choose(/^Private/);
    const answerCreation = app.holdBack('postV1Journeys');
    await press(save);
    await press(save);
    await waitFor(() => expect(screen.getByRole('button', {name: save})).toBeDisabled());
    answerCreation();
    await waitFor(() => expect(namesOf(app)).toEqual(expectedRoutes));
    expect(routesOf(app)[1].params).toMatchObject({
      editMode: true,
      permalink: expect.stringContaining('down-to-the-sea'),
    });
    expect(app.requests('postV1Journeys').map(({body}) => body)).toEqual([
      expect.objectContaining({
        name: 'Down to the sea',
        isPublic: false,
        tags: [expect.any(String), expect.any(String)],
        routeInfo: {distanceKm: 471, durationMinutes: 290},
        destinations: [
          expect.objectContaining({title: 'Lyon'}),
          expect.objectContaining({title: 'Nice'}),
        ],
      }),
    ]);
  });

  test('can be left while the service doesn’t respond, and is still created only once', async () => {
    const app = await openForm();
    const answerCreation = app.holdBack('postV1Journeys');
    await enterName('Rhône');
    await press(save);
    await waitFor(() => expect(app.requests('postV1Journeys')).toHaveLength(1));
    act(() => app.navigation.goBack());
    expect(namesOf(app).at(-1)).toBe('createJourneyScreen');

    // The service creates the journey, although the app has stopped waiting for it.
    const {data: before} = await getV1MeJourneys();
    answerCreation();
    await waitFor(async () => expect((await getV1MeJourneys()).data).not.toEqual(before));
    act(() => app.navigation.navigate('createJourneyDetailsScreen', params));
    await enterName('Saône');
    await press(save);
    await waitFor(() => expect(namesOf(app)).toEqual(expectedRoutes));
    expect(app.requests('postV1Journeys')).toHaveLength(1);
    expect(screen.queryByText(english['journeys.failed.create'])).toBeNull();
  });

  test('keeps the entered values if saving fails, and opens even if the cover can’t be uploaded', async () => {
    const app = await openForm();
    const reason = 'You have too many journeys';
    app.setFault('postV1Journeys', {status: 500, body: {message: reason}, times: 1});
    app.setFault('postV1JourneysByIdMediaRequestUpload', {status: 500, times: 1});
    app.setFault('uploads', {status: 403});
    await enterName('Nice');
    await pickPhoto();
    await press(save);
    await screen.findByText(english['journeys.failed.create']);
    expect(screen.getByText(reason)).toBeVisible();
    expect(screen.getByDisplayValue('Nice')).toBeVisible();

    await waitFor(() => expect(screen.getByRole('button', {name: save})).toBeEnabled());
    await press(save);
    await answerAlert(english['general.button.retry']);
    await answerAlert(english['general.button.skip']);
    await waitFor(() => expect(namesOf(app)).toEqual(expectedRoutes));
    expect(app.requests('postV1Journeys')).toHaveLength(2);
    expect(app.requests('postV1JourneysByIdMediaRequestUpload')).toHaveLength(2);
    // The photo isn't reported as uploaded, because its storage has refused it.
    expect(app.requests('postV1JourneysByIdMediaByMediaIdUploadSuccess')).toHaveLength(0);
    expect(app.requests('postV1JourneysByIdMediaByMediaIdUploadFailed')).toHaveLength(1);
    expect(app.events()).not.toContainEqual(['journeys_create_success', expect.anything()]);
  });

  test.each([
    ['is created once, with the latest details', {}, lyon, 1],
    [
      'is created once, even if the other journeys were unknown',
      {getV1MeJourneys: {status: 500, times: 1}},
      lyon,
      1,
    ],
    ['is created again if its nights have changed', {}, {...lyon, nights: 3}, 2],
    ['is created again if its stops were picked again', {}, lyon, 2, true],
  ])('%s, if a response got lost', async (_, faults, firstStop, count, picksAgain = false) => {
    const app = await openForm({faults});
    app.setFault('postV1Journeys', {isCutOff: true, times: 1});
    await enterName('Rhône');
    await press(save);
    await screen.findByText(english['journeys.failed.create']);
    await waitFor(() => expect(screen.getByRole('button', {name: save})).toBeEnabled());
    act(() => app.navigation.goBack());
    if (picksAgain) {
      act(() => app.navigation.goBack());
      act(() => app.navigation.navigate('createJourneyScreen'));
    }
    const journeyItems = [firstStop, nice];
    act(() => app.navigation.navigate('createJourneyDetailsScreen', {...params, journeyItems}));
    await enterName('Saône');
    await choose(/^Private/);
    await press(save);
    await waitFor(() => expect(namesOf(app)).toEqual(expectedRoutes));
    expect(app.requests('postV1Journeys')).toHaveLength(count);
    const {data} = await getV1JourneysPermalink({
      query: {permalink: (routesOf(app)[1].params as {permalink: string}).permalink},
    });
    const totalNights = firstStop.nights + nice.nights;
    expect(data).toMatchObject({name: 'Saône', isPublic: false, totalNights});
  });
});

describe('a saved journey', () => {
  const openForm = async (options = {}) => {
    const app = await open(options);
    const point = {title: 'Lyon', geoLocation: {lat: 45.76, lon: 4.84}, nights: 1};
    const body = {name: 'Rhône', isPublic: true, destinations: [point]};
    const {data: journey} = await postV1Journeys({body});
    const edit = async ({id: journeyId = '', permalink = ''} = journey!) => {
      const params = {journeyId, permalink: permalink ?? ''};
      act(() => app.navigation.navigate('journeyDetailsScreen', params));
      act(() => app.navigation.navigate('editJourneyScreen', {journeyId}));
      await screen.findByDisplayValue('Rhône');
    };
    return {...app, journey: journey!, edit};
  };

  test('can be renamed, and its page gets the new permalink', async () => {
    const app = await openForm();
    await app.edit();
    app.setFault('putV1JourneysByIdDetails', {status: 500, times: 1});
    await enterName('Saône');
    await press(save);
    await screen.findByText(english['journeys.failed.update']);
    await waitFor(() => expect(screen.getByRole('button', {name: save})).toBeEnabled());
    await press(save);
    await waitFor(() => expect(namesOf(app).at(-1)).toBe('journeyDetailsScreen'));
    expect(routesOf(app).at(-1)?.params).toEqual({
      journeyId: app.journey.id,
      permalink: expect.stringContaining('saone'),
      editMode: false,
    });
  });

  test('stays private if it is a copy', async () => {
    const app = await openForm();
    const {data: copy} = await postV1JourneysByIdCopy({path: {id: app.journey.id!}});
    await app.edit(copy as typeof app.journey);
    expect(screen.queryByRole('radio')).toBeNull();
    await press(save);
    await waitFor(() => expect(namesOf(app).at(-1)).toBe('journeyDetailsScreen'));
    const [{body}] = app.requests('putV1JourneysByIdDetails');
    expect(body).toMatchObject({name: 'Rhône', isPublic: false});
  });

  test('is deleted after a confirmation', async () => {
    const app = await openForm();
    await app.edit();
    await press(english['journeys.edit.deleteJourney']);
    await answerAlert(english['general.button.delete']);
    await screen.findByText(english['journey.delete.success']);
    expect(namesOf(app)).toEqual(['journeysOverviewScreen']);
  });

  test('closes its form if it can’t be loaded', async () => {
    const app = await open();
    app.setFault('getV1JourneysById', {status: 500});
    act(() => app.navigation.navigate('editJourneyScreen', {journeyId: 'gone'}));
    await screen.findByText(english['error.general']);
    expect(namesOf(app)).toEqual(['journeysOverviewScreen']);
  });
});

function at(latitude: number, longitude: number) {
  return {latitude, longitude};
}

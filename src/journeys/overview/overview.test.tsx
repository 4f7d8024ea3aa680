import {Text} from 'react-native';
import {act, fireEvent, renderHook, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {getItem} from '@/core/storage';
import {AppContextProvider, useGetLocalisedValues} from '@/core/navigation/AppContext';
import {setLocale} from '@/i18n/i18nActions';
import english from '@/i18n/messages/en';
import {initialJourneyFiltersState, useJourneyFiltersStore} from '../data/journeyFiltersStore';
import {usePrefetchJourneys} from '../usePrefetchJourneys';
import {JourneysOverviewFiltersScreen} from './JourneysOverviewFiltersScreen';
import {JourneysOverviewScreen} from './JourneysOverviewScreen';
import {useIsFirstTime} from './useIsFirstTime';

beforeEach(() => useJourneyFiltersStore.setState(initialJourneyFiltersState));

const open = (options = {}) =>
  openApp(
    {
      journeysOverviewScreen: JourneysOverviewScreen,
      journeysOverviewFiltersScreen: JourneysOverviewFiltersScreen,
      onboardingScreen: () => <Text>Who are you?</Text>,
      createJourneyScreen: () => <Text>Where to?</Text>,
    },
    options,
  );
type App = Awaited<ReturnType<typeof open>>;

const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', {name}));
/** The query of the last search in the discover tab. */
const lastSearch = ({requests}: Pick<App, 'requests'>) => {
  const searches = requests('getSearch').map(({url}) => new URL(url).searchParams);
  return Object.fromEntries(searches.findLast((query) => !query.has('journeyIds')) ?? []);
};

test('applies the filters of a link only once, even after a change of language', async () => {
  const params = {countries: 'FR,NL', tags: 'beach,unknown', sortBy: 'newest', favorites: 'TRUE'};
  const app = await open({params});
  await waitFor(() =>
    expect(lastSearch(app)).toEqual({countries: 'FR,NL', tags: 'beach', sortBy: 'newest'}),
  );
  await press('Filters · 3');
  await press('France');
  await press(english['journeys.filters.viewJourneys']);
  await waitFor(() => expect(lastSearch(app).countries).toBe('NL'));

  act(() => void app.store.dispatch(setLocale('de')));
  await screen.findByText('Filter · 2');
  await waitFor(() => expect(app.requests('getV1JourneysTags')).toHaveLength(2));
  await waitFor(() =>
    expect(lastSearch(app)).toEqual({countries: 'NL', tags: 'beach', sortBy: 'newest'}),
  );
});

test('applies the filters on “View journeys”, not when the screen is closed', async () => {
  const app = await open();
  const {viewJourneys, clearFilters, short, days, close} = {
    viewJourneys: english['journeys.filters.viewJourneys'],
    clearFilters: english['journeys.filters.clearFilters'],
    short: /^Short/,
    days: english['journeys.filters.duration.long'],
    close: english['general.button.close'],
  };
  await press('Filters');
  await press(short);
  fireEvent.press((await screen.findAllByRole('button', {name: close})).at(-1)!);
  await press('Filters');
  await press(days);
  await press(viewJourneys);
  await waitFor(() => expect(lastSearch(app)).toEqual({sortBy: 'relevance', durationMin: '22'}));

  await press('Filters · 1');
  await press(clearFilters);
  await press(viewJourneys);
  await screen.findByRole('button', {name: 'Filters'});
});

test('loads the tags of the filters again when retry is pressed', async () => {
  await open({faults: {getV1JourneysTags: {status: 500, times: 1}}});
  await press('Filters');
  await press(english['general.button.retry']);
  expect(await screen.findByRole('button', {name: 'Beach'})).toBeVisible();
});

test('starts planning without an account, and keeps a closed introduction closed', async () => {
  const {'journeys.discover.startFirstJourney': start, 'general.button.close': close} = english;
  await open({as: 'visitor'});
  await press(start);
  await screen.findByText('Where to?');
  screen.unmount();

  await open({as: 'visitor'});
  await press(close);
  await waitFor(() => expect(screen.queryByText(start)).toBeNull());
  await waitFor(async () => expect(await getItem('journeysDiscover')).toBe('journeysDiscover'));
  screen.unmount();

  const {requests} = await open({as: 'visitor'});
  await waitFor(() => expect(requests('getSearch')).not.toEqual([]));
  await screen.findAllByText(/km ·/);
  expect(screen.queryByText(start)).toBeNull();
  await press(english['journeys.discover.createNewJourney']);
  await screen.findByText('Who are you?');
});

test.each([
  ['getSearch', false],
  ['getV1MeJourneys', true],
])('offers a retry if %s fails (only favourites: %s)', async (operation, favorites) => {
  jest.spyOn(console, 'error').mockImplementation();
  useJourneyFiltersStore.setState({quickFilters: {favorites}});
  const {setFault} = await open({faults: {[operation]: {status: 500}}});
  const [retry] = await screen.findAllByRole('button', {name: english['general.button.retry']});
  expect(screen.queryByText(english['journeys.myJourneys.empty'])).toBeNull();
  const {'journeys.discover.journeysFound': found} = english;
  expect(screen.queryByText(found, {exact: false})).toBeNull();
  setFault(operation, {});
  fireEvent.press(retry);
  expect((await screen.findAllByText(/km ·/)).length).toBeGreaterThan(0);
  expect(screen.getByText(found, {exact: false})).toBeVisible();
});

test('says that no journeys match the filters', async () => {
  await open({params: {countries: 'PL', tags: 'islands,winter'}});
  expect(await screen.findByText(english['journeys.discover.noResults'])).toBeVisible();
});

test('loads the journeys even if loading them at the start of the app has failed', async () => {
  const StartScreen = () => {
    usePrefetchJourneys(true);
    return null;
  };
  const app = await openApp(
    {helpScreen: StartScreen, journeysOverviewScreen: JourneysOverviewScreen},
    {faults: {getSearch: {status: 503, times: 1}}},
  );
  await waitFor(() => expect(app.requests('getSearch')).toHaveLength(1));
  act(() => app.navigation.navigate('journeysOverviewScreen'));
  const [tips, error] = [english['journeys.discover.ourTips'], english['error.general']];
  expect(await screen.findByText(new RegExp(`${tips}|${error}`))).toHaveTextContent(tips);
});

test('loses no simultaneous changes to the shared app data', async () => {
  const hooks = renderHook(() => ({...useIsFirstTime(), ...useGetLocalisedValues()}), {
    wrapper: AppContextProvider,
  });
  await act(async () => {
    const {changeFirstTimeArrayValues, changeTextValues} = hooks.result.current;
    changeTextValues({total: 3});
    await Promise.all([
      changeFirstTimeArrayValues('journeys'),
      changeFirstTimeArrayValues('journeysDiscover'),
    ]);
  });
  const {checkIfFirstTime, textValues} = hooks.result.current;
  expect([checkIfFirstTime('journeys'), checkIfFirstTime('journeysDiscover')]).toEqual([
    true,
    true,
  ]);
  expect(textValues).toEqual({total: 3});
});

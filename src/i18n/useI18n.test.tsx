import {act, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {Provider} from 'react-redux';
import {reducer, updateConfigs} from '@/core/configs/configsSlice';
import {configsWorkflow} from '@/core/configs/configsWorkflow';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {setLocale} from './i18nActions';
import {i18nWorkflow} from './i18nWorkflow';
import {IntlProvider, useIntl} from './IntlProvider';
import {supportedLanguages, useLoadedMessages} from './supportedLanguages';
import {useI18n} from './useI18n';

const shown: string[] = [];

function SearchTitle() {
  const {formatMessage} = useIntl();
  const title = formatMessage('app.tab-nav.search');
  if (shown.at(-1) !== title) shown.push(title);
  return <Text>{title}</Text>;
}

function App() {
  const {locale, messages} = useI18n();
  return (
    <IntlProvider locale={locale} messages={messages}>
      {messages && <SearchTitle />}
    </IntlProvider>
  );
}

const startApp = () => {
  const {store} = createStore({
    reducer: createRootReducer({configs: reducer}),
    workflow: createRootWorkflow({configsWorkflow, i18nWorkflow}),
  });
  render(
    <Provider store={store}>
      <App />
    </Provider>,
  );
  return store;
};

beforeEach(() => {
  shown.length = 0;
  useLoadedMessages.setState({}, true);
});

it('shows the old texts until those of the new language are loaded', async () => {
  const store = startApp();
  expect(screen.toJSON()).toBeNull();
  await act(() => store.dispatch(setLocale('de')));
  await act(() => store.dispatch(setLocale('fr')));
  expect(shown).toEqual(['Suche', 'Rechercher']);
  expect(Object.keys(useLoadedMessages.getState())).toEqual(['de', 'fr']);
});

it('loads the texts itself if the start of the app hangs', async () => {
  jest.useFakeTimers();
  const store = startApp();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(shown).toEqual(['Search']);
  await act(() => store.dispatch(updateConfigs({locale: 'nl'})));
  expect(screen.getByText('Search')).toBeVisible();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(shown).toEqual(['Search', 'Zoeken']);
});

it('requests the texts again until a request succeeds', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  const fetch = jest.spyOn(supportedLanguages.en, 'messages');
  for (let failure = 0; failure < 3; failure++)
    fetch.mockRejectedValueOnce(new Error('No network'));
  startApp();
  await act(() => jest.advanceTimersByTimeAsync(7000));
  expect(shown).toEqual([]);
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(shown).toEqual(['Search']);
});

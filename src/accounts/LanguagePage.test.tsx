import {fireEvent, screen} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {supportedLanguages} from '@/i18n/supportedLanguages';
import {LanguagePage} from './LanguagePage';

const choose = (name: string) => fireEvent.press(screen.getByRole('radio', {name}));

test('changes the language without a profile request if the user is anonymous', async () => {
  const {requests, events} = await openApp({languageScreen: LanguagePage}, {as: 'visitor'});
  choose('Deutsch');
  expect(await screen.findByText('Wähle deine Sprache')).toBeVisible();
  expect(requests('patchV1Me')).toEqual([]);
  expect(events()).toEqual([
    ['select_other_language', {fromLanguage: 'en', toLanguage: 'de', isAnonymous: true}],
  ]);
});

describe('keeps the language and shows an error', () => {
  const failure = 'Something went wrong. Please try again later.';
  beforeEach(() => jest.spyOn(console, 'error').mockImplementation());
  afterEach(() => jest.restoreAllMocks());

  test('if the profile cannot be changed, until the traveller tries again', async () => {
    const faults = {patchV1Me: {status: 503, times: 1}};
    const {requests} = await openApp({languageScreen: LanguagePage}, {faults});
    choose('Deutsch');
    expect(await screen.findByText(failure)).toBeVisible();
    expect(requests('patchV1Me')).toMatchObject([{body: {language: 'de'}}]);
    expect(screen.getByText('Choose your language')).toBeVisible();
    choose('Deutsch');
    expect(await screen.findByText('Wähle deine Sprache')).toBeVisible();
    expect(screen.queryByText(failure)).toBeNull();
  });

  test('if the texts cannot be loaded, without changing the profile', async () => {
    jest.spyOn(supportedLanguages.de, 'messages').mockRejectedValueOnce(new Error('No network'));
    const {requests} = await openApp({languageScreen: LanguagePage});
    choose('Deutsch');
    expect(await screen.findByText(failure)).toBeVisible();
    expect(requests('patchV1Me')).toEqual([]);
    expect(screen.getByText('Choose your language')).toBeVisible();
  });
});

test('uses the last choice even if the response to the first one arrives later', async () => {
  const {holdBack} = await openApp({languageScreen: LanguagePage});
  const releaseGermanResponse = holdBack('patchV1Me');
  choose('Deutsch');
  choose('Français');
  await screen.findByText('Choisissez votre langue');
  releaseGermanResponse();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(screen.getByText('Choisissez votre langue')).toBeVisible();
});

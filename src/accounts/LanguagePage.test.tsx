import {fireEvent, screen} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {supportedLanguages} from '@/i18n/supportedLanguages';
import {LanguagePage} from './LanguagePage';

const choose = (name: string) => fireEvent.press(screen.getByRole('radio', {name}));

test('a visitor needs no profile to change the language', async () => {
  const {requests, events} = await openApp({languageScreen: LanguagePage}, {as: 'visitor'});
  choose('Deutsch');
  expect(await screen.findByText('Wähle deine Sprache')).toBeVisible();
  expect(requests('patchV1Me')).toEqual([]);
  expect(events()).toEqual([
    ['select_other_language', {fromLanguage: 'en', toLanguage: 'de', isAnonymous: true}],
  ]);
});

describe('the language stays, and the traveller hears why,', () => {
  const failure = 'Something went wrong. Please try again later.';
  beforeEach(() => jest.spyOn(console, 'error').mockImplementation());
  afterEach(() => jest.restoreAllMocks());

  test('when the profile cannot be changed', async () => {
    const faults = {patchV1Me: {status: 503}};
    const {requests} = await openApp({languageScreen: LanguagePage}, {faults});
    choose('Deutsch');
    expect(await screen.findByText(failure)).toBeVisible();
    expect(requests('patchV1Me')).toMatchObject([{body: {language: 'de'}}]);
    expect(screen.getByText('Choose your language')).toBeVisible();
  });

  test('when its texts cannot be fetched, and the profile keeps it too', async () => {
    jest.spyOn(supportedLanguages.de, 'messages').mockRejectedValueOnce(new Error('No network'));
    const {requests} = await openApp({languageScreen: LanguagePage});
    choose('Deutsch');
    expect(await screen.findByText(failure)).toBeVisible();
    expect(requests('patchV1Me')).toEqual([]);
    expect(screen.getByText('Choose your language')).toBeVisible();
  });
});

test('the last choice counts, also when the first one is answered later', async () => {
  const {holdBack} = await openApp({languageScreen: LanguagePage});
  const answerGerman = holdBack('patchV1Me');
  choose('Deutsch');
  choose('Français');
  const title = await screen.findByText('Choisissez votre langue');
  answerGerman();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(title).toBeVisible();
});

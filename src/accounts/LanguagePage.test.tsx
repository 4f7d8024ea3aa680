import {act, fireEvent, screen} from '@testing-library/react-native';
import {patchV1Me} from '@/api/apiV2';
import {updateUser} from '@/core/auth';
import {setLocale} from '@/i18n/i18nActions';
import english from '@/i18n/messages/en';
import {supportedLanguages} from '@/i18n/supportedLanguages';
import {toast} from '@/ui/toast';
import {LanguagePage} from './LanguagePage';
import {openAsAnna} from './menu/testPage';

jest.mock('@/api/apiV2', () => ({
  getV1Me: jest.fn(async () => ({data: {}})),
  patchV1Me: jest.fn(),
}));

const open = () => {
  const {sent, store} = openAsAnna(LanguagePage);
  return {
    store,
    languages: () => sent.flatMap((action) => (isSetLocale(action) ? action.locale : [])),
  };
};
const isSetLocale = (action: object): action is {locale: string} =>
  'type' in action && action.type === String(setLocale);
const choose = (name: string) =>
  act(async () => {
    fireEvent.press(screen.getByText(name));
  });

test('a visitor needs no profile to change the language', async () => {
  const {store, languages} = open();
  const visitor = {uid: 'visitor', isAnonymous: true, email: null, displayName: null};
  act(() => void store.dispatch(updateUser(visitor)));
  await choose('Deutsch');
  expect(languages()).toEqual(['de']);
  expect(patchV1Me).not.toHaveBeenCalled();
});

test('the language stays when the profile cannot be changed', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.mocked(patchV1Me).mockResolvedValueOnce({error: {errors: []}} as never);
  const {languages} = open();
  await choose('Deutsch');
  expect(patchV1Me).toHaveBeenCalledWith(expect.objectContaining({body: {language: 'de'}}));
  expect(languages()).toEqual([]);
});

test('a language whose texts cannot be fetched changes nothing, and says so', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const tell = jest.spyOn(toast, 'show').mockImplementation();
  jest.spyOn(supportedLanguages.de, 'messages').mockRejectedValueOnce(new Error('No network'));
  jest.mocked(patchV1Me).mockClear();
  const {languages} = open();
  await choose('Deutsch');
  expect(tell).toHaveBeenCalledWith({type: 'error', text1: english['error.general']});
  expect(patchV1Me).not.toHaveBeenCalled();
  expect(languages()).toEqual([]);
});

test('the last choice counts, also when the first one is answered later', async () => {
  const answers: (() => void)[] = [];
  const answer = () => new Promise((resolve) => answers.push(() => resolve({data: {}})));
  jest.mocked(patchV1Me).mockImplementation(answer as never);
  const {languages} = open();
  await choose('Deutsch');
  await choose('Français');
  await act(async () => answers[1]());
  await act(async () => answers[0]());
  expect(languages()).toEqual(['fr']);
});

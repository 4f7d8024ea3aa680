import {Text} from 'react-native';
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {updateNetworkState} from '@/core/network/networkSlice';
import english from '@/i18n/messages/en';
import * as dialogs from '@/platform/dialogs';
import {photos} from '@/platform/photos';
import {appStore} from '@/platform/store';
import {landmarks} from '../../../backend/world/landmarks';
import {world} from '../../../backend/world/world';
import {AddPhotosStackNavigator} from '../AddPhotosStackNavigator';
import {AddReviewStackNavigator} from '../AddReviewStackNavigator';

const {id: poiId, name} = world.sites.find(({sitecode}) => sitecode === landmarks.free)!;
const SitePage = () => <Text>Site {useNavigationParam('sitecode')}</Text>;

const openReview = (options = {}) =>
  openApp(
    {addReviewNavigator: AddReviewStackNavigator, poiDetailsScreen: SitePage},
    {params: {screen: 'addReviewScreen', params: {poiId}}, ...options},
  );
const openPhoto = () =>
  openApp(
    {addPhotosNavigator: AddPhotosStackNavigator, poiDetailsScreen: SitePage},
    {params: {screen: 'addPhotosScreen', params: {poiId}}},
  );

const button = (label: string) => screen.findByRole('button', {name: label});
const press = async (label: string) => {
  await waitFor(() => expect(screen.getByRole('button', {name: label})).toBeEnabled());
  fireEvent.press(await button(label));
};
const review = async (stars: number, text: string) => {
  fireEvent.press((await screen.findAllByRole('radio'))[stars - 1]);
  const field = screen.getByPlaceholderText(english['add-review.descriptionPlaceholder']);
  fireEvent.changeText(field, text);
};
const post = english['add-review.form-submit'];
const again = english['add-review.failedButtonTryAgain'];
const close = english['add-review.failedButtonClose'];
const sitePage = `Site ${landmarks.free}`;

const watchDialogs = () => jest.spyOn(dialogs, 'alert').mockImplementation();
beforeEach(() => void jest.spyOn(console, 'error').mockImplementation());
afterEach(() => jest.restoreAllMocks());

test('a review needs stars and words, is posted once, and ends on the page of the site', async () => {
  const askReview = jest.spyOn(appStore, 'askReview').mockResolvedValue();
  const {requests} = await openReview();
  await review(4, '  ');
  await waitFor(async () => expect(await button(post)).toBeDisabled());
  await review(4, ' Quiet at night ');
  await screen.findByText(name);
  await press(post);
  fireEvent.press(screen.getByText(post));

  await screen.findByText(new RegExp(`^Thank you for your review of ${name}`));
  const sent = {poiId, rating: 4, text: ' Quiet at night ', locale: 'en', useV2: false};
  expect(requests('postV1Review').map(({body}) => body)).toEqual([sent]);
  expect(screen.queryByText(post)).toBeNull();
  await press(english['add-content.success-button']);
  await screen.findByText(sitePage);
  await waitFor(() => expect(askReview).toHaveBeenCalled());
});

test('without a network the review stays in the form, to be sent again', async () => {
  const {store, requests} = await openReview();
  const connect = (isConnected: boolean) =>
    act(() => void store.dispatch(updateNetworkState({type: 'wifi', isConnected})));
  await review(5, 'Swans at breakfast');
  await screen.findByText(name);
  connect(false);
  await press(post);
  await screen.findByText(english['add-review.failedText']);

  const ask = watchDialogs();
  await press(close);
  const [title, , [yes]] = ask.mock.lastCall as Required<Parameters<typeof dialogs.alert>>;
  expect([title, yes.text]).toEqual(['Close anyway?', 'Yes, close']);
  expect(screen.queryByText(sitePage)).toBeNull();

  connect(true);
  await press(again);
  await press(post);
  await screen.findByText(english['add-review.successTitle']);
  expect(requests('postV1Review').map(({body}) => body)).toMatchObject([
    {rating: 5, text: 'Swans at breakfast'},
  ]);
});

test.each([
  ['2026-03-01', 'March 1, 2026'],
  ['31.03.2026', '31.03.2026'],
])('who has reviewed the site is told when: %s', async (message, date) => {
  const refused = {status: 409, body: {errors: [{code: 6002, message}]}};
  await openReview({faults: {postV1Review: refused}});
  await review(2, 'Once more');
  await press(post);
  await screen.findByText(new RegExp(`^You reviewed this location on ${date}\\.`));
  expect(screen.queryByText(again)).toBeNull();
  await press(close);
  await screen.findByText(sitePage);
});

test('who has left the form gets the result in a dialog', async () => {
  const {navigation} = await openReview();
  const tell = watchDialogs();
  await review(3, 'Fine');
  await screen.findByText(name);
  await press(post);
  act(() => navigation.navigate('poiDetailsScreen', {sitecode: '7'}));
  await waitFor(() =>
    expect(tell).toHaveBeenCalledWith(
      english['add-review.successTitle'],
      expect.stringContaining(name),
    ),
  );
  expect(screen.getByText('Site 7')).toBeVisible();
});

test('a photo that could not be sent is still there to be sent again', async () => {
  const photo = {uri: 'file:///a.jpg', width: 1, height: 1, mime: 'image/png', size: 70};
  jest.spyOn(photos, 'pick').mockResolvedValue({...photo, base64: PIXEL});
  const {disturb, requests} = await openPhoto();
  const add = english['add-photos.buttonAdd'];
  expect(await button(add)).toBeDisabled();
  await press(english['add-photos.buttonUpload']);
  await screen.findByText(name);
  disturb('postV1LocationByIdPhoto', {status: 500, times: 1});
  await press(add);
  await screen.findByText(english['add-photos.failedText']);
  await press(again);
  await press(add);
  await screen.findByText(new RegExp(`^Thank you for your photo of ${name}`));
  const sent = {content: PIXEL};
  expect(requests('postV1LocationByIdPhoto').map(({body}) => body)).toEqual([sent, sent]);
  await press(english['add-content.success-button']);
  await screen.findByText(sitePage);
});

const PIXEL =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

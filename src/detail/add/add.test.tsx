import {Text} from 'react-native';
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {updateNetworkState} from '@/core/network/networkSlice';
import english from '@/i18n/messages/en';
import * as dialogs from '@/platform/dialogs';
import {photos} from '@/platform/photos';
import {appStore} from '@/platform/store';
import {specialSites} from '../../../backend/world/specialSites';
import {world} from '../../../backend/world/world';
import {AddPhotosStackNavigator} from '../AddPhotosStackNavigator';
import {AddReviewStackNavigator} from '../AddReviewStackNavigator';

const {id: poiId, name} = world.sites.find(({sitecode}) => sitecode === specialSites.free)!;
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
const tryAgain = english['add-review.failedButtonTryAgain'];
const close = english['add-review.failedButtonClose'];
const sitePage = `Site ${specialSites.free}`;

const mockAlert = () => jest.spyOn(dialogs, 'alert').mockImplementation();
beforeEach(() => void jest.spyOn(console, 'error').mockImplementation());
afterEach(() => jest.restoreAllMocks());

test('requires a rating and a text, posts the review once, and returns to the page of the site', async () => {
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

test('keeps the review in the form offline, so that it can be sent again', async () => {
  const {store, requests} = await openReview();
  const connect = (isConnected: boolean) =>
    act(() => void store.dispatch(updateNetworkState({type: 'wifi', isConnected})));
  await review(5, 'Swans at breakfast');
  await screen.findByText(name);
  connect(false);
  await press(post);
  await screen.findByText(english['add-review.failedText']);

  const alertSpy = mockAlert();
  await press(close);
  const [title, , [yes]] = alertSpy.mock.lastCall as Required<Parameters<typeof dialogs.alert>>;
  expect([title, yes.text]).toEqual(['Close anyway?', 'Yes, close']);
  expect(screen.queryByText(sitePage)).toBeNull();

  connect(true);
  await press(tryAgain);
  await press(post);
  await screen.findByText(english['add-review.successTitle']);
  expect(requests('postV1Review').map(({body}) => body)).toMatchObject([
    {rating: 5, text: 'Swans at breakfast'},
  ]);
});

test.each([
  ['2026-03-01', 'March 1, 2026'],
  ['31.03.2026', '31.03.2026'],
])(
  'shows the date of the previous review if the service refuses another one: %s',
  async (message, date) => {
    const refused = {status: 409, body: {errors: [{code: 6002, message}]}};
    await openReview({faults: {postV1Review: refused}});
    await review(2, 'Once more');
    await press(post);
    await screen.findByText(new RegExp(`^You reviewed this location on ${date}\\.`));
    expect(screen.queryByText(tryAgain)).toBeNull();
    await press(close);
    await screen.findByText(sitePage);
  },
);

test('shows the result in a dialog if the form is no longer open', async () => {
  const {navigation} = await openReview();
  const alertSpy = mockAlert();
  await review(3, 'Fine');
  await screen.findByText(name);
  await press(post);
  act(() => navigation.navigate('poiDetailsScreen', {sitecode: '7'}));
  await waitFor(() =>
    expect(alertSpy).toHaveBeenCalledWith(
      english['add-review.successTitle'],
      expect.stringContaining(name),
    ),
  );
  expect(screen.getByText('Site 7')).toBeVisible();
});

test('keeps the photo after a failed upload, so that it can be sent again', async () => {
  const photo = {uri: 'file:///a.jpg', width: 1, height: 1, mime: 'image/png', size: 70};
  jest.spyOn(photos, 'pick').mockResolvedValue({...photo, base64: PIXEL});
  const {setFault, requests} = await openPhoto();
  const add = english['add-photos.buttonAdd'];
  expect(await button(add)).toBeDisabled();
  await press(english['add-photos.buttonUpload']);
  await screen.findByText(name);
  setFault('postV1LocationByIdPhoto', {status: 500, times: 1});
  await press(add);
  await screen.findByText(english['add-photos.failedText']);
  await press(tryAgain);
  const addButton = await button(add);
  act(() => {
    fireEvent.press(addButton);
    fireEvent.press(addButton);
  });
  await screen.findByText(new RegExp(`^Thank you for your photo of ${name}`));
  const sent = {content: PIXEL};
  expect(requests('postV1LocationByIdPhoto').map(({body}) => body)).toEqual([sent, sent]);
  await press(english['add-content.success-button']);
  await screen.findByText(sitePage);
});

const PIXEL =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

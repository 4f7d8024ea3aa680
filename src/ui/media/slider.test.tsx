import type {ComponentProps} from 'react';
import {Dimensions, ScrollView, Text} from 'react-native';
import {fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {NetworkMode, reducer as network, updateNetworkMode} from '@/core/network/networkSlice';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {IntlProvider} from '@/i18n/IntlProvider';
import messages from '@/i18n/messages/en';
import {SingleViewSlider} from './SingleViewSlider';

const photos = ['a', 'b', 'c'].map((name) => ({url: `https://photos.example/${name}`}));
const nothing = () => {};

const show = (
  props: ComponentProps<typeof SingleViewSlider>,
  {width = 390, mode = NetworkMode.ONLINE as NetworkMode} = {},
) => {
  Dimensions.set({window: {width, height: 844, scale: 2, fontScale: 1}});
  const {store} = createStore({reducer: createRootReducer({network})});
  store.dispatch(updateNetworkMode(mode));
  render(
    <Provider store={store}>
      <IntlProvider locale="en" messages={messages}>
        <SingleViewSlider {...props} />
      </IntlProvider>
    </Provider>,
  );
};
const buttons = () => screen.queryAllByRole('button');

it('starts with `firstPositionView`, and numbers only the photos', () => {
  const onHandlePressImage = jest.fn();
  show({photos, onHandlePressImage, firstPositionView: <Text>A map</Text>});
  expect(screen.getByText('A map')).toBeTruthy();
  expect(screen.getByLabelText('1/4')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', {name: 'Photo 1/3'}));
  expect(onHandlePressImage).toHaveBeenCalledWith(photos, 0);
});

it('calculates the visible page from the width of a page, not of the window', () => {
  show({photos: Array.from({length: 30}, () => photos[0])});
  const x = 20 * (390 - 24);
  fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {nativeEvent: {contentOffset: {x, y: 0}}});
  expect(screen.getByLabelText('21/30')).toBeTruthy();
});

it.each([
  [460, 24, '(24)'],
  [461, 24, 'Show all (24)'],
])(
  'in a window of %s points, the button for all %s photos says "%s"',
  (width, totalItemsCount, text) => {
    show({photos, totalItemsCount}, {width});
    expect(screen.getByText(text)).toBeTruthy();
  },
);

it.each([
  ['one photo', {photos: photos.slice(2)}, []],
  ['no photos yet', {photos: [], onHandleAddPhotoPressed: nothing}, ['Add a photo']],
  ['no photo on the phone', {offlinePhotos: [], onHandleAddPhotoPressed: nothing}, []],
])('%s: shows no dots, and only buttons that work', (_, props, expected) => {
  show({totalItemsCount: 0, emptyText: 'locationhero.body', ...props});
  expect(screen.queryByLabelText(/^1\//)).toBeNull();
  expect(buttons()).toHaveLength(expected.length);
  for (const name of expected) expect(screen.getByRole('button', {name})).toBeTruthy();
});

it.each([
  ['ONLINE', ['Back', 'Share', 'Favourite, 128']],
  ['OFFLINE', ['Back', 'Share']],
  ['NOT_SET', ['Back', 'Share']],
] as const)('shows the heart only online: %s', (mode, expected) => {
  show(
    {onBack: nothing, onHandleSharePressed: nothing, onHeartClick: nothing, favoritesCount: 128},
    {mode},
  );
  for (const name of expected) expect(screen.getByRole('button', {name})).toBeTruthy();
  expect(buttons()).toHaveLength(expected.length);
});

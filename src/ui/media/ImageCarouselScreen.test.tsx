import {Dimensions, Text} from 'react-native';
import {act, fireEvent, screen} from '@testing-library/react-native';
import type {Routes} from '@/core/navigation/routes';
import {openStack} from '../testStack';
import {ImageCarouselScreen} from './ImageCarouselScreen';

const photos = ['a', 'b', 'c'].map((name) => ({url: `https://photos.example/${name}`}));

const open = (params: Routes['imageCarousel']) => {
  const navigation = openStack({
    routesScreen: () => <Text>A route</Text>,
    imageCarousel: ImageCarouselScreen,
  });
  act(() => navigation.navigate('imageCarousel', params));
};

it('shows the selected photo, and goes back when it is closed', () => {
  open({images: photos, initialIndex: 1});
  expect(screen.getByText('2/3')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', {name: 'Close'}));
  expect(screen.getByText('A route')).toBeTruthy();
});

it.each([
  ['in their own size', 300, 517],
  ['in the largest size if their own is unknown', null, 1250],
])('loads photos %s, so that travellers can zoom in', (_, width, loadedWidth) => {
  Dimensions.set({window: {width: 360, height: 800, scale: 2, fontScale: 1}});
  open({images: [{url: photos[0]!.url, width}]});
  const {uri} = screen.getByLabelText('Photo 1/1').props.source;
  expect(uri).toBe(`${photos[0]!.url}?width=${loadedWidth}`);
});

it.each([
  ['there is nothing to show', []],
  ['a deep link passes a string', 'a' as never],
])('goes back when %s', (_, images) => {
  open({images});
  expect(screen.getByText('A route')).toBeTruthy();
});

import {Text} from 'react-native';
import {act, fireEvent, screen} from '@testing-library/react-native';
import type {Routes} from '@/core/navigation/routes';
import {openStack} from '../testStack';
import {ImageCarouselScreen} from './ImageCarouselScreen';

const photos = ['a', 'b', 'c'].map((name) => ({url: `https://photos.example/${name}`, width: 50}));

const open = (params: Routes['imageCarousel']) => {
  const navigation = openStack({
    routesScreen: () => <Text>A route</Text>,
    imageCarousel: ImageCarouselScreen,
  });
  act(() => navigation.navigate('imageCarousel', params));
};

it('shows the selected photo as wide as the window, and goes back when it is closed', () => {
  open({images: photos, initialIndex: 1});
  expect(screen.getByText('2/3')).toBeTruthy();
  expect(screen.getByLabelText('Photo 2/3').props.source.uri).toBe(`${photos[1]!.url}?width=1250`);
  fireEvent.press(screen.getByRole('button', {name: 'Close'}));
  expect(screen.getByText('A route')).toBeTruthy();
});

it.each([
  ['there is nothing to show', []],
  ['a deep link passes a string', 'a' as never],
])('goes back when %s', (_, images) => {
  open({images});
  expect(screen.getByText('A route')).toBeTruthy();
});

import {Dimensions} from 'react-native';
import {set} from '@/core/configRegistry';
import {getResizeImage} from './getResizeImage';

const photo = 'https://photos.example/a.jpg';

beforeAll(() => Dimensions.set({window: {width: 393, height: 852, scale: 3, fontScale: 1}}));

it.each([
  [undefined, 48],
  [50, 48],
  [155 / 3, 48],
  [156 / 3, 155],
  [293 / 3, 155],
  [294 / 3, 293],
  [393, 710],
  [1250 / 3, 710],
  [1251 / 3, 1250],
])('requests a photo that is %s points wide with %s pixels', (layoutSize, width) => {
  expect(getResizeImage(photo, layoutSize)).toBe(`${photo}?width=${width}`);
});

it.each([
  ['a URL with a query', `${photo}?v=2`, `${photo}?v=2&width=293`],
  ['a URL that contains a width', `${photo}?width=517`, `${photo}?width=517`],
  ['a URL that ends with a width', `${photo}?v=2&width=517`, `${photo}?v=2&width=517`],
  [
    'a URL with a host that cannot resize',
    'https://images.tarvio.example/images.tarvio.example.jpg',
    'https://pictures.tarvio.example/images.tarvio.example.jpg?width=293',
  ],
  ['a file of the phone', 'file:///data/a.jpg', 'file:///data/a.jpg'],
  ['a photo just picked', 'blob:https://tarvio.example/1', 'blob:https://tarvio.example/1'],
  ['an empty text', '', ''],
  ['nothing', undefined, undefined],
])('returns the right URL for %s', (_, url, expected) => {
  expect(getResizeImage(url, 120)).toBe(expected);
});

describe('with the build settings for an old image server', () => {
  beforeEach(() => {
    set('IMAGES_OLD_URL', 'https://old.example/');
    set('IMAGES_URL', 'https://new.example/$1/');
  });

  it.each([
    [
      'the server in a URL, but not in its query',
      'https://old.example/a.jpg?of=https://old.example/b.jpg',
      'https://new.example/$1/a.jpg?of=https://old.example/b.jpg&width=293',
    ],
    [
      'the server of a photo with a width',
      'https://old.example/a.jpg?width=517',
      'https://new.example/$1/a.jpg?width=517',
    ],
    ['no other server', photo, `${photo}?width=293`],
  ])('replaces %s', (_, url, expected) => {
    expect(getResizeImage(url, 120)).toBe(expected);
  });
});

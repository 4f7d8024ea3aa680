import type {ReactElement} from 'react';
import {Dimensions, ScrollView} from 'react-native';
import {fireEvent, render, screen} from '@testing-library/react-native';
import type {ReactTestInstance} from 'react-test-renderer';
import {set} from '@/core/configRegistry';
import {IntlProvider} from '@/i18n/IntlProvider';
import messages from '@/i18n/messages/en';
import {CarouselComponent} from './CarouselComponent';
import {ImageCarousel} from './ImageCarousel';

const photos = ['a', 'b', 'c', 'd', 'e'].map((id) => ({id, url: `https://photos.example/${id}`}));

beforeAll(() => Dimensions.set({window: {width: 360.5, height: 800, scale: 2, fontScale: 1}}));

const withTexts = (element: ReactElement) => (
  <IntlProvider locale="en" messages={messages}>
    {element}
  </IntlProvider>
);
const show = (element: ReactElement) => render(withTexts(element));
const scrollTo = (x: number) =>
  fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {nativeEvent: {contentOffset: {x, y: 0}}});
/** The URL that a video player of the platform was given. */
const urlOf = (player: string) => screen.UNSAFE_getByType(player as never).props.url;
const press = (label: string) => fireEvent.press(screen.getByRole('button', {name: label}));

it.each([
  ['one photo a page', {width: 300}, 640, '3/5'],
  ['a strip', {width: 120, itemSpacing: 8}, 320, '4/5'],
  [
    'after the tile with the add button',
    {width: 300, editMode: true, onAddPress: jest.fn()},
    900,
    '3/5',
  ],
  ['beyond the last photo, which counts as the first', {width: 300}, 1700, '1/5'],
])('the dots show which photo is visible: %s', (_, props, x, position) => {
  show(<ImageCarousel images={photos} height={90} {...props} />);
  scrollTo(x);
  expect(screen.getByRole('img')).toHaveAccessibleName(position);
});

it('draws the dots in the given size and colours', () => {
  const look = {dotSize: 10, dotSpacing: 4, dotColor: 'grey', activeDotColor: 'green'};
  show(<ImageCarousel images={photos.slice(0, 2)} width={300} height={90} {...look} />);
  const dot = {width: 10, height: 10, marginHorizontal: 2};
  const dots = screen.getByRole('img').children as ReactTestInstance[];
  expect(dots.map(({props}) => props.style)).toEqual([
    {...dot, backgroundColor: 'green'},
    {...dot, backgroundColor: 'grey'},
  ]);
});

it('has no dots for one photo', () => {
  show(<ImageCarousel images={photos.slice(0, 1)} width={300} height={90} />);
  expect(screen.queryByRole('img')).toBeNull();
});

it('has buttons to add, delete and open photos only if it gets callbacks for them', () => {
  const actions = {onAddPress: jest.fn(), onDeletePress: jest.fn(), onImagePress: jest.fn()};
  const size = {width: 100, height: 90};
  show(<ImageCarousel editMode images={photos} {...size} {...actions} />);
  press('Add photo');
  press('Delete: Photo 2/5');
  press('Photo 3/5');
  expect(actions.onAddPress).toHaveBeenCalledTimes(1);
  expect(actions.onDeletePress.mock.calls).toEqual([['b']]);
  expect(actions.onImagePress.mock.calls).toEqual([[2]]);

  screen.rerender(withTexts(<ImageCarousel editMode images={photos} {...size} />));
  expect(screen.queryAllByRole('button')).toEqual([]);
});

describe('full width', () => {
  it('starts at the selected photo, and follows swipes and a new selection', () => {
    show(<CarouselComponent images={photos} selectedImageIndex={3} />);
    expect(screen.getByText('4/5')).toBeTruthy();
    // Phones round to whole pixels: slightly less than two pages is still the third page.
    scrollTo(720.9);
    expect(screen.getByText('3/5')).toBeTruthy();
    screen.rerender(withTexts(<CarouselComponent images={photos} selectedImageIndex={0} />));
    expect(screen.getByText('1/5')).toBeTruthy();
  });

  it('shows no page number without photos', () => {
    show(<CarouselComponent images={[]} />);
    expect(screen.queryByText(/\//)).toBeNull();
  });

  it('shows photos, video files and YouTube videos', () => {
    const url = 'https://youtu.be/aqz-KE-bpKQ';
    show(
      <CarouselComponent
        images={[
          {url, type: 'video', videoType: 'youtube'},
          {url: 'https://videos.example/a.mp4', type: 'video', videoType: 'native'},
          {url: photos[0]!.url},
          null,
        ]}
      />,
    );
    expect(urlOf('EmbeddedPlayer')).toContain('aqz-KE-bpKQ');
    expect(urlOf('Video')).toBe('https://videos.example/a.mp4');
    expect(screen.getByLabelText('Photo 3/4').props.source.uri).toContain('width=710');
  });

  it('plays the videos of the old image server from the current one', () => {
    set('IMAGES_OLD_URL', 'https://old.example/');
    set('IMAGES_URL', 'https://new.example/');
    const video = {url: 'https://old.example/a.mp4', type: 'video', videoType: 'native'};
    show(<CarouselComponent images={[video]} />);
    expect(urlOf('Video')).toBe('https://new.example/a.mp4');
  });
});

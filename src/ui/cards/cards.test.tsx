import {fireEvent, render, screen} from '@testing-library/react-native';
import {IntlProvider} from '@/i18n/IntlProvider';
import messages from '@/i18n/messages/en';
import {Image} from '@/platform/media';
import {Text} from '../designSystem/Text';
import {Alert} from './Alert';
import {Avatar} from './Avatar';
import {DefaultAvatarLogo} from './DefaultAvatarLogo';
import {Rating} from './Rating';
import type {Severity} from './severities';
import {SmallInfoCard} from './SmallInfoCard';
import {thumbnail} from './thumbnail';

const photoUrl = 'https://pictures.example/a.jpg';

it.each([
  ['a photo in its size', photoUrl, 'ONLINE', `${photoUrl}?width=293`],
  ['the same while offline', photoUrl, 'OFFLINE', `${photoUrl}?width=293`],
  ['a file of a downloaded country', '/x/photo', 'OFFLINE', 'file:///x/photo'],
  ['the same before the mode is known', '/x/photo', 'NOT_SET', 'file:///x/photo'],
  ['a file by its full URL', 'file:///x/photo', 'ONLINE', 'file:///x/photo'],
  ['a picture of the app', 7, 'OFFLINE', 7],
  ['nothing', undefined, 'OFFLINE', undefined],
] as const)('a teaser loads %s', (_, picture, mode, loaded) => {
  expect(thumbnail(picture, mode)).toBe(loaded);
});

it('shows the text of a notice with an unknown severity', () => {
  const severity = 'urgent' as Severity;
  render(
    <>
      <SmallInfoCard severity={severity} title="The road is closed" />
      <Alert severity={severity}>
        <Text>Take the ferry</Text>
      </Alert>
    </>,
  );
  expect(screen.getByText('The road is closed')).toBeTruthy();
  expect(screen.getByText('Take the ferry')).toBeTruthy();
});

it.each([
  [4.5, 1, '4.51 review'],
  [4, 12, '412 reviews'],
  [4.5, 0, 'No reviews yet'],
])('rates %d with %d reviews as "%s"', (rating, numberOfReviews, text) => {
  render(
    <IntlProvider locale="en" messages={messages}>
      <Rating rating={rating} numberOfReviews={numberOfReviews} />
    </IntlProvider>,
  );
  expect(screen.root).toHaveTextContent(text);
});

it.each([
  ['the photo', {imageSrc: photoUrl, label: 'Marit'}, {photos: 1, letter: '', logos: 0}],
  ['the first letter', {imageSrc: '  ', label: '  marit'}, {photos: 0, letter: 'm', logos: 0}],
  [
    'a letter that consists of two UTF-16 units',
    {label: '𝒦laus'},
    {photos: 0, letter: '𝒦', logos: 0},
  ],
  ['an empty circle', {label: ' '}, {photos: 0, letter: '', logos: 0}],
  ['the logo', {}, {photos: 0, letter: '', logos: 1}],
])('an avatar shows %s', (_, props, {photos, letter, logos}) => {
  const {UNSAFE_queryAllByType: all, root} = render(<Avatar {...props} />);
  expect(all(Image)).toHaveLength(photos);
  expect(root).toHaveTextContent(letter);
  expect(all(DefaultAvatarLogo)).toHaveLength(logos);
});

it('an avatar shows a letter in place of a photo that cannot be loaded', () => {
  const {UNSAFE_getByType: find, root} = render(<Avatar label="Marit" imageSrc={photoUrl} />);
  fireEvent(find(Image), 'error');
  expect(root).toHaveTextContent('M');
});

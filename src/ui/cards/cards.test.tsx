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

const web = 'https://pictures.example/a.jpg';

it.each([
  ['a photo in its size', web, 'ONLINE', `${web}?width=293`],
  ['the same while offline', web, 'OFFLINE', `${web}?width=293`],
  ['a file of a downloaded country', '/x/photo', 'OFFLINE', 'file:///x/photo'],
  ['the same before the mode is known', '/x/photo', 'NOT_SET', 'file:///x/photo'],
  ['a file by its full address', 'file:///x/photo', 'ONLINE', 'file:///x/photo'],
  ['a picture of the app', 7, 'OFFLINE', 7],
  ['nothing', undefined, 'OFFLINE', undefined],
] as const)('a teaser loads %s', (_, picture, mode, loaded) => {
  expect(thumbnail(picture, mode)).toBe(loaded);
});

it('still says what a notice says whose severity nobody knows', () => {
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
  ['the photo', {imageSrc: web, label: 'Marit'}, {photos: 1, letter: '', logos: 0}],
  ['the first letter', {imageSrc: '  ', label: '  marit'}, {photos: 0, letter: 'm', logos: 0}],
  ['a letter of two halves', {label: '𝒦laus'}, {photos: 0, letter: '𝒦', logos: 0}],
  ['a bare circle', {label: ' '}, {photos: 0, letter: '', logos: 0}],
  ['the logo', {}, {photos: 0, letter: '', logos: 1}],
])('an avatar shows %s', (_, props, {photos, letter, logos}) => {
  const {UNSAFE_queryAllByType: all, root} = render(<Avatar {...props} />);
  expect(all(Image)).toHaveLength(photos);
  expect(root).toHaveTextContent(letter);
  expect(all(DefaultAvatarLogo)).toHaveLength(logos);
});

it('an avatar shows a letter in place of a photo that cannot be loaded', () => {
  const {UNSAFE_getByType: find, root} = render(<Avatar label="Marit" imageSrc={web} />);
  fireEvent(find(Image), 'error');
  expect(root).toHaveTextContent('M');
});

import {act, fireEvent, render, screen} from '@testing-library/react-native';
import success from '@/assets/images/illustrations/success.png';
import {onConnectionChange} from '@/platform/connectivity';
import {Image as PlatformImage} from '@/platform/media';
import {Avatar} from '../cards/Avatar';
import {Image as ClassNameImage} from '../designSystem/Image';
import {Image} from './Image';

const uri = (name: string) => `https://photos.example/${name}.jpg`;
const picture = () => screen.getByLabelText('Lake');

it.each([
  ['style sheets', Image],
  ['class names', ClassNameImage],
])('an image for %s shows the illustration until it gets another source', (_, Component) => {
  const draw = (name: string) => <Component source={uri(name)} label="Lake" />;
  render(draw('a'));
  fireEvent(picture(), 'error');
  expect(picture().props.source).toBe(success);
  screen.rerender(draw('b'));
  expect(picture().props.source.uri).toBe(uri('b'));
  screen.rerender(draw('a'));
  expect(picture().props.source.uri).toBe(uri('a'));
});

test('photos that failed are loaded again when the connection returns', () => {
  render(
    <>
      <Image source={uri('a')} />
      <ClassNameImage shouldZoom source={uri('a')} />
      <Avatar imageSrc={uri('a')} />
    </>,
  );
  const images = () => screen.UNSAFE_queryAllByType(PlatformImage);
  const photos = () =>
    images().filter(({props}) => (props.source.uri ?? props.source) === uri('a'));
  expect(photos()).toHaveLength(3);
  images().forEach((image) => fireEvent(image, 'error'));
  expect(photos()).toHaveLength(0);

  const report = (isConnected: boolean) =>
    act(() => {
      const listeners = jest.mocked(onConnectionChange).mock.calls.flat();
      listeners.forEach((listener) => listener({type: 'other', isConnected}));
    });
  report(false);
  expect(photos()).toHaveLength(0);
  report(true);
  expect(photos()).toHaveLength(3);
});

test('a photo that failed is loaded again three times, after longer and longer pauses', () => {
  jest.useFakeTimers();
  const wait = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
  render(<Image source={uri('a')} label="Lake" />);
  for (const pause of [2000, 10_000, 60_000]) {
    fireEvent(picture(), 'error');
    wait(pause - 1);
    expect(picture().props.source).toBe(success);
    wait(1);
    expect(picture().props.source.uri).toBe(uri('a'));
  }
  fireEvent(picture(), 'error');
  wait(600_000);
  expect(picture().props.source).toBe(success);
  jest.useRealTimers();
});

it.each(['', 'photo.jpg', 'HTTPS://photos.example/a.jpg', null, undefined])(
  'renders nothing for %j',
  (source) => {
    render(<Image source={source} label="Lake" />);
    expect(screen.queryByLabelText('Lake')).toBeNull();
  },
);

it.each([
  ['its own size', undefined, {width: 60, height: 40}],
  ['the size that its classes name', 'w-20 rounded-xl', {width: undefined, height: 40}],
  ['a square of classes', 'size-20', {width: undefined, height: undefined}],
])('an image for class names takes %s', (_, style, size) => {
  render(<ClassNameImage width={60} height={40} style={style} />);
  expect(screen.root.props.style[0]).toEqual(size);
});

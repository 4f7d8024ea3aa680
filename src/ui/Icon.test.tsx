import {render, screen} from '@testing-library/react-native';
import {Flag} from './Flag';
import {Icon} from './Icon';

const iconProps = () => screen.getByTestId('icon').props;

it.each([
  ['the colour', {color: 'white'}, 'white'],
  ['the fill, when both are given', {color: 'white', fill: 'red'}, 'red'],
  ['the default, if the colour is empty', {color: ''}, '#0d2426'],
  ['the stroke, if the fill is "none"', {fill: 'none', stroke: 'green'}, 'green'],
])('takes its colour from %s', (_, colours, expected) => {
  render(<Icon name="heart" {...colours} />);
  expect(screen.UNSAFE_getByProps({testID: 'icon', fill: expected})).toBeTruthy();
});

it.each([
  ['no size', {}, 24],
  ['a size of 0', {size: 0}, 24],
  ['a size and a width', {size: 20, width: 30}, 20],
])('has the right size with %s', (_, sizeProps, expected) => {
  render(<Icon name="heart" {...sizeProps} />);
  expect(iconProps()).toMatchObject({bbWidth: expected, bbHeight: expected});
});

it('renders nothing for an unknown name or country', () => {
  const unknown = {name: 'close'} as unknown as {name: 'newClose'};
  render(
    <>
      <Icon {...unknown} />
      <Flag countryCode="NL" />
      <Flag countryCode="xx" />
    </>,
  );
  expect(screen.toJSON()).toBeNull();
});

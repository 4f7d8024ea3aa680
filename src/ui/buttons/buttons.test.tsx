import {fireEvent, render, screen} from '@testing-library/react-native';
import {Button as DesignSystemButton} from '../designSystem/Button';
import {Text} from '../designSystem/Text';
import {Icon} from '../Icon';
import {Button} from './Button';
import {FilterItem} from './FilterItem';
import {TRButton} from './TRButton';

const onPress = jest.fn();
beforeEach(() => onPress.mockClear());

const save = <Text>Save</Text>;

const enabled = {
  TRButton: <TRButton variant="CTA" title="Save" onPress={onPress} />,
  'animated TRButton': <TRButton animated variant="CTA" title="Save" onPress={onPress} />,
  'design-system button': <DesignSystemButton onPress={onPress}>{save}</DesignSystemButton>,
  'styled button': <Button onPress={onPress}>{save}</Button>,
  'styled button that loads': (
    <Button isLoading onPress={onPress}>
      {save}
    </Button>
  ),
};

const disabled = {
  TRButton: <TRButton disabled variant="CTA" title="Save" onPress={onPress} />,
  'design-system button': (
    <DesignSystemButton disabled onPress={onPress}>
      {save}
    </DesignSystemButton>
  ),
  'styled button': (
    <Button isDisabled onPress={onPress}>
      {save}
    </Button>
  ),
};

it.each(Object.entries(enabled))('%s: calls onPress', (_, button) => {
  render(button);
  fireEvent.press(screen.getByText('Save'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

it.each(Object.entries(disabled))('%s: ignores presses while disabled', (_, button) => {
  render(button);
  fireEvent.press(screen.getByText('Save'));
  expect(onPress).not.toHaveBeenCalled();
});

it('gives buttons a role, a name and a state for screen readers', () => {
  render(
    <>
      <TRButton disabled variant="CTA" title="Save" />
      <TRButton variant="header" iconLeading="share" accessibilityLabel="Share" />
      <Button isDisabled isLoading testProps={{id: 'Book'}}>
        <Text>Reserve</Text>
      </Button>
      <FilterItem isActive title="Water" />
    </>,
  );
  expect(screen.getByRole('button', {name: 'Save', disabled: true})).toBeOnTheScreen();
  expect(screen.getByRole('button', {name: 'Share'})).toBeOnTheScreen();
  expect(screen.getByRole('button', {name: 'Book', disabled: true, busy: true})).toBeOnTheScreen();
  expect(screen.getByRole('button', {name: 'Water', selected: true})).toBeOnTheScreen();
});

it.each([
  ['resting', {}, '#0d2426'],
  ['chosen', {isActive: true}, '#0d2426'],
  ['dark', {isActive: true, isNotMainBtn: true}, '#FFFFFF'],
])('gives the icon of a %s chip a visible colour', (_, state, fill) => {
  render(<FilterItem {...state} title="Filters" iconName="list" />);
  expect(screen.UNSAFE_getByType(Icon).props.fill).toBe(fill);
});

it('makes a disabled button transparent, even if its style sets an opacity', () => {
  render(
    <Button isDisabled rootStyle={{opacity: 0.9}}>
      {save}
    </Button>,
  );
  expect(screen.root).toHaveStyle({opacity: 0.25});
});

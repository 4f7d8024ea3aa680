import {fireEvent, render, screen} from '@testing-library/react-native';
import {TabStrip} from './TabStrip';

test('a strip tells which tab was pressed, also the selected one', () => {
  const onPress = jest.fn();
  render(<TabStrip labels={['Day 1', 'Days 2 to 4']} selected={1} onPress={onPress} />);
  for (const tab of screen.getAllByRole('tab')) fireEvent.press(tab);
  expect(onPress.mock.calls).toEqual([[0], [1]]);
  expect(screen.getByRole('tab', {selected: true})).toHaveTextContent('Days 2 to 4');
});

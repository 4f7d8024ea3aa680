import {createMaterialTopTabNavigator} from '@react-navigation/material-top-tabs';
import {NavigationContainer} from '@react-navigation/native';
import {fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {TabStrip} from './TabStrip';
import {TopTabPage} from './TopTabPage';
import {topTabOptions} from './topTabOptions';

const Tabs = createMaterialTopTabNavigator();
const page = (text: string) => () => (
  <TopTabPage>
    <Text>{text}</Text>
  </TopTabPage>
);

test('a press shows another page', async () => {
  render(
    <NavigationContainer>
      <Tabs.Navigator screenOptions={topTabOptions}>
        <Tabs.Screen name="Tips" component={page('Ten tips')} />
        <Tabs.Screen name="Mine" component={page('None yet')} />
      </Tabs.Navigator>
    </NavigationContainer>,
  );
  expect(screen.getByText('Ten tips')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('tab', {name: 'Mine'}));
  expect(await screen.findByText('None yet')).toBeOnTheScreen();
});

test('`TabStrip` reports each press, also on the selected tab', () => {
  const onPress = jest.fn();
  render(<TabStrip labels={['Day 1', 'Days 2 to 4']} selected={1} onPress={onPress} />);
  for (const tab of screen.getAllByRole('tab')) fireEvent.press(tab);
  expect(onPress.mock.calls).toEqual([[0], [1]]);
  expect(screen.getByRole('tab', {selected: true})).toHaveTextContent('Days 2 to 4');
});

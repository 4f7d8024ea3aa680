import type {MaterialTopTabNavigationOptions} from '@react-navigation/material-top-tabs';
import {Text} from '../designSystem/Text';
import {colors} from '../theme/tokens';

/** The look of tabs that can be swiped. Wrap the content of each tab in a `TopTabPage`. */
export const topTabOptions: MaterialTopTabNavigationOptions = {
  tabBarLabel: ({focused, children}) => (
    <Text color={focused ? 'primary' : 'secondary'} weight={focused ? 'semibold' : 'normal'}>
      {children}
    </Text>
  ),
  tabBarStyle: {backgroundColor: 'white'},
  tabBarIndicatorStyle: {height: 2, backgroundColor: colors['brand-tr-green']},
};

import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {getFocusedRouteNameFromRoute} from '@react-navigation/native';
import {StyleSheet} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {isNonProductionBuild} from '@/core/configRegistry';
import type {Routes} from '@/core/navigation/routes';
import {useScreenTable} from '@/core/navigation/screenTable';
import {useIntl} from '@/i18n/IntlProvider';
import {Icon} from '@/ui/Icon';
import {fonts} from '@/ui/theme/palette';
import {scaleDownToFit} from '@/ui/theme/scale';
import {routesWithoutBar, tabs} from './tabs';

const Tab = createBottomTabNavigator<Routes>();

export function TabbarNavigator() {
  const {formatMessage} = useIntl();
  const {bottom} = useSafeAreaInsets();
  const table = useScreenTable();
  const bar = {
    height: 60 + bottom,
    backgroundColor: 'white',
    borderTopWidth: 0,
    elevation: 0,
    boxShadow: '0 -4px 16px rgba(0, 23, 26, 0.1)',
  };
  return (
    <Tab.Navigator
      screenOptions={({route, navigation}) => ({
        headerShown: false,
        tabBarActiveTintColor: '#18a95d',
        tabBarInactiveTintColor: '#767676',
        tabBarLabelPosition: 'below-icon',
        // Larger names would not fit beside each other.
        tabBarAllowFontScaling: false,
        tabBarItemStyle: styles.item,
        tabBarLabelStyle: [styles.label, navigation.isFocused() && styles.focusedLabel],
        tabBarStyle: routesWithoutBar.includes(getFocusedRouteNameFromRoute(route) ?? '')
          ? {display: 'none'}
          : bar,
      })}
    >
      {tabs.map(({name, titleId, icon, testLabel}) => (
        <Tab.Screen
          key={name}
          name={name}
          component={table[name]!}
          options={{
            title: formatMessage(titleId),
            tabBarIcon: ({color}) => <Icon name={icon} fill={color} />,
            tabBarAccessibilityLabel: isNonProductionBuild() ? testLabel : undefined,
          }}
        />
      ))}
    </Tab.Navigator>
  );
}

const styles = StyleSheet.create({
  item: {paddingTop: 2},
  label: {
    fontFamily: fonts.radioCanada,
    fontWeight: '400',
    fontSize: scaleDownToFit(12),
    // The German label "Routenplaner" is wider than the space inside its tab.
    marginHorizontal: -8,
    maxWidth: '130%',
  },
  focusedLabel: {fontWeight: '600'},
});

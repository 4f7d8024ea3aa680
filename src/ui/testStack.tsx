import type {ComponentType, ReactElement} from 'react';
import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native';
import {render} from '@testing-library/react-native';
import type {Routes} from '@/core/navigation/routes';
import {Stack} from '@/core/navigation/Stack';
import {IntlProvider} from '@/i18n/IntlProvider';
import english from '@/i18n/messages/en';

/**
 * For tests: opens the first of these screens in English, and returns the navigation that leads to
 * the others. `wrapStack` can add the providers that the screens need.
 */
export function openStack(
  screens: Partial<Record<keyof Routes, ComponentType>>,
  wrapStack = (stack: ReactElement) => stack,
) {
  const navigation = createNavigationContainerRef<Routes>();
  render(
    wrapStack(
      <IntlProvider locale="en" messages={english}>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator>
            {Object.entries(screens).map(([name, Screen]) => (
              <Stack.Screen key={name} name={name as keyof Routes}>
                {() => <Screen />}
              </Stack.Screen>
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </IntlProvider>,
    ),
  );
  return navigation;
}

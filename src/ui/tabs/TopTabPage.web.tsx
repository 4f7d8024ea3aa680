import {useEffect, type ReactNode} from 'react';
import {View} from 'react-native';
import {
  useTabAnimation,
  type MaterialTopTabNavigationProp,
} from '@react-navigation/material-top-tabs';
import {useIsFocused, useNavigation, useRoute, type ParamListBase} from '@react-navigation/native';

/** Keeps the Tab key out of the hidden tabs: it would shift them into view and leave them there. */
export function TopTabPage({children}: {children: ReactNode}) {
  const isFocused = useIsFocused();
  useFocusOnArrival();
  // Browsers know it, the types don't.
  const inert = {inert: !isFocused};
  return (
    // Of sideways swipes the browser would take the slow ones for itself, and go back a page.
    <View className="flex-1 touch-pan-y" {...inert}>
      {children}
    </View>
  );
}

/** By itself a tab gets the focus a second after a swipe has brought it. */
function useFocusOnArrival() {
  const navigation = useNavigation<MaterialTopTabNavigationProp<ParamListBase>>();
  const {key, name} = useRoute();
  const {position} = useTabAnimation();
  useEffect(() => {
    const own = navigation.getState().routes.findIndex((route) => route.key === key);
    let before = 0;
    const listener = position.addListener(({value}: {value: number}) => {
      const distance = Math.abs(value - own);
      // A tab that leaves is near, too, at first.
      const isArriving = distance < Math.min(before, 0.02);
      before = distance;
      if (isArriving && !navigation.isFocused()) navigation.navigate(name);
    });
    return () => position.removeListener(listener);
  }, [navigation, key, name, position]);
}

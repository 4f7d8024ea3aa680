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
  useFocusAfterSwipe();
  // Browsers support `inert`, but it is missing in the types.
  const inert = {inert: !isFocused};
  return (
    // Otherwise the browser takes slow horizontal swipes as its own gesture, and goes back a page.
    <View className="flex-1 touch-pan-y" {...inert}>
      {children}
    </View>
  );
}

/** Focuses a tab as soon as a swipe has brought it into view. By default, that takes a second. */
function useFocusAfterSwipe() {
  const navigation = useNavigation<MaterialTopTabNavigationProp<ParamListBase>>();
  const {key, name} = useRoute();
  const {position} = useTabAnimation();
  useEffect(() => {
    const own = navigation.getState().routes.findIndex((route) => route.key === key);
    let previousDistance = 0;
    const listener = position.addListener(({value}: {value: number}) => {
      const distance = Math.abs(value - own);
      // The distance has to shrink, because a tab that is leaving is near at first, too.
      const isArriving = distance < Math.min(previousDistance, 0.02);
      previousDistance = distance;
      if (isArriving && !navigation.isFocused()) navigation.navigate(name);
    });
    return () => position.removeListener(listener);
  }, [navigation, key, name, position]);
}

import {useState} from 'react';
import {CommonActions, useNavigation, useRoute} from '@react-navigation/native';
import type {NavigationHandle} from './nestedNavigators';
import type {Routes} from './routes';

/**
 * For screens that close themselves after a request. By then the traveller may have closed them or
 * opened another screen. Returns a function that removes this screen from the stack, and the screen
 * below it if that is `opener`. The function returns false if both were already closed.
 */
export function useCloseScreen(opener?: keyof Routes) {
  const navigation = useNavigation<NavigationHandle>();
  const {key} = useRoute();
  const [keys] = useState(() => {
    const {routes} = navigation.getState();
    const below = routes[routes.findIndex((route) => route.key === key) - 1];
    return opener && below?.name === opener ? [key, below.key] : [key];
  });
  return () => {
    const state = navigation.getState();
    const routes = state.routes.filter((route, index) => !index || !keys.includes(route.key));
    const isOpen = routes.length < state.routes.length;
    if (isOpen) {
      navigation.dispatch(CommonActions.reset({...state, routes, index: routes.length - 1}));
    }
    return isOpen;
  };
}

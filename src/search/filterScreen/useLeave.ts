import {useNavigation} from '@react-navigation/native';
import {NAVIGATORS} from '@/core/screens';

/** Closes the filter screens. Where nothing lies below them, after a link, the start page opens. */
export function useLeave() {
  const navigation = useNavigation();
  return () =>
    navigation.canGoBack() ? navigation.goBack() : navigation.navigate(NAVIGATORS.tab, undefined);
}

import {useNavigation} from '@react-navigation/native';
import {NAVIGATORS} from '@/core/screens';

/** Closes the filter screens. Where nothing lies below them, after a link, the start page opens. */
export function useCloseFilters() {
  const navigation = useNavigation();
  return () => {
    // A second press before the screen has closed would also close the next one.
    if (!navigation.isFocused()) return;
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.navigate(NAVIGATORS.tab, undefined);
  };
}

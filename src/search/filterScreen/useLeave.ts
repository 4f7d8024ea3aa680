import {useNavigation} from '@react-navigation/native';
import {NAVIGATORS} from '@/core/screens';

/** Closes the filter screens. Where nothing lies below them, after a link, the start page opens. */
export function useLeave() {
  const navigation = useNavigation();
  return () => {
    // A second press may come before the first one has taken the screen away: it would close the next.
    if (!navigation.isFocused()) return;
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.navigate(NAVIGATORS.tab, undefined);
  };
}

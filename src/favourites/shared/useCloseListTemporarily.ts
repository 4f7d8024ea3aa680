import {useNavigation} from '@react-navigation/native';
import {useAuthRedirect} from '@/core/navigation/AuthRedirectContext';
import {NAVIGATORS, SCREENS} from '@/core/screens';

/** Closes a shared list for a page opened from it. Going back from that page reopens the list. */
export function useCloseListTemporarily(slug: string, username?: string) {
  const {goBack} = useNavigation();
  const {setRedirectTo} = useAuthRedirect();
  return (returnEvent?: 'map') => {
    const params = {slug, username, ...(returnEvent && {returnEvent})};
    setRedirectTo({
      type: 'modal',
      name: NAVIGATORS.tab,
      params: {
        screen: NAVIGATORS.favourites,
        params: {screen: SCREENS.sharedFavoriteList, params},
      },
    });
    goBack();
  };
}

import {useEffect} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useAuthRedirect} from './AuthRedirectContext';
import type {NavigationHandle} from './levels';

type Listening = {
  addListener(type: 'beforeRemove', listener: (event: Prevented) => void): () => void;
};
type Prevented = {preventDefault(): void};

/** A modal that closed to open this screen shows again when the traveller leaves it. */
export function useReturnToModal() {
  const navigation = useNavigation<NavigationHandle & Listening>();
  const {redirectTo, navigateToRedirect} = useAuthRedirect();
  const isFromModal = redirectTo?.type === 'modal';

  useEffect(() => {
    if (!isFromModal) return undefined;
    // The way to the modal has to begin within the event: browsers keep their history by it,
    // and on phones a swipe has already taken the screen away.
    const letGo = navigation.addListener('beforeRemove', (event) => {
      letGo();
      event.preventDefault();
      navigateToRedirect(navigation);
    });
    return letGo;
  }, [isFromModal, navigation, navigateToRedirect]);
}

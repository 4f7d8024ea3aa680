import {useCallback, useEffect, useState} from 'react';
import {useFocusEffect, useNavigation, type NavigationAction} from '@react-navigation/native';
import {replaceSignIn, useAuthRedirect, type RedirectTarget} from './AuthRedirectContext';
import type {NavigationHandle} from './levels';

type Listening = {
  addListener(type: 'beforeRemove', listener: (event: Prevented) => void): () => void;
};
type Prevented = {preventDefault(): void; data: {action: NavigationAction}};

/** If a modal closed itself to open this screen, it opens again when the traveller leaves. */
export function useReturnToModal() {
  const navigation = useNavigation<NavigationHandle & Listening>();
  const modal = useTakeModal();

  useEffect(() => {
    if (!modal) return undefined;
    // Navigate before the event ends: later, the browser's history wouldn't match any more. On
    // phones, a swipe has already removed the screen.
    const letGo = navigation.addListener('beforeRemove', (event) => {
      if (leadsElsewhere.includes(event.data.action.type)) return;
      letGo();
      event.preventDefault();
      replaceSignIn(navigation, modal);
    });
    return letGo;
  }, [modal, navigation]);
}

/** These actions come from links. The traveller then wants the linked page, not the modal. */
const leadsElsewhere = ['NAVIGATE', 'POP_TO'];

/**
 * Moves the modal from the shared redirect target into the state of this screen. A sign-in in
 * between would overwrite the shared target.
 */
function useTakeModal() {
  const {redirectTo, setRedirectTo} = useAuthRedirect();
  const [modal, setModal] = useState<RedirectTarget>();
  useFocusEffect(
    useCallback(() => {
      if (redirectTo?.type !== 'modal') return;
      setModal(redirectTo);
      setRedirectTo(undefined);
    }, [redirectTo, setRedirectTo]),
  );
  return modal;
}

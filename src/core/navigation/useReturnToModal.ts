import {useCallback, useEffect, useState} from 'react';
import {useFocusEffect, useNavigation, type NavigationAction} from '@react-navigation/native';
import {replaceSignIn, useAuthRedirect, type RedirectTarget} from './AuthRedirectContext';
import type {NavigationHandle} from './nestedNavigators';

type BeforeRemoveEmitter = {
  addListener(type: 'beforeRemove', listener: (event: BeforeRemoveEvent) => void): () => void;
};
type BeforeRemoveEvent = {preventDefault(): void; data: {action: NavigationAction}};

/** If a modal closed itself to open this screen, it opens again when the traveller leaves. */
export function useReturnToModal() {
  const navigation = useNavigation<NavigationHandle & BeforeRemoveEmitter>();
  const modal = useModalToReopen();

  useEffect(() => {
    if (!modal) return undefined;
    // Navigate before the event ends: later, the browser's history wouldn't match any more. On
    // phones, a swipe has already removed the screen.
    const unsubscribe = navigation.addListener('beforeRemove', (event) => {
      if (linkActions.includes(event.data.action.type)) return;
      unsubscribe();
      event.preventDefault();
      replaceSignIn(navigation, modal);
    });
    return unsubscribe;
  }, [modal, navigation]);
}

/** These actions come from links. The traveller then wants the linked page, not the modal. */
const linkActions = ['NAVIGATE', 'POP_TO'];

/**
 * Moves the modal from the shared redirect target into the state of this screen. A sign-in in
 * between would overwrite the shared target.
 */
function useModalToReopen() {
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

import {useCallback, useEffect, useState} from 'react';
import {useFocusEffect, useNavigation, type NavigationAction} from '@react-navigation/native';
import {replaceSignIn, useAuthRedirect, type RedirectTarget} from './AuthRedirectContext';
import type {NavigationHandle} from './levels';

type Listening = {
  addListener(type: 'beforeRemove', listener: (event: Prevented) => void): () => void;
};
type Prevented = {preventDefault(): void; data: {action: NavigationAction}};

/** A modal that closed to open this screen shows again when the traveller leaves it. */
export function useReturnToModal() {
  const navigation = useNavigation<NavigationHandle & Listening>();
  const modal = useTakeModal();

  useEffect(() => {
    if (!modal) return undefined;
    // The way to the modal has to begin within the event: browsers keep their history by it,
    // and on phones a swipe has already taken the screen away.
    const letGo = navigation.addListener('beforeRemove', (event) => {
      if (leadsElsewhere.includes(event.data.action.type)) return;
      letGo();
      event.preventDefault();
      replaceSignIn(navigation, modal);
    });
    return letGo;
  }, [modal, navigation]);
}

/** Who follows a link meanwhile wants its page, and not the way back. */
const leadsElsewhere = ['NAVIGATE', 'POP_TO'];

/** The modal moves from the one place for all targets into this screen: a sign-in on the way needs that place. */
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

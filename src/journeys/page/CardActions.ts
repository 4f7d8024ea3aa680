import {createContext, useContext} from 'react';
import {useHeld} from '@/core/hooks/useHeld';
import {useEditActions} from './useEditActions';
import {useEditors} from './useEditors';
import {useReadActions} from './useReadActions';

type CardActions = ReturnType<typeof useJourneyCardActions>;

const Context = createContext<CardActions | undefined>(undefined);

export const CardActionsProvider = Context.Provider;
/** They never change, so that a card is drawn anew only when it shows something else. */
export const useCardActions = () => useContext(Context)!;

export function useJourneyCardActions() {
  const reading = useReadActions();
  const editing = useEditActions();
  const {replaceStay, addActivity} = useEditors();
  // Each of them is a stable callback.
  return useHeld({...reading, ...editing, replaceStay, addActivity}, []);
}

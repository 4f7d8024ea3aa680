import {createContext, useContext} from 'react';
import {useHeld} from '@/core/hooks/useHeld';
import {useEditActions} from './useEditActions';
import {useEditors} from './useEditors';
import {useReadActions} from './useReadActions';

type CardActions = ReturnType<typeof useJourneyCardActions>;

const Context = createContext<CardActions | undefined>(undefined);

export const CardActionsProvider = Context.Provider;
/** These functions never change, so that cards re-render only when their own data changes. */
export const useCardActions = () => useContext(Context)!;

export function useJourneyCardActions() {
  const reading = useReadActions();
  const editing = useEditActions();
  const {replaceStay, addActivity} = useEditors();
  // No dependencies are needed, because each function is a stable callback.
  return useHeld({...reading, ...editing, replaceStay, addActivity}, []);
}

import {createContext, useContext} from 'react';
import {useMemoizedValue} from '@/core/hooks/useMemoizedValue';
import {useEditActions} from './useEditActions';
import {useEditorNavigation} from './useEditorNavigation';
import {useReaderActions} from './useReaderActions';

type CardActions = ReturnType<typeof useJourneyCardActions>;

const Context = createContext<CardActions | undefined>(undefined);

export const CardActionsProvider = Context.Provider;
/** These functions never change, so that cards re-render only when their own data changes. */
export const useCardActions = () => useContext(Context)!;

export function useJourneyCardActions() {
  const readerActions = useReaderActions();
  const editActions = useEditActions();
  const {replaceOvernightStay, addActivity} = useEditorNavigation();
  // No dependencies are needed, because each function is a stable callback.
  return useMemoizedValue(
    {...readerActions, ...editActions, replaceOvernightStay, addActivity},
    [],
  );
}

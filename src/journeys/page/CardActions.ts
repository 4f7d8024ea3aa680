import {createContext, useContext, useState} from 'react';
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
  // Each function is a stable callback, so those of the first render stay up to date.
  const [actions] = useState({
    ...readerActions,
    ...editActions,
    replaceOvernightStay,
    addActivity,
  });
  return actions;
}

import {createContext, useContext} from 'react';
import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';

type JourneyPageContext = {
  /** Includes the author's edits that the service hasn't confirmed yet. */
  journey: Journey;
  editMode: boolean;
  setEditMode: (editMode: boolean) => void;
};

const Context = createContext<JourneyPageContext | undefined>(undefined);

export const JourneyProvider = Context.Provider;

/**
 * The journey of this page. Components that call this re-render with each response, so cards get
 * their data as props instead.
 */
export function useJourney() {
  const page = useContext(Context);
  if (!page) throw new Error('useJourney must be used within a JourneyProvider');
  return page;
}

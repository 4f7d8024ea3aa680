import {createContext, useContext} from 'react';
import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';

type JourneyPage = {
  /** As its author has made it, also where the service doesn't know yet. */
  journey: Journey;
  editMode: boolean;
  setEditMode: (editMode: boolean) => void;
};

const Context = createContext<JourneyPage | undefined>(undefined);

export const JourneyProvider = Context.Provider;

/**
 * The journey whose page this is. Who calls it is drawn anew with each answer of the service, so cards
 * are given what they show.
 */
export function useJourney() {
  const page = useContext(Context);
  if (!page) throw new Error('useJourney must be used within a JourneyProvider');
  return page;
}

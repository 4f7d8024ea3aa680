import {useMemo, useState} from 'react';
import type {JourneyResponse} from '@/api/apiV2/types.gen';
import {useGetJourneyById} from '../data/useGetJourneyById';
import type {ReactionState} from './CardReactions';

/**
 * The user's own reactions to stops and activities. The page's journey doesn't contain them,
 * because the request by permalink returns the same for all users.
 */
export function useReactionStates(journeyId: string) {
  const {journey} = useGetJourneyById(journeyId);
  // Keep the reactions while the journey loads in another language.
  const [own, setOwn] = useState(journey);
  if (journey && journey !== own) setOwn(journey);
  const reactionStates = useMemo(() => collectReactionStates(own), [own]);
  return (record: ReactionState & {id?: string}) => reactionStates.get(record.id) ?? record;
}

const collectReactionStates = ({destinations = []}: JourneyResponse = {}) =>
  new Map<string | undefined, ReactionState>(
    destinations
      .flatMap((destination) => [destination, ...(destination.activities ?? [])])
      .map((record) => [record.id, record]),
  );

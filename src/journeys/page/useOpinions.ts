import {useMemo, useState} from 'react';
import type {JourneyResponse} from '@/api/apiV2/types.gen';
import {useGetJourneyById} from '../data/useGetJourneyById';
import type {Opinion} from './CardReactions';

/**
 * The user's own reactions to stops and activities. The page's journey doesn't contain them,
 * because the request by permalink returns the same for all users.
 */
export function useOpinions(journeyId: string) {
  const {journey} = useGetJourneyById(journeyId);
  // Keep the reactions while the journey loads in another language.
  const [own, setOwn] = useState(journey);
  if (journey && journey !== own) setOwn(journey);
  const opinions = useMemo(() => collect(own), [own]);
  return (record: Opinion & {id?: string}) => opinions.get(record.id) ?? record;
}

const collect = ({destinations = []}: JourneyResponse = {}) =>
  new Map<string | undefined, Opinion>(
    destinations
      .flatMap((destination) => [destination, ...(destination.activities ?? [])])
      .map((record) => [record.id, record]),
  );

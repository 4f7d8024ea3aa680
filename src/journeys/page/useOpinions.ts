import {useMemo, useState} from 'react';
import type {JourneyResponse} from '@/api/apiV2/types.gen';
import {useGetJourneyById} from '../data/useGetJourneyById';
import type {Opinion} from './CardReactions';

/** Everybody gets the same journey by its link. What this traveller has said to it stands in their own record. */
export function useOpinions(journeyId: string) {
  const {journey} = useGetJourneyById(journeyId);
  // While it comes in another language, nothing else has been said.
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

import {memo} from 'react';
import type {JourneyHit} from '@/api/journeysSearch/types.gen';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {JourneyCard} from '../cards/JourneyCard';

type Props = {
  journey: JourneyHit;
  fullWidth?: boolean;
  /** The regular ones of the discover list don't tell analytics about reactions. */
  reportsReactions?: boolean;
};

/** A journey's card in a list of the overview, which tells analytics what travellers like. */
export const ListedJourney = memo(({journey, fullWidth, reportsReactions}: Props) => {
  const {logEvent} = useAnalytics();
  const facts = {journeyId: journey.id, journeyTitle: journey.name};
  const reportReaction = () => logEvent(ANALYTICS_EVENT.JOURNEYS_REACT, facts);
  return (
    <JourneyCard
      {...journey}
      fullWidth={fullWidth}
      onFavoritePress={() => logEvent(ANALYTICS_EVENT.JOURNEYS_ADD_TO_FAVORITES, facts)}
      onReactPress={reportsReactions ? reportReaction : undefined}
    />
  );
});

import {memo} from 'react';
import type {JourneyHit} from '@/api/journeysSearch/types.gen';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {JourneyCard} from '../cards/JourneyCard';

type Props = {
  journey: JourneyHit;
  fullWidth?: boolean;
  /** Reactions to regular journeys in the discover tab aren't reported to analytics. */
  reportsReactions?: boolean;
};

/** A `JourneyCard` for the overview. Reports favourites and reactions to analytics. */
export const ListedJourney = memo(({journey, fullWidth, reportsReactions}: Props) => {
  const {logEvent} = useAnalytics();
  const eventData = {journeyId: journey.id, journeyTitle: journey.name};
  const reportReaction = () => logEvent(ANALYTICS_EVENT.JOURNEYS_REACT, eventData);
  return (
    <JourneyCard
      {...journey}
      fullWidth={fullWidth}
      onFavoritePress={() => logEvent(ANALYTICS_EVENT.JOURNEYS_ADD_TO_FAVORITES, eventData)}
      onReactPress={reportsReactions ? reportReaction : undefined}
    />
  );
});

import {useEffect, useMemo} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {LoadingOrErrorPage} from '@/ui/LoadingOrErrorPage';
import {useEditedJourney} from '../edit/queue/journeyEdits';
import {JourneyProvider} from './JourneyContext';
import {JourneyPage} from './JourneyPage';
import {useEditMode} from './useEditMode';
import {useLinkedJourney} from './useLinkedJourney';

/** One journey, day by day. Its author changes it here, too. */
export function JourneyDetailsScreen() {
  const {goBack} = useNavigation();
  const {journey: savedJourney, error, retry} = useLinkedJourney();
  const {editMode, setEditMode} = useEditMode(savedJourney?.id);
  useLogBack(!editMode || (!!savedJourney && !error));
  const journey = useEditedJourney(savedJourney);
  const page = useMemo(
    () => journey && {journey, editMode, setEditMode},
    [journey, editMode, setEditMode],
  );
  return page ? (
    <JourneyProvider value={page}>
      <JourneyPage key={page.journey.id} />
    </JourneyProvider>
  ) : (
    <LoadingOrErrorPage goBack={goBack} retry={retry} />
  );
}

function useLogBack(shouldLog: boolean) {
  const navigation = useNavigation();
  const {logEvent} = useAnalytics();
  const logBack = useStableCallback(() => {
    if (shouldLog) logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILPAGE_BACK);
  });
  useEffect(() => navigation.addListener('beforeRemove', logBack), [navigation, logBack]);
}

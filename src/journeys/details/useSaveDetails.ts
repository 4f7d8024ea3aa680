import {useState} from 'react';
import {StackActions, useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import type {NavigationHandle} from '@/core/navigation/nestedNavigators';
import type {Routes} from '@/core/navigation/routes';
import {SCREENS} from '@/core/screens';
import type {Photo} from '@/platform/photos/types';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useSendCover} from '../edit/photos/useSendCover';
import {useUpdateJourneyDetails} from '../edit/useUpdateJourneyDetails';
import type {DetailsValues} from './detailsRules';
import type {Details} from './useDetails';

/** Saves the details and then the new cover, and returns to the journey. */
export function useSaveDetails(journeyId: string) {
  const {logEvent} = useAnalytics();
  const {updateJourneyDetails} = useUpdateJourneyDetails();
  const {sendCover} = useSendCover('general.button.cancel');
  const returnToJourney = useReturnToJourney();
  const [isSaving, setIsSaving] = useState(false);

  const save = useOneAtATime(async (details: DetailsValues & Details['request'], photo?: Photo) => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_EDITJOURNEY_SAVE);
    setIsSaving(true);
    const journey = await updateJourneyDetails({journeyId, ...details});
    const isSaved = journey && (!photo || (await sendCover(journeyId, photo)).isUploaded);
    if (isSaved) returnToJourney({journeyId, permalink: journey.permalink ?? undefined});
    setIsSaving(false);
  });
  return {save, isSaving};
}

/** Does nothing if the user has already closed this screen. */
function useReturnToJourney() {
  const navigation = useNavigation<NavigationHandle>();
  const {key} = useRoute<RouteProp<Routes, 'editJourneyScreen'>>();
  return ({permalink, ...params}: Routes['journeyDetailsScreen']) => {
    if (!navigation.getState().routes.some((route) => route.key === key)) return;
    const journey = {...params, ...(permalink && {permalink}), editMode: false};
    navigation.dispatch(StackActions.popTo(SCREENS.journeyDetails, journey, {merge: true}));
  };
}

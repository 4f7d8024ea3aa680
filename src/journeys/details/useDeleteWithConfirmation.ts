import {StackActions, useNavigation} from '@react-navigation/native';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {log} from '@/core/log';
import {useCloseScreen} from '@/core/navigation/useCloseScreen';
import {SCREENS} from '@/core/screens';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {toast} from '@/ui/toast';
import {useConfirm} from '@/ui/useConfirm';
import {useDeleteJourney} from '../edit/useDeleteJourney';

/** Deletes the journey after the author has confirmed it. */
export function useDeleteWithConfirmation(journeyId: string) {
  const confirm = useConfirm();
  const {logEvent} = useAnalytics();
  const {dispatch} = useNavigation();
  const {deleteJourney, isLoading: isDeleting} = useDeleteJourney(journeyId);
  const close = useCloseScreen(SCREENS.journeyDetails);

  const remove = useOneAtATime(async () => {
    try {
      await deleteJourney();
    } catch (error) {
      log.error('Failed to delete journey:', error);
      return;
    }
    toast.show({type: 'TarvioToastType', text1: 'journey.delete.success'});
    if (close()) dispatch(StackActions.popTo(SCREENS.journeysOverview));
  });
  const handleDelete = () => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILS_DELETE);
    confirm('journeys.edit.deleteConfirmMessage', {onConfirm: () => void remove()});
  };
  return {handleDelete, isDeleting};
}

import {useEffect, useState} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useIntl} from '@/i18n/IntlProvider';
import {toast} from '@/ui/toast';
import {useLeaveWithout} from '../data/useLeaveWithout';
import {useAskBeforeLeaving} from '../picking/useAskBeforeLeaving';
import type {useStops} from './useStops';

type Stops = Pick<ReturnType<typeof useStops>, 'hasUnsavedChanges' | 'hasFailed' | 'save'>;

/**
 * The ways out: saved, given up after a question, or because there is no journey. What lies open on
 * the screen goes first.
 */
export function useLeaveEditor(
  {hasUnsavedChanges, hasFailed, save}: Stops,
  closeFirst?: () => void,
) {
  const {goBack, isFocused} = useNavigation();
  const {formatMessage} = useIntl();
  const [state, setState] = useState<'editing' | 'saving' | 'saved'>('editing');
  useAskBeforeLeaving({isNeeded: hasUnsavedChanges && state !== 'saved', closeFirst});
  useLeaveWithout(hasFailed);

  // Only here does the question know that it isn't needed any more.
  useEffect(() => {
    if (state === 'saved') goBack();
  }, [state, goBack]);

  return {
    isSaving: state !== 'editing',
    save: async () => {
      setState('saving');
      const isSaved = await save();
      if (isSaved) {
        toast.show({type: 'success', text1: formatMessage('general.message.success')});
      }
      // With another screen above it, that one would close in its place.
      setState(isSaved && isFocused() ? 'saved' : 'editing');
    },
  };
}

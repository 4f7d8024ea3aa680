import {useEffect, useState} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useIntl} from '@/i18n/IntlProvider';
import {toast} from '@/ui/toast';
import {useCloseIfLoadFailed} from '@/ui/useCloseIfLoadFailed';
import {useAskBeforeLeaving} from '../picking/useAskBeforeLeaving';
import type {useStops} from './useStops';

type Stops = Pick<ReturnType<typeof useStops>, 'hasUnsavedChanges' | 'hasFailed' | 'save'>;

/**
 * Closes the editor after saving, or if the journey can't be loaded. Asks before unsaved changes
 * are lost. While `closeFirst` is set, going back only calls that function.
 */
export function useLeaveEditor(
  {hasUnsavedChanges, hasFailed, save}: Stops,
  closeFirst?: () => void,
) {
  const {goBack, isFocused} = useNavigation();
  const {formatMessage} = useIntl();
  const [state, setState] = useState<'editing' | 'saving' | 'saved'>('editing');
  useAskBeforeLeaving({hasUnsavedChanges: hasUnsavedChanges && state !== 'saved', closeFirst});
  useCloseIfLoadFailed(hasFailed);

  // In an effect, because `useAskBeforeLeaving` has to render first to allow going back.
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
      // If another screen lies on top, `goBack` would close that one.
      setState(isSaved && isFocused() ? 'saved' : 'editing');
    },
  };
}

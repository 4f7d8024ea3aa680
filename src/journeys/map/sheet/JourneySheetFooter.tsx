import {useState} from 'react';
import {View} from 'react-native';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import {Text} from '@/ui/designSystem/Text';
import type {JourneyItem} from '../../data/journeyItem';
import {useSheetTotals} from './useSheetTotals';

type Props = {
  journeyItems: readonly JourneyItem[];
  distanceMeters: number | null;
  isEditMode?: boolean;
  hasUnsavedChanges?: boolean;
  isSaving?: boolean;
  onContinuePress: () => void | Promise<unknown>;
};

/** The totals of the journey, and the button to save or continue. */
export function JourneySheetFooter({
  journeyItems,
  distanceMeters,
  isEditMode = false,
  hasUnsavedChanges = false,
  isSaving = false,
  onContinuePress,
}: Props) {
  const {formatMessage} = useIntl();
  const [isRunning, setIsRunning] = useState(false);
  const isReady = journeyItems.length > 1 && (!isEditMode || hasUnsavedChanges);
  const [distanceAndDays, stopsAndNights] = useSheetTotals(journeyItems, distanceMeters);
  const continueOrSave = useOneAtATime(async () => {
    setIsRunning(true);
    try {
      await onContinuePress();
    } finally {
      setIsRunning(false);
    }
  });
  return (
    <View className="flex-row items-center gap-4 px-4 py-3">
      <View className="flex-1">
        <Text weight="semibold">{distanceAndDays}</Text>
        <Text size="sm" color="secondary">
          {stopsAndNights}
        </Text>
      </View>
      <TRButton
        variant="CTA"
        title={formatMessage(isEditMode ? 'general.button.save' : 'general.button.continue')}
        iconTrailing={isEditMode ? 'save' : 'arrowRight'}
        disabled={!isReady}
        isBusy={isSaving || isRunning}
        onPress={() => void continueOrSave()}
      />
    </View>
  );
}

import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {StepButton} from '@/ui/buttons/StepButton';
import {LiveText} from '@/ui/LiveText';
import {useConfirm} from '@/ui/useConfirm';

type Props = {
  /** The name of the stop. */
  name: string;
  nights: number;
  onIncrement: () => void;
  onDecrement: () => void;
  onRemove: () => void;
};

/** At 0 nights, the minus button becomes a button that deletes the stop after a question. */
export function NightsCounter({name, nights, onIncrement, onDecrement, onRemove}: Props) {
  const {formatMessage} = useIntl();
  const confirm = useConfirm();
  const label = `${name}, ${formatMessage('journeys.bottomSheet.columnNights')}`;
  return (
    <View className="w-26 flex-row items-center justify-between">
      {nights === 0 ? (
        <StepButton
          size="sm"
          icon="facilities_trash"
          label={`${name}, ${formatMessage('general.button.delete')}`}
          onPress={() => confirm('journeys.create.removeConfirmMessage', {onConfirm: onRemove})}
        />
      ) : (
        <StepButton
          size="sm"
          icon="minus"
          label={`${label} − 1`}
          disabled={nights < 0}
          onPress={onDecrement}
        />
      )}
      <LiveText weight="semibold">{nights}</LiveText>
      <StepButton size="sm" icon="plus" label={`${label} + 1`} onPress={onIncrement} />
    </View>
  );
}

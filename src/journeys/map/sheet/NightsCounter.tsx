import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {alert} from '@/platform/dialogs';
import {StepButton} from '@/ui/buttons/StepButton';
import {Text} from '@/ui/designSystem/Text';

type Props = {
  /** Of the stop. */
  name: string;
  nights: number;
  onIncrement: () => void;
  onDecrement: () => void;
  onRemove: () => void;
};

/** A stop without nights can only be removed, after a question. */
export function NightsCounter({name, nights, onIncrement, onDecrement, onRemove}: Props) {
  const {formatMessage} = useIntl();
  const label = `${name}, ${formatMessage('journeys.bottomSheet.columnNights')}`;
  const askToRemove = () =>
    alert(
      formatMessage('general.message.confirm.title'),
      formatMessage('journeys.create.removeConfirmMessage'),
      [
        {text: formatMessage('general.button.cancel'), style: 'cancel'},
        {text: formatMessage('general.button.delete'), style: 'destructive', onPress: onRemove},
      ],
    );
  return (
    <View className="w-26 flex-row items-center justify-between">
      {nights === 0 ? (
        <StepButton
          size="sm"
          icon="facilities_trash"
          label={`${name}, ${formatMessage('general.button.delete')}`}
          onPress={askToRemove}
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
      <Text weight="semibold" aria-live="polite">
        {nights}
      </Text>
      <StepButton size="sm" icon="plus" label={`${label} + 1`} onPress={onIncrement} />
    </View>
  );
}

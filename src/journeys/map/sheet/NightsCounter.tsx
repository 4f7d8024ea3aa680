import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {alert} from '@/platform/dialogs';
import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {Icon, type IconName} from '@/ui/Icon';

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
        <Step
          icon="facilities_trash"
          label={`${name}, ${formatMessage('general.button.delete')}`}
          onPress={askToRemove}
        />
      ) : (
        <Step icon="minus" label={`${label} − 1`} isDisabled={nights < 0} onPress={onDecrement} />
      )}
      <Text weight="semibold" aria-live="polite">
        {nights}
      </Text>
      <Step icon="plus" label={`${label} + 1`} onPress={onIncrement} />
    </View>
  );
}

type StepProps = {icon: IconName; label: string; isDisabled?: boolean; onPress: () => void};

const Step = ({icon, label, isDisabled = false, onPress}: StepProps) => (
  <Touchable
    aria-label={label}
    disabled={isDisabled}
    className={cn(
      'size-9 items-center justify-center rounded-full border border-neutral90',
      isDisabled && 'opacity-40',
    )}
    onPress={onPress}
  >
    <Icon name={icon} size={18} />
  </Touchable>
);

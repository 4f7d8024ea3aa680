import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '../buttons/TRButton';
import {Text} from '../designSystem/Text';
import {Icon} from '../Icon';
import {colors} from '../theme/tokens';

type Props = {
  /** Text, not a message id. */
  emptyText: string;
  onAddPhotoPressed?: () => void;
  showAddPhotoIcon?: boolean;
};

/** Shown if there are no photos. Has a button to add one, if `onAddPhotoPressed` is given. */
export function SingleViewSliderEmpty({
  emptyText,
  onAddPhotoPressed,
  showAddPhotoIcon = true,
}: Props) {
  const {formatMessage} = useIntl();
  const isTextAlone = !showAddPhotoIcon && !onAddPhotoPressed;
  return (
    <View className={isTextAlone ? 'flex-1 justify-center px-4' : 'items-center px-4'}>
      {showAddPhotoIcon && (
        <View className="mt-[88px] mb-6">
          <Icon name="addPhotoThin" size={25} fill={colors['ui-primary']} />
        </View>
      )}
      <Text size="sm" className="text-center">
        {emptyText}
      </Text>
      {onAddPhotoPressed && (
        <TRButton
          shadow
          variant="headerRounded"
          iconLeading="plus"
          title={formatMessage('locationhero.button-title')}
          className="mt-6"
          onPress={onAddPhotoPressed}
        />
      )}
    </View>
  );
}

import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {Text} from '@/ui/designSystem/Text';
import {Icon, type IconName} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';

type Props = {
  firstIcon?: IconName;
  /** At the end of the row. */
  secondIcon?: IconName;
  /** Already translated. */
  text?: string;
  onPress?: () => void;
  /** Copies the text. With it, the second icon is a button of its own. */
  onIconPress?: () => void;
};

/** One way to contact a site or to find it. */
export function ContactRow({firstIcon, secondIcon, text = '', onPress, onIconPress}: Props) {
  const {formatMessage} = useIntl();
  const end = secondIcon && (
    <Icon name={secondIcon} size={20} fill={colors['ui-icon-primary-variant']} />
  );
  return (
    <View className="flex-row border-b border-ui-seperator">
      <Touchable className="min-h-[51px] flex-1 flex-row items-center gap-3 py-2" onPress={onPress}>
        {firstIcon && <Icon name={firstIcon} />}
        <Text underline className="flex-1">
          {text}
        </Text>
        {!onIconPress && end}
      </Touchable>
      {onIconPress && (
        <Touchable
          aria-label={formatMessage('general.button.copy')}
          className="-mr-3 w-11 items-center justify-center"
          onPress={onIconPress}
        >
          {end}
        </Touchable>
      )}
    </View>
  );
}

import {useIntl} from '@/i18n/IntlProvider';
import {cn} from '../cn';
import {Icon} from '../Icon';
import {colors} from '../theme/tokens';
import {Touchable} from './Touchable';

const sizes = {
  sm: {box: 'h-[36px] w-[36px]', icon: 18},
  lg: {box: 'h-[44px] w-[44px]', icon: 20},
};

type Props = {onPress: () => void; size?: keyof typeof sizes; className?: string};

/** Closes modals, sheets and the media carousel. */
export function CloseButton({onPress, size = 'lg', className}: Props) {
  const {formatMessage} = useIntl();
  const {box, icon} = sizes[size];
  return (
    <Touchable
      aria-label={formatMessage('general.button.close')}
      className={cn(
        'items-center justify-center self-end rounded-full bg-white p-2',
        box,
        className,
      )}
      style={shadow}
      onPress={onPress}
    >
      <Icon name="newClose" size={icon} stroke={colors['ui-icon-ui']} strokeWidth={8} />
    </Touchable>
  );
}

const shadow = {boxShadow: '1px 4px 8px rgba(128, 128, 128, 0.3)'};

import type {ReactNode} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {messageId} from '@/i18n/messageIds';
import {Touchable} from '@/ui/buttons/Touchable';
import {Paragraph} from '@/ui/text/Paragraph';
import {colors} from '@/ui/theme/palette';
import {Toggle} from './Toggle';

type Props = {
  /** The switch's name for screen readers. */
  label: string;
  children: ReactNode;
  isChecked?: boolean;
  isDisabled?: boolean;
  isLoading?: boolean;
  onChange: () => void;
  /** Without it, a spinner shows instead of a cancel button. */
  onCancel?: () => void;
};

/** A row with a switch. While `isLoading`, a cancel button or a spinner replaces the switch. */
export const ToggleListItem = ({children, ...control}: Props) => (
  <View className="min-h-20 flex-row items-center gap-4 py-2" style={line}>
    <View className="flex-1 gap-0.5">{children}</View>
    <Control {...control} />
  </View>
);

function Control({label, isLoading, onCancel, ...toggle}: Omit<Props, 'children'>) {
  const {formatMessage} = useIntl();
  if (!isLoading) return <Toggle label={label} {...toggle} />;
  if (!onCancel) return <ActivityIndicator colorClassName="accent-brand-tr-basic-green" />;
  return (
    <Touchable
      aria-label={`${formatMessage('offline.cancel')}: ${label}`}
      className="min-h-11 justify-center"
      onPress={onCancel}
    >
      <Paragraph style={cancel}>{messageId('offline.cancel')}</Paragraph>
    </Touchable>
  );
}

const line = {borderBottomWidth: 1, borderBottomColor: colors.pineGreen5};
const cancel = {color: colors.orange, textDecorationLine: 'underline'} as const;

import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import {EnteringView} from '@/ui/EnteringView';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';

type Props = {
  message: string;
  /** Adds a button if the sites couldn't be loaded. */
  onRetry?: () => void;
};

/** The notice under the filter bar while the map shows no sites. */
export function NoResultsOnMap({message, onRetry}: Props) {
  const {formatMessage} = useIntl();
  return (
    <EnteringView className="px-4" style={{pointerEvents: onRetry ? 'auto' : 'none'}}>
      <View
        role="status"
        aria-live="polite"
        className="flex-row items-center gap-3 rounded-[20px] bg-white p-4 tr-shadow"
      >
        <Icon name="search" size={20} />
        <Text size="sm" className="flex-1">
          {message}
        </Text>
        {onRetry && (
          <TRButton
            variant="secondary"
            size="compact"
            title={formatMessage('general.button.retry')}
            onPress={onRetry}
          />
        )}
      </View>
    </EnteringView>
  );
}

import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {ListFailure} from '@/ui/rows/ListFailure';
import {useNoResultsText} from '../useNoResultsText';

type Props = {
  query: string;
  hasFailed: boolean;
  /** False for trips and journeys: they need the network, so downloaded countries don't help. */
  isForSearchTab: boolean;
  onRetry: () => void;
};

/** Explains why there are no suggestions. */
export function NoSuggestions({query, hasFailed, isForSearchTab, onRetry}: Props) {
  const {formatMessage} = useIntl();
  const {isConnected} = useNetworkInfo();
  const noResultsText = useNoResultsText(formatMessage('search.result.empty', {query}));
  if (hasFailed && (isConnected !== false || !isForSearchTab)) {
    return <ListFailure onRetry={onRetry} />;
  }
  return (
    <Text color="secondary" role="status" className="px-4 py-3">
      {noResultsText}
    </Text>
  );
}

import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import type {IconName} from '@/ui/Icon';
import {SearchSuggestion} from '../SearchSuggestion';
import {describePlace, getPlaceName} from './describePlace';
import {HighlightedText} from './HighlightedText';
import type {ItemRowProps} from './SearchSuggestionPoi';

/** A city, region or country. For activities also any other place in OpenStreetMap. */
export function SearchSuggestionPlace({item, query, ...row}: ItemRowProps) {
  const {formatMessage} = useIntl();
  return (
    <SearchSuggestion icon={icons[item.type ?? ''] ?? 'region'} {...row}>
      <HighlightedText query={query}>{getPlaceName(item, query)}</HighlightedText>
      <Text size="sm" color="secondary">
        {describePlace(item, formatMessage)}
      </Text>
    </SearchSuggestion>
  );
}

const icons: Partial<Record<string, IconName>> = {city: 'environment_city', country: 'globe'};

import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import type {IconName} from '@/ui/Icon';
import {SearchSuggestion} from '../SearchSuggestion';
import type {SuggestedItem} from './suggestedItem';
import {HighlightedText} from './HighlightedText';

export type ItemRowProps = {
  item: SuggestedItem;
  query: string;
  variant?: 'default' | 'small';
  onPress: () => void;
};

/** A site, which can also be found by its sitecode. */
export function SearchSuggestionPoi({item, query, ...row}: ItemRowProps) {
  const {formatMessage} = useIntl();
  const {title, subtitle, sitecode, type = ''} = item;
  return (
    <SearchSuggestion icon={icons[type] ?? 'camping'} {...row}>
      <HighlightedText query={query}>{title}</HighlightedText>
      <View className="flex-row">
        {!!subtitle && (
          <>
            <Text size="sm" color="secondary" numberOfLines={1} className="shrink">
              {subtitle}
            </Text>
            <Text size="sm" color="secondary" className="px-1">
              •
            </Text>
          </>
        )}
        {/* If the line is too long, the subtitle is cut off, not the sitecode. */}
        <View className="shrink-0">
          <HighlightedText isSmall query={query}>
            {formatMessage('poi.details.overview.sitecode', {sitecode: String(sitecode)})}
          </HighlightedText>
        </View>
      </View>
    </SearchSuggestion>
  );
}

const icons: Partial<Record<string, IconName>> = {
  camperplace: 'camper',
  serviceplace: 'facilities_service',
  microcamping: 'microcamping',
};

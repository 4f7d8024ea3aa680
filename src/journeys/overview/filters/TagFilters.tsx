import {ActivityIndicator, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {ListFailure} from '@/ui/rows/ListFailure';
import {useJourneyTags} from '../../data/useJourneyTags';
import {Chip} from './Chip';

type Props = {
  /** The ids of the tags. */
  selectedTags: readonly string[];
  /** Also gets the English name, for analytics. */
  onToggle: (id: string, tagName: string) => void;
};

export const MAX_TAGS = 3;

/** The tags of a journey or a search. The user can select at most `MAX_TAGS`. */
export function TagFilters({selectedTags, onToggle}: Props) {
  const {locale} = useIntl();
  const {data: tags = [], isLoading, error, retry} = useJourneyTags();
  const isFull = selectedTags.length >= MAX_TAGS;
  if (error) return <ListFailure onRetry={retry} />;
  return (
    <View className="flex-row flex-wrap gap-2">
      {isLoading && <ActivityIndicator colorClassName="accent-brand-tr-green" />}
      {tags.map(({id = '', translatedNames = {}}) => {
        const {en: englishName = '', [locale]: name = englishName} = translatedNames;
        const isSelected = selectedTags.includes(id);
        return (
          <Chip
            key={id}
            label={name}
            isSelected={isSelected}
            disabled={isFull && !isSelected}
            onPress={() => onToggle(id, englishName)}
          />
        );
      })}
    </View>
  );
}

import {Pressable, View} from 'react-native';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {useIntl, type FormattingContext} from '@/i18n/IntlProvider';
import type {FilterSet, FilterValue} from '../filters';
import {getItemLabel} from './getItemLabel';

type Props = {filters: FilterSet; isSelected: boolean; onPress: () => void};

/** A saved filter set, described by the labels of its filters. */
export function SavedFilterCard({filters, isSelected, onPress}: Props) {
  const intl = useIntl();
  const {title, labels} = getTitleAndLabels(filters, intl);
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      className={cn(
        'gap-2 rounded-[20px] border-[1.5px] bg-white p-4 active:opacity-50',
        isSelected ? 'border-brand-tr-green' : 'border-ui-outline',
      )}
      onPress={onPress}
    >
      <Text weight="semibold">{title}</Text>
      {labels.length > 0 && (
        <View>
          {labels.map((label, place) => (
            // Two filters can have the same label, so the key is the index.
            <Text key={place} size="sm" color="secondary">{`- ${label}`}</Text>
          ))}
        </View>
      )}
    </Pressable>
  );
}

/** A single filter needs no list below the title. */
const getTitleAndLabels = (filters: FilterSet, intl: FormattingContext) => {
  const entries = filters.filter(({value}) => value !== undefined && value !== null);
  const labels = entries.map((entry) => getLabelIfReadable(entry, intl));
  const [filter = ''] = labels;
  if (labels.length < 2) return {title: filter, labels: []};
  return {
    title:
      filter &&
      intl.formatMessage('savedFilters.item.multiple', {filter, count: labels.length - 1}),
    labels: labels.every((label) => label !== undefined) ? labels : [],
  };
};

/** A set may contain unreadable values from a link. They get no label. */
const getLabelIfReadable = (entry: FilterValue, intl: FormattingContext) => {
  try {
    return getItemLabel(entry, intl);
  } catch {
    return undefined;
  }
};

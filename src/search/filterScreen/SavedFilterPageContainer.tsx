import {useState} from 'react';
import {FlatList, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {alert} from '@/platform/dialogs';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {Text} from '@/ui/designSystem/Text';
import {useSavedFilters} from '../data/useSavedFilters';
import {FiltersFieldTypes, type FilterSet, type FilterValue} from '../filters';
import {SavedFilterCard} from './SavedFilterCard';
import {useSetTravelDates} from './useSetTravelDates';
import {FilterFooter} from './widgets/FilterFooter';

type Props = {
  /** Gets the set that the traveller has chosen. */
  dismiss: (filters?: FilterSet) => void;
};

export function SavedFilterPageContainer({dismiss}: Props) {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const setTravelDates = useSetTravelDates();
  const {savedFilters, removeFilter} = useSavedFilters();
  /** The selected set, identified by its JSON text. */
  const [selection, setSelection] = useState<string>();

  const apply = () => {
    const filters = parseFilters(selection);
    logEvent(ANALYTICS_EVENT.SAVED_FILTER_APPLY, Object.fromEntries(filters.map(toEventDataEntry)));
    const period = filters.find(({field}) => field === FiltersFieldTypes.DATE)?.value;
    if (period) setTravelDates(period);
    dismiss(filters.length > 0 ? filters : undefined);
  };
  const remove = async () => {
    if (selection === undefined) return;
    await removeFilter(selection);
    setSelection(undefined);
  };
  const confirmRemoval = () =>
    alert(
      formatMessage('savedFilters.alert.delete.title'),
      formatMessage('savedFilters.alert.delete.message'),
      [
        {text: formatMessage('savedFilters.alert.delete.cancel'), style: 'cancel'},
        {
          text: formatMessage('savedFilters.alert.delete.confirm'),
          style: 'destructive',
          onPress: () => void remove(),
        },
      ],
    );

  return (
    <View className="flex-1">
      <FlatList
        data={[...new Set(savedFilters)]}
        keyExtractor={(text) => text}
        contentContainerClassName="gap-3 px-4 pb-[100px]"
        ListHeaderComponent={<Text>{formatMessage('savedFilters.subtitle')}</Text>}
        renderItem={({item}) => (
          <SavedFilterCard
            filters={parseFilters(item)}
            isSelected={item === selection}
            onPress={() => setSelection(item)}
          />
        )}
      />
      <FilterFooter
        mainButtonTitle={formatMessage('savedFilters.button.apply')}
        sideButtonTitle={formatMessage('savedFilters.button.delete')}
        disabledMainButton={selection === undefined}
        disabledSideButton={selection === undefined}
        onApplyPress={apply}
        onClearPress={confirmRemoval}
      />
    </View>
  );
}

const parseFilters = (text = '[]'): FilterSet => {
  try {
    const filters: unknown = JSON.parse(text);
    return Array.isArray(filters) ? filters : [];
  } catch {
    // Shows an unreadable set as an empty card, so that it can still be deleted.
    return [];
  }
};

/** An analytics parameter. Properties are named after the last part of their label. */
const toEventDataEntry = ({field, label, value}: FilterValue) => [
  field === 'filters.properties' && label
    ? String(label).split('.').at(-1)
    : field.replaceAll('.', '_'),
  JSON.stringify(value),
];

import {ScrollView, useWindowDimensions, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {Text} from '@/ui/designSystem/Text';
import {ItemRow} from './ItemRow';
import type {SuggestedItem} from './suggestedItem';

type Props = {
  items: readonly SuggestedItem[];
  onSelect: (item: SuggestedItem) => void;
  onClear: () => void;
};

/** The recently picked items. Its height is limited, so it scrolls separately from the screen. */
export function SearchHistory({items, onSelect, onClear}: Props) {
  const {formatMessage} = useIntl();
  const {height} = useWindowDimensions();
  return (
    <View>
      <View className="min-h-11 flex-row items-center justify-between gap-4 px-4">
        <Text weight="semibold" className="shrink">
          {formatMessage('app.search.history')}
        </Text>
        <Touchable className="min-h-11 justify-center" onPress={onClear}>
          <Text size="sm" color="textlink">
            {formatMessage('recent.searches.clear')}
          </Text>
        </Touchable>
      </View>
      <ScrollView
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        style={{maxHeight: height * 0.55}}
      >
        {items.map((item) => (
          <ItemRow
            key={item.id}
            item={item}
            query=""
            variant="small"
            onPress={() => onSelect(item)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

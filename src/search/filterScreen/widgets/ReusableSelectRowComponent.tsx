import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {dynamicId} from '@/i18n/messageIds';
import {PROPERTIES_FILTER_VALUES, type FilterContent, type FilterOption} from '../../filters';
import {GroupTitle} from './GroupTitle';
import {NumberOfReviews} from './NumberOfReviews';

/** The options for properties that can be required or excluded. */
export const allowedOptions: readonly FilterOption[] = [
  {
    label: 'filters.label.amenity.button.noPreference',
    value: PROPERTIES_FILTER_VALUES.NO_PREFERENCE,
  },
  {label: 'filters.label.amenity.button.yes', value: PROPERTIES_FILTER_VALUES.INCLUDE},
  {label: 'filters.label.amenity.button.no', value: PROPERTIES_FILTER_VALUES.EXCLUDE},
];

type Props = {
  /** A message id. */
  text: string;
  activeFilter?: FilterContent;
  items: readonly FilterOption[];
  /** The first item stands for "no preference", and so is chosen while nothing is set. */
  noPreference?: boolean;
  onSelectItem: (value?: FilterContent) => void;
};

/** A title above a row of choices, one of which may be chosen. */
export function ReusableSelectRowComponent({
  text,
  activeFilter,
  items,
  noPreference = false,
  onSelectItem,
}: Props) {
  const {formatMessage} = useIntl();
  return (
    <View className="gap-3">
      <GroupTitle>{text}</GroupTitle>
      <View className="flex-row gap-2">
        {items.map(({label, value}, place) => (
          <NumberOfReviews
            key={label}
            text={typeof label === 'number' ? String(label) : formatMessage(dynamicId(label))}
            selected={activeFilter ? activeFilter === value : noPreference && place === 0}
            onSelectNumberOfReviews={() => onSelectItem(value)}
          />
        ))}
      </View>
    </View>
  );
}

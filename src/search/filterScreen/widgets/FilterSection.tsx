import {useState} from 'react';
import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';
import type {FilterSet, FilterValue, SectionDefinition} from '../../filters';
import {CheckBoxFilter} from './CheckBoxFilter';
import {DropdownFilter} from './DropdownFilter';
import {GroupTitle} from './GroupTitle';

type Props = {
  /** A message id. */
  title: string;
  options: SectionDefinition['options']['children'];
  activeFilters: FilterSet;
  onToggle: (filter: FilterValue) => void;
  onUpdateValue: (filter: FilterValue) => void;
};

/** Several controls under one title. The first few show until the traveller wants more. */
export function FilterSection({title, options, activeFilters, onToggle, onUpdateValue}: Props) {
  const {formatMessage} = useIntl();
  const [isExpanded, setExpanded] = useState(false);
  return (
    <View>
      <GroupTitle>{title}</GroupTitle>
      <View className="pt-2">
        {options
          .slice(0, isExpanded ? undefined : INITIAL_OPTION_COUNT)
          .map((option) =>
            'property' in option ? (
              <CheckBoxFilter
                key={option.property}
                label={option.label}
                isSelected={activeFilters.some(({property}) => property === option.property)}
                onPress={() => onToggle(option)}
              />
            ) : (
              <DropdownFilter
                key={option.field}
                filter={option}
                value={activeFilters.find(({field}) => field === option.field)?.value}
                onChange={onUpdateValue}
              />
            ),
          )}
      </View>
      <Touchable
        aria-expanded={isExpanded}
        className="min-h-11 flex-row items-center gap-1 self-start"
        onPress={() => setExpanded(!isExpanded)}
      >
        <Text color="textlink" weight="semibold" underline>
          {formatMessage(isExpanded ? 'filters.button.showLess' : 'filters.button.showMore')}
        </Text>
        <Icon name={isExpanded ? 'arrowUp' : 'arrowDown'} size={16} fill={colors['ui-text-link']} />
      </Touchable>
    </View>
  );
}

const INITIAL_OPTION_COUNT = 5;

import {Fragment} from 'react';
import {View} from 'react-native';
import type {MessageId} from '@/i18n/messageIds';
import {getPoiTypeIconName} from '@/locations/records/poiTypes';
import {matchesField} from '../../data/filterSets';
import {
  FiltersFieldTypes,
  type FilterContent,
  type FilterDefinition,
  type FilterSet,
  type FilterValue,
} from '../../filters';
import {TypeFilter} from '../../TypeFilter';
import {FilterPeriod} from './FilterPeriod';
import {GroupTitle} from './GroupTitle';
import {RangeSliderComponent} from './RangeSliderComponent';
import {RatingComponent} from './RatingComponent';
import {allowedOptions, ReusableSelectRowComponent} from './ReusableSelectRowComponent';
import {ToggleSwitch} from './ToggleSwitch';

type Props = {
  filters: readonly FilterDefinition[];
  activeFilters: FilterSet;
  changeFilters: (filter: FilterValue) => void;
  showMicroCampings: boolean;
};

/** The filters outside of sections, grouped by type. */
export function FiltersNonSectionComponents({
  filters,
  activeFilters,
  changeFilters,
  showMicroCampings,
}: Props) {
  const getFiltersOfType = <Type extends FilterDefinition['type']>(type: Type) =>
    filters.filter((filter): filter is DefinitionOfType<Type> => filter.type === type);
  const getActiveValue = (filter: Pick<FilterValue, 'field' | 'property'>) =>
    activeFilters.find(matchesField(filter))?.value;
  const createChangeHandler = (filter: FilterValue) => (value?: FilterContent) =>
    changeFilters({...filter, value});

  return (
    <View className="gap-6">
      {getFiltersOfType('poiType').map(({field, label, options}) => (
        <View key={field} className="gap-3">
          <GroupTitle>{label}</GroupTitle>
          <View className="-m-1.5 flex-row flex-wrap">
            {options
              .filter(({value}) => value !== 'microcamping' || showMicroCampings)
              .map(({label: text, value}) => (
                <View key={text} className="min-h-[82px] w-1/2 p-1.5 sm:w-auto sm:flex-1">
                  <TypeFilter
                    icon={getPoiTypeIconName(value as string)}
                    text={text as MessageId}
                    isSelected={getActiveValue({field}) === value}
                    onPress={() => changeFilters({field, label: text as MessageId, value})}
                  />
                </View>
              ))}
          </View>
        </View>
      ))}
      {getFiltersOfType('range').map((filter) => (
        <RangeSliderComponent
          key={filter.field}
          title={filter.label}
          {...filter.options}
          activeFilter={getActiveValue(filter)}
          changeFilters={createChangeHandler(filter)}
        />
      ))}
      {getFiltersOfType('review').map((filter) => (
        <ReusableSelectRowComponent
          key={filter.field}
          text={filter.label}
          items={filter.options}
          activeFilter={getActiveValue(filter)}
          onSelectItem={createChangeHandler(filter)}
        />
      ))}
      <View>
        <Divider />
        {getFiltersOfType('period').map((filter) => (
          <FilterPeriod
            key={filter.field}
            filterData={filter}
            activeFilter={getActiveValue(filter)}
            onChangeDate={createChangeHandler(filter)}
          />
        ))}
        {getFiltersOfType('toggle').map((filter) => (
          <Fragment key={filter.label}>
            <Divider />
            <ToggleSwitch
              text={filter.label}
              isEnabled={Boolean(getActiveValue(filter))}
              // Choosing the same value again removes the filter.
              onValueChange={() => changeFilters({...filter, value: true})}
            />
          </Fragment>
        ))}
        <Divider />
      </View>
      <RatingComponent
        text="filters.label.rating"
        activeFilter={getActiveValue(rating)}
        onSelectRating={createChangeHandler(rating)}
      />
      {getFiltersOfType('inlineProperty').map((filter) => (
        <ReusableSelectRowComponent
          key={filter.property}
          text={filter.label}
          items={allowedOptions}
          activeFilter={getActiveValue(filter)}
          noPreference
          onSelectItem={createChangeHandler(filter)}
        />
      ))}
    </View>
  );
}

type DefinitionOfType<Type, Definition = FilterDefinition> = Definition extends {type: infer Types}
  ? Type extends Types
    ? Definition
    : never
  : never;

const rating = {field: FiltersFieldTypes.RATING};

const Divider = () => <View className="h-px bg-ui-outline" />;

import {Fragment} from 'react';
import {View} from 'react-native';
import type {MessageId} from '@/i18n/messageIds';
import {getPoiTypeIconName} from '@/locations/poiTypes';
import {isAbout} from '../../data/filterSets';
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
  const ofType = <Type extends FilterDefinition['type']>(type: Type) =>
    filters.filter((filter): filter is OfType<Type> => filter.type === type);
  const valueOf = (filter: Pick<FilterValue, 'field' | 'property'>) =>
    activeFilters.find(isAbout(filter))?.value;
  const setTo = (filter: FilterValue) => (value?: FilterContent) =>
    changeFilters({...filter, value});

  return (
    <View className="gap-6">
      {ofType('poiType').map(({field, label, options}) => (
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
                    isSelected={valueOf({field}) === value}
                    onPress={() => changeFilters({field, label: text as MessageId, value})}
                  />
                </View>
              ))}
          </View>
        </View>
      ))}
      {ofType('range').map((filter) => (
        <RangeSliderComponent
          key={filter.field}
          title={filter.label}
          {...filter.options}
          activeFilter={valueOf(filter)}
          changeFilters={setTo(filter)}
        />
      ))}
      {ofType('review').map((filter) => (
        <ReusableSelectRowComponent
          key={filter.field}
          text={filter.label}
          items={filter.options}
          activeFilter={valueOf(filter)}
          onSelectItem={setTo(filter)}
        />
      ))}
      <View>
        <Line />
        {ofType('period').map((filter) => (
          <FilterPeriod
            key={filter.field}
            filterData={filter}
            activeFilter={valueOf(filter)}
            onChangeDate={setTo(filter)}
          />
        ))}
        {ofType('toggle').map((filter) => (
          <Fragment key={filter.label}>
            <Line />
            <ToggleSwitch
              text={filter.label}
              isEnabled={Boolean(valueOf(filter))}
              // Choosing the same value again removes the filter.
              onValueChange={() => changeFilters({...filter, value: true})}
            />
          </Fragment>
        ))}
        <Line />
      </View>
      <RatingComponent
        text="filters.label.rating"
        activeFilter={valueOf(rating)}
        onSelectRating={setTo(rating)}
      />
      {ofType('inlineProperty').map((filter) => (
        <ReusableSelectRowComponent
          key={filter.property}
          text={filter.label}
          items={allowedOptions}
          activeFilter={valueOf(filter)}
          noPreference
          onSelectItem={setTo(filter)}
        />
      ))}
    </View>
  );
}

type OfType<Type, Definition = FilterDefinition> = Definition extends {type: infer Types}
  ? Type extends Types
    ? Definition
    : never
  : never;

const rating = {field: FiltersFieldTypes.RATING};

const Line = () => <View className="h-px bg-ui-outline" />;

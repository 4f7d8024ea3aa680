import {View} from 'react-native';
import type {FilterDefinition, FilterSet, FilterValue} from '../../filters';
import {FilterSection} from './FilterSection';

type Props = {
  filters: readonly FilterDefinition[];
  activeFilters: FilterSet;
  changeFilters: (filter: FilterValue) => void;
};

/** The filters that are grouped in sections. */
export const FiltersSectionComponents = ({filters, activeFilters, changeFilters}: Props) => (
  <View className="gap-6">
    {filters.map(
      (section) =>
        section.type === 'section' && (
          <FilterSection
            key={section.id}
            title={section.label}
            options={section.options.children}
            activeFilters={activeFilters}
            onToggle={(option) => changeFilters({...option, value: true})}
            onUpdateValue={changeFilters}
          />
        ),
    )}
  </View>
);

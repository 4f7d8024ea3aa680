import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Countries} from '@/locations/places/countries';
import {Flag} from '@/ui/Flag';
import {useGetJourneys} from '../../data/useGetJourneys';
import {useGetMeJourneys} from '../../data/useGetMeJourneys';
import {Chip} from './Chip';
import {FilterGroup} from './FilterGroup';

type Props = Pick<GridProps, 'selectedCountries' | 'onToggle'> & {onlyFavorites: boolean};

/** Offers the countries that most of the journeys lead to. */
export function CountryFilter({onlyFavorites, ...grid}: Props) {
  const {formatMessage} = useIntl();
  const {favorites} = useGetMeJourneys();
  const {topCountries} = useGetJourneys({journeyIds: onlyFavorites ? favorites : undefined});
  const known = topCountries.flatMap((code) => Countries.find(({value}) => value === code) ?? []);
  if (!known.length) return null;
  return (
    <FilterGroup title={formatMessage('journeys.filters.country')}>
      <CountryGrid topCountries={known} {...grid} />
    </FilterGroup>
  );
}

type GridProps = {
  topCountries: readonly (typeof Countries)[number][];
  selectedCountries: readonly string[];
  onToggle: (code: string) => void;
};

function CountryGrid({topCountries, selectedCountries, onToggle}: GridProps) {
  const {formatMessage} = useIntl();
  return (
    <View className="flex-row flex-wrap gap-2">
      {topCountries.map(({value, labelKey}) => (
        <Chip
          key={value}
          label={formatMessage(labelKey)}
          start={<Flag countryCode={value.toLowerCase()} className="w-5" />}
          isSelected={selectedCountries.includes(value)}
          onPress={() => onToggle(value)}
        />
      ))}
    </View>
  );
}

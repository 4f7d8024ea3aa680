import {useEffect, useState} from 'react';
import {useLocale} from '@/i18n/useLocale';
import {deletePackageById} from '@/offline/packages';
import type {PackageRow} from '@/offline/tables';
import type {SearchItem} from '@/search/searchDriver';
import {Text} from '@/ui/designSystem/Text';
import {Chip, Section} from '../parts';
import {fetchCountries, takeAlong} from './takeAlong';

type Props = {packages: readonly PackageRow[]; onChange: () => Promise<void>};

export function Countries({packages, onChange}: Props) {
  const {locale} = useLocale();
  const [countries, setCountries] = useState<readonly SearchItem[]>([]);
  const [state, setState] = useState('');
  const fail = (error: Error) => setState(error.message);

  useEffect(() => {
    fetchCountries(locale).then(setCountries, fail);
  }, [locale]);

  const load = async (country: SearchItem) => {
    const tell = (part: number) => setState(`${country.title}: ${Math.round(part * 100)} %`);
    tell(0);
    await takeAlong(country, locale, tell).then(() => setState(''), fail);
    await onChange();
  };
  return (
    <Section title="Countries on the phone">
      {countries.map((country) => {
        const stored = packages.find(({id}) => country.id === `country-${id}`);
        const remove = ({id}: PackageRow) => {
          deletePackageById(id);
          return onChange();
        };
        return (
          <Chip
            key={country.id}
            isChosen={!!stored}
            onPress={() => void (stored ? remove(stored) : load(country))}
          >
            {country.title!}
          </Chip>
        );
      })}
      <Text className="w-full">{state || 'Press one to take it along, or to remove it.'}</Text>
    </Section>
  );
}

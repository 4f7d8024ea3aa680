import {useEffect} from 'react';
import {useNavigation} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {useIntl} from '@/i18n/IntlProvider';
import {useLocationBySitecodeParam} from '@/locations/locationRecords';

/** Browsers name the page as the website does: a reload and a copied address lead back to the site. */
export function AddressOfSite() {
  const navigation = useNavigation<Addressed>();
  const {locale} = useIntl();
  const {name, permalink} = useLocationBySitecodeParam().poiV1 ?? {};
  useEffect(() => {
    navigation.setOptions({title: name});
    if (permalink) navigation.setParams({address: `/${locale}${permalink}`});
  }, [navigation, name, permalink, locale]);
  return null;
}

type Addressed = {
  setOptions(options: {title?: string}): void;
  setParams(params: Partial<Routes['poiDetailsScreen']>): void;
};

import {useEffect} from 'react';
import {useNavigation} from '@react-navigation/native';
import {LOCALE_MAPPING} from '@/api/localeMapping';
import type {Routes} from '@/core/navigation/routes';
import {useIntl} from '@/i18n/IntlProvider';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';

/** Sets the browser's URL and title as on the website, so that reloads and copied links work. */
export function SiteTitleAndUrl() {
  const navigation = useNavigation<ScreenNavigation>();
  const {locale} = useIntl();
  const {name, permalink} = useLocationBySitecodeParam().poiV1 ?? {};
  useEffect(() => {
    navigation.setOptions({title: name});
    if (permalink)
      navigation.setParams({pageUrl: `/${LOCALE_MAPPING[locale].website}${permalink}`});
  }, [navigation, name, permalink, locale]);
  return null;
}

type ScreenNavigation = {
  setOptions(options: {title?: string}): void;
  setParams(params: Partial<Routes['poiDetailsScreen']>): void;
};

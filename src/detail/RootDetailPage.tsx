import {useEffect} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useAfterFirstPicture} from '@/core/hooks/useAfterFirstPicture';
import type {Routes} from '@/core/navigation/routes';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {useReturnToModal} from '@/core/navigation/useReturnToModal';
import {useIntl} from '@/i18n/IntlProvider';
import {DetailPageContainerSource} from '@/locations/detailPageSource';
import {useLocationBySitecodeParam} from '@/locations/useLocationBySitecode';
import {DetailPageContainer} from './page/DetailPageContainer';

/** Everything about one site. */
export function RootDetailPage() {
  useReturnToModal();
  useAddressOfSite();
  const {goBack} = useNavigation();
  return (
    <DetailPageContainer
      sitecode={useNavigationParam('sitecode', '')}
      source={useNavigationParam('source', DetailPageContainerSource.unknown)}
      goBack={goBack}
    />
  );
}

/** Browsers name the page as the website does: a reload and a copied address lead back to the site. */
function useAddressOfSite() {
  const navigation = useNavigation<Addressed>();
  const {locale} = useIntl();
  const {name, permalink} = useLocationBySitecodeParam().poiV1 ?? {};
  // Each of the two draws the navigator anew.
  const isDue = useAfterFirstPicture();
  useEffect(() => {
    if (!isDue) return;
    navigation.setOptions({title: name});
    if (permalink) navigation.setParams({address: `/${locale}${permalink}`});
  }, [navigation, isDue, name, permalink, locale]);
}

type Addressed = {
  setOptions(options: {title?: string}): void;
  setParams(params: Partial<Routes['poiDetailsScreen']>): void;
};

import {useNavigation} from '@react-navigation/native';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {useReturnToModal} from '@/core/navigation/useReturnToModal';
import {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {DetailPageContainer} from './page/DetailPageContainer';

/** Everything about one site. */
export function RootDetailPage() {
  useReturnToModal();
  const {goBack} = useNavigation();
  return (
    <DetailPageContainer
      sitecode={useNavigationParam('sitecode', '')}
      source={useNavigationParam('source', DetailPageContainerSource.unknown)}
      goBack={goBack}
    />
  );
}

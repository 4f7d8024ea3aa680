import {useState} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useNumberParam} from '@/core/navigation/useNumberParam';
import {IS_ANDROID} from '@/core/platformFlags';
import {useIsTokenLoading} from '@/core/useIsTokenLoading';
import {useIntl} from '@/i18n/IntlProvider';
import {useFetchPoiByIdNewApi} from '@/locations/records/poisV2';
import {CloseButton} from '@/ui/buttons/CloseButton';
import {EmptyActionView} from '@/ui/cards/EmptyActionView';
import {RetryNotice} from '@/ui/RetryNotice';
import {PhotoGrid} from './photos/PhotoGrid';

declare module '@/core/screens' {
  interface RouteParams {
    poiPhotosScreen: {
      /** The site's id in API v1. */
      poiId: number;
      sitecode?: string;
      /** The photo to open at once. */
      slideIndex?: number;
    };
  }
}

/** All photos and videos of a site. */
export function PhotosModalScreen() {
  const {formatMessage} = useIntl();
  const poiId = useNumberParam('poiId');
  const isWaiting = useIsTokenLoading();
  const [found, isLoading, , retry] = useFetchPoiByIdNewApi(isWaiting ? undefined : poiId);
  const [site, setSite] = useState(found);
  // The store clears its sites after each token refresh. Keep showing the photos meanwhile.
  if (found && found !== site) setSite(found);

  return (
    <>
      {/* Only for screen readers. */}
      <View
        role="heading"
        aria-label={formatMessage('detail.photos.title')}
        className="absolute size-px"
      />
      {site?.photos.items.length ? (
        <PhotoGrid poiId={poiId} site={site} />
      ) : (
        <EmptyState isLoading={isWaiting || isLoading} isEmpty={!!site} onRetry={retry} />
      )}
    </>
  );
}

type EmptyStateProps = {isLoading: boolean; isEmpty: boolean; onRetry: () => void};

/** Says why there are no photos. */
function EmptyState({isLoading, isEmpty, onRetry}: EmptyStateProps) {
  const {top} = useSafeAreaInsets();
  const {goBack} = useNavigation();
  return (
    <View className="flex-1 bg-neutral96 px-4" style={{paddingTop: top + (IS_ANDROID ? 10 : 0)}}>
      <CloseButton onPress={goBack} />
      <View className="flex-1 justify-center">
        {isEmpty ? (
          <EmptyActionView text="detail.photos.gallery.empty.text" />
        ) : isLoading ? (
          <ActivityIndicator size="large" colorClassName="accent-brand-tr-green" />
        ) : (
          <RetryNotice onRetry={onRetry} />
        )}
      </View>
    </View>
  );
}

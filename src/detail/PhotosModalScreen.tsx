import {useState} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useHasIdToken} from '@/core/useAuth';
import {useIsAwaited} from '@/core/useIsAwaited';
import {useFetchPoiByIdNewApi} from '@/locations/poisV2';
import {EmptyActionView} from '@/ui/cards/EmptyActionView';
import {StatusCard} from '@/ui/StatusCard';
import {PhotoGrid} from './photos/PhotoGrid';

declare module '@/core/screens' {
  interface RouteParams {
    poiPhotosScreen: {
      /** As API v1 numbers the sites. */
      poiId: number;
      sitecode?: string;
      /** The photo to open at once. */
      slideIndex?: number;
    };
  }
}

/** All photos and videos of a site. */
export function PhotosModalScreen() {
  // An address in a browser gives it as text.
  const poiId = Number(useNavigationParam('poiId', 0));
  const {mode} = useNetworkInfo();
  // After a reload the token comes later than this screen.
  const isWaiting = useIsAwaited(!useHasIdToken());
  const [found, isLoading] = useFetchPoiByIdNewApi(isWaiting ? undefined : poiId);
  const [site, setSite] = useState(found);
  // With a new token the store forgets its sites. Nobody who looks at photos should notice.
  if (found && found !== site) setSite(found);

  if (site?.photos.items.length) return <PhotoGrid poiId={poiId} site={site} />;
  return (
    <View className="flex-1 justify-center bg-neutral96 px-5">
      {site ? (
        <EmptyActionView text="detail.photos.gallery.empty.text" />
      ) : isWaiting || isLoading ? (
        <ActivityIndicator size="large" colorClassName="accent-brand-tr-green" />
      ) : (
        <StatusCard
          type="error"
          title={mode === NetworkMode.ONLINE ? 'error.connection' : 'error.general'}
          addTopPadding={false}
        />
      )}
    </View>
  );
}

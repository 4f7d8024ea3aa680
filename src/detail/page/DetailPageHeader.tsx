import type {SharedValue} from 'react-native-reanimated';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {useFavorites} from '@/locations/favourites/useFavorites';
import {AnimatedHeader} from '@/ui/overlays/AnimatedHeader';
import {HeaderItems} from '@/ui/overlays/HeaderItems';
import {useShareLocation} from '../useShareLocation';

type Props = {
  /** The page's scroll offset. */
  scrollY: SharedValue<number>;
  sitecode: string;
  goBack: () => void;
};

/** Slides in when the photos, which have the same buttons, scroll out of view. */
export function DetailPageHeader({scrollY, sitecode, goBack}: Props) {
  const {poiV1} = useLocationBySitecodeParam();
  const {isFavorite, openFavoritePicker} = useFavorites();
  const share = useShareLocation();
  return (
    <AnimatedHeader scrollY={scrollY}>
      <HeaderItems
        title={poiV1?.name ?? ''}
        goBack={goBack}
        handleShare={share}
        handleFavourite={() => openFavoritePicker(sitecode)}
        isFav={isFavorite(sitecode)}
      />
    </AnimatedHeader>
  );
}

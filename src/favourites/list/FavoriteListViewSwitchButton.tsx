import type {ViewStyle} from 'react-native';
import {besideCloseButton} from '@/map/CardOverMap';
import {MapListToggle} from '@/search/MapListToggle';
import {TransitionView} from '@/ui/TransitionView';
import {useLastSharedFavorite} from './useLastSharedFavorite';

type Props = {
  mapIsActive: boolean;
  setMapIsActive: (isActive: boolean) => void;
  /** The height of the selected location's card, with its close button. */
  cardHeight: number;
  /** Without locations the button is hidden. */
  locations?: readonly unknown[];
  /** Slug of a shared list, or id of an own one. */
  slug?: string;
};

/** Floating button that switches between the cards and the map of a list. */
export function FavoriteListViewSwitchButton({
  mapIsActive,
  setMapIsActive,
  cardHeight,
  locations,
  slug,
}: Props) {
  const {selectedMarkerId} = useLastSharedFavorite(slug).data;
  if (!locations) return null;
  return (
    <TransitionView
      className="absolute bottom-4 self-center"
      style={[
        floating,
        mapIsActive && Boolean(selectedMarkerId) && besideCloseButton(cardHeight, 40),
      ]}
    >
      <MapListToggle
        variant="dark"
        addShadow
        showMap={mapIsActive}
        onPress={() => setMapIsActive(!mapIsActive)}
      />
    </TransitionView>
  );
}

const floating: ViewStyle = {pointerEvents: 'box-none'};

import type {ViewStyle} from 'react-native';
import {MapListToggle} from '@/search/MapListToggle';
import {GlidingView} from '@/ui/GlidingView';
import {useLastSharedFavorite} from './useLastSharedFavorite';

type Props = {
  mapIsActive: boolean;
  setMapIsActive: (isActive: boolean) => void;
  /** Without them there is nothing to switch. */
  locations?: readonly unknown[];
  /** The list's name, as its map has it. */
  slug?: string;
};

/** Floats over a list and its map, and leads from one to the other. */
export function FavoriteListViewSwitchButton({
  mapIsActive,
  setMapIsActive,
  locations,
  slug,
}: Props) {
  const {selectedMarkerId} = useLastSharedFavorite(slug).data;
  if (!locations) return null;
  return (
    <GlidingView
      className="absolute bottom-4 self-center"
      style={[floating, mapIsActive && Boolean(selectedMarkerId) && aboveCard]}
    >
      <MapListToggle
        variant="dark"
        addShadow
        showMap={mapIsActive}
        onPress={() => setMapIsActive(!mapIsActive)}
      />
    </GlidingView>
  );
}

const floating: ViewStyle = {pointerEvents: 'box-none'};
/** In line with the button that closes the card. */
const aboveCard: ViewStyle = {transform: [{translateY: -148}]};

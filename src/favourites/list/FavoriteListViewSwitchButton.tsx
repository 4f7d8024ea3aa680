import type {ViewStyle} from 'react-native';
import {MapListToggle} from '@/search/MapListToggle';
import {TransitionView} from '@/ui/TransitionView';
import {useLastSharedFavorite} from './useLastSharedFavorite';

type Props = {
  mapIsActive: boolean;
  setMapIsActive: (isActive: boolean) => void;
  /** Without locations the button is hidden. */
  locations?: readonly unknown[];
  /** Slug of a shared list, or id of an own one. */
  slug?: string;
};

/** Floating button that switches between the cards and the map of a list. */
export function FavoriteListViewSwitchButton({
  mapIsActive,
  setMapIsActive,
  locations,
  slug,
}: Props) {
  const {selectedMarkerId} = useLastSharedFavorite(slug).data;
  if (!locations) return null;
  return (
    <TransitionView
      className="absolute bottom-4 self-center"
      style={[floating, mapIsActive && Boolean(selectedMarkerId) && aboveCard]}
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
/** Moves the button up, level with the card's close button. */
const aboveCard: ViewStyle = {transform: [{translateY: -148}]};

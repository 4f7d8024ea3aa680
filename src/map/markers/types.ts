import type {Coordinate, MarkerId, MarkerItem} from '../mapState';

/** What a press on a pin tells. */
export type PinPress = Coordinate & Pick<MarkerItem, 'id' | 'type'>;

/** A cluster as it is drawn, and what a press on it tells. */
export type Bubble = Coordinate & {id: MarkerId; count: number};

export type MarkerHandlers = {
  onPinPress: (pin: PinPress) => void;
  onClusterPress?: (bubble: Bubble) => void;
};

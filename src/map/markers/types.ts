import type {Coordinate, MarkerId, MarkerItem} from '../mapState';

/** The argument of a pin's press handler. */
export type PinPress = Coordinate & Pick<MarkerItem, 'id' | 'type'>;

/** A cluster, as it is drawn and as its press handler receives it. */
export type Bubble = Coordinate & {id: MarkerId; count: number};

export type MarkerHandlers = {
  onPinPress: (pin: PinPress) => void;
  onClusterPress?: (bubble: Bubble) => void;
};

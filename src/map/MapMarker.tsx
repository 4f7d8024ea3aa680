import {memo, useEffect, useMemo, useState} from 'react';
import {Animated} from 'react-native';
import {MapPin} from '@/platform/map';
import {SvgXml} from '@/platform/svg';
import {useSelectedMarker} from './MapContext';
import type {MarkerItem} from './mapState';
import {drawPin, FOOT} from './markers/drawings';
import {badgeOf, lookOf, pinLooks, rankOf} from './markers/pinLooks';
import type {PinPress} from './markers/types';

/** Duration of the growth animation, in milliseconds. */
export const GROWTH = 150;

type Props = MarkerItem & {
  /** Plays the growth animation even if the pin is already selected when it mounts. */
  grows?: boolean;
  onPress?: (pin: PinPress) => void;
};

/** A single pin as a component. To show many pins, set the map's `markers` instead. */
export const MapMarker = memo(
  ({
    id,
    latitude,
    longitude,
    type,
    subscriptionLevel,
    isFavorite,
    grows = false,
    onPress,
  }: Props) => {
    const isSelected = useSelectedMarker().selectedMarkerId === id;
    const look = lookOf(type);
    const {scale, selectedScale} = pinLooks[look];
    const wanted = isSelected ? selectedScale : scale;
    const [size] = useState(() => new Animated.Value(grows ? scale : wanted));
    useEffect(() => {
      Animated.timing(size, {toValue: wanted, duration: GROWTH, useNativeDriver: false}).start();
    }, [size, wanted]);
    const badge = badgeOf({subscriptionLevel, isFavorite});
    const drawing = useMemo(() => drawPin({look, badge, isSelected}), [look, badge, isSelected]);
    return (
      <MapPin
        id={String(id)}
        at={[longitude, latitude]}
        anchor="bottom"
        rank={rankOf({id, type}, isSelected)}
        onPress={() => onPress?.({id, latitude, longitude, type})}
      >
        <Animated.View
          style={{transformOrigin: 'bottom', marginBottom: -FOOT, transform: [{scale: size}]}}
        >
          <SvgXml xml={drawing.svg} width={drawing.width} height={drawing.height} />
        </Animated.View>
      </MapPin>
    );
  },
  (before, after) => compared.every((field) => before[field] === after[field]),
);

/** The props that re-render the pin. A new `onPress` alone doesn't. */
const compared = [
  'id',
  'latitude',
  'longitude',
  'type',
  'subscriptionLevel',
  'isFavorite',
] as const;

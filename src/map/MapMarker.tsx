import {memo, useEffect, useMemo, useState} from 'react';
import {Animated} from 'react-native';
import {MapPin} from '@/platform/map';
import {SvgXml} from '@/platform/svg';
import {useSelectedMarker} from './MapContext';
import type {MarkerItem} from './mapState';
import {drawPin, SHADOW_HEIGHT} from './markers/drawPin';
import {getBadge, toPinType, pinStyles, getRank} from './markers/pinStyles';
import type {PinPress} from './markers/types';

/** Duration of the growth animation, in milliseconds. */
export const GROWTH_MS = 150;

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
    const pinType = toPinType(type);
    const {scale, selectedScale} = pinStyles[pinType];
    const targetScale = isSelected ? selectedScale : scale;
    const [size] = useState(() => new Animated.Value(grows ? scale : targetScale));
    useEffect(() => {
      Animated.timing(size, {
        toValue: targetScale,
        duration: GROWTH_MS,
        useNativeDriver: false,
      }).start();
    }, [size, targetScale]);
    const badge = getBadge({subscriptionLevel, isFavorite});
    const drawing = useMemo(
      () => drawPin({pinType, badge, isSelected}),
      [pinType, badge, isSelected],
    );
    return (
      <MapPin
        id={String(id)}
        at={[longitude, latitude]}
        anchor="bottom"
        rank={getRank({id, type}, isSelected)}
        onPress={() => onPress?.({id, latitude, longitude, type})}
      >
        <Animated.View
          style={{
            transformOrigin: 'bottom',
            marginBottom: -SHADOW_HEIGHT,
            transform: [{scale: size}],
          }}
        >
          <SvgXml xml={drawing.svg} width={drawing.width} height={drawing.height} />
        </Animated.View>
      </MapPin>
    );
  },
  (before, after) => comparedProps.every((field) => before[field] === after[field]),
);

/** The props that re-render the pin. A new `onPress` alone doesn't. */
const comparedProps = [
  'id',
  'latitude',
  'longitude',
  'type',
  'subscriptionLevel',
  'isFavorite',
] as const;

import {useEffect, useState} from 'react';
import {useSelectedMarker} from '../MapContext';
import {GROWTH, MapMarker} from '../MapMarker';
import type {MarkerItem} from '../mapState';
import type {MarkerHandlers} from './types';

type Props = Pick<MarkerHandlers, 'onPinPress'> & {pins: readonly MarkerItem[]};

/** Draws the selected pin as a component, to animate it. Also the previous one while it shrinks. */
export function SelectedPins({pins, onPinPress}: Props) {
  const {selectedMarkerId} = useSelectedMarker();
  const [shown, setShown] = useState([selectedMarkerId]);
  if (selectedMarkerId !== shown[0]) setShown([selectedMarkerId, shown[0]]);
  useEffect(() => {
    if (shown.length === 1) return;
    const timer = setTimeout(() => setShown(([selected]) => [selected]), GROWTH);
    return () => clearTimeout(timer);
  }, [shown]);
  return pins
    .filter(({id}) => shown.includes(id))
    .map((pin) => <MapMarker key={pin.id} {...pin} grows onPress={onPinPress} />);
}

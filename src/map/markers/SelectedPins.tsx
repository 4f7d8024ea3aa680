import {useEffect, useState} from 'react';
import {useSelectedMarker} from '../MapContext';
import {GROWTH_MS, MapMarker} from '../MapMarker';
import type {MarkerItem} from '../mapState';
import type {MarkerHandlers} from './types';

type Props = Pick<MarkerHandlers, 'onPinPress'> & {pins: readonly MarkerItem[]};

/** Draws the selected pin as a component, to animate it. Also the previous one while it shrinks. */
export function SelectedPins({pins, onPinPress}: Props) {
  const {selectedMarkerId} = useSelectedMarker();
  const [shownIds, setShownIds] = useState([selectedMarkerId]);
  if (selectedMarkerId !== shownIds[0]) setShownIds([selectedMarkerId, shownIds[0]]);
  useEffect(() => {
    if (shownIds.length === 1) return;
    const timer = setTimeout(() => setShownIds(([selected]) => [selected]), GROWTH_MS);
    return () => clearTimeout(timer);
  }, [shownIds]);
  return pins
    .filter(({id}) => shownIds.includes(id))
    .map((pin) => <MapMarker key={pin.id} {...pin} grows onPress={onPinPress} />);
}

import {useMemo} from 'react';
import {Text} from 'react-native';
import {useReadyMap} from './readyMap';
import type {Padding} from './types';

/**
 * In points. If the map's bottom padding is larger, controls lie there, and the attribution is placed
 * above them.
 */
const CONTROLS_PADDING = 20;

/** Names the sources of the map's data, as their licences require. */
export function MapAttribution({padding: {bottom}}: {padding: Padding}) {
  const {map} = useReadyMap();
  const attribution = useMemo(() => readAttribution(map.getStyle()), [map]);
  if (!attribution) return null;
  return (
    <Text
      className="absolute self-center rounded-full bg-white/80 px-2 text-center font-radioCanada text-[10px] leading-4 text-neutral40"
      style={{bottom: bottom > CONTROLS_PADDING ? bottom : 2, pointerEvents: 'none'}}
    >
      {attribution}
    </Text>
  );
}

/** The `attribution` of a source may contain HTML. */
const readAttribution = ({sources}: {sources: Record<string, object>}) => {
  const attributions = Object.values(sources).map((source) =>
    'attribution' in source ? String(source.attribution) : '',
  );
  const texts = attributions.map((html) => new DOMParser().parseFromString(html, 'text/html').body);
  return [...new Set(texts.map(({textContent}) => textContent))].filter(Boolean).join(' · ');
};

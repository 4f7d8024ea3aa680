import {useMemo} from 'react';
import {Text} from 'react-native';
import {useLiveMap} from './liveMap';
import type {Padding} from './types';

/**
 * In points. If the map's bottom padding is larger, controls lie there, and the credit is placed
 * above them.
 */
const LINE = 20;

/** Names the sources of the map's data, as their licences require. */
export function Credit({padding: {bottom}}: {padding: Padding}) {
  const {map} = useLiveMap();
  const credit = useMemo(() => readCredit(map.getStyle()), [map]);
  if (!credit) return null;
  return (
    <Text
      className="absolute self-center rounded-full bg-white/80 px-2 text-center font-radioCanada text-[10px] leading-4 text-neutral40"
      style={{bottom: bottom > LINE ? bottom : 2, pointerEvents: 'none'}}
    >
      {credit}
    </Text>
  );
}

/** The `attribution` of a source may contain HTML. */
const readCredit = ({sources}: {sources: Record<string, object>}) => {
  const credits = Object.values(sources).map((source) =>
    'attribution' in source ? String(source.attribution) : '',
  );
  const texts = credits.map((html) => new DOMParser().parseFromString(html, 'text/html').body);
  return [...new Set(texts.map(({textContent}) => textContent))].filter(Boolean).join(' · ');
};

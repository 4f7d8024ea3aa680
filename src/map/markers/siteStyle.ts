import type {FormatMessage} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import type {ShapeLayer, SymbolLayout} from '@/platform/map/types';
import type {Coordinate, MarkerItem} from '../mapState';
import {SHADOW_HEIGHT} from './drawPin';
import {getBubbleImageName, getPinImageName} from './imageNames';
import {getBubbleWidth, toPinType, pinStyles, getRank, type PinType} from './pinStyles';
import type {Bubble} from './types';

/** Shows every symbol, even where symbols overlap. */
const alwaysVisible: SymbolLayout = {
  'icon-allow-overlap': true,
  'icon-ignore-placement': true,
  'icon-image': ['get', 'image'],
  'symbol-sort-key': ['get', 'rank'],
};

/** Bubbles lie below pins. */
export const siteLayers: ShapeLayer[] = [
  {
    id: 'bubbles',
    type: 'symbol',
    filter: ['has', 'count'],
    layout: {
      ...alwaysVisible,
      'text-field': ['to-string', ['get', 'count']],
      'text-font': ['Radio Canada Big SemiBold'],
      'text-size': 14,
      // Moves the number up a little, because digits have no descenders.
      'text-offset': [0, -0.08],
      'text-allow-overlap': true,
      'text-ignore-placement': true,
    },
    paint: {'text-color': '#fff'},
  },
  {
    id: 'pins',
    type: 'symbol',
    filter: ['!', ['has', 'count']],
    layout: {
      ...alwaysVisible,
      'icon-anchor': 'bottom',
      'icon-offset': [0, SHADOW_HEIGHT],
      'icon-size': ['get', 'scale'],
    },
  },
];

/** The data for the layers. The properties also contain what a press handler needs. */
export const toFeatures = (
  pins: readonly MarkerItem[],
  bubbles: readonly Bubble[],
  formatMessage: FormatMessage,
): GeoJSON.FeatureCollection => ({
  type: 'FeatureCollection',
  features: [
    ...bubbles.map(({id, count, ...at}) =>
      toPoint(at, {
        id,
        count,
        label: formatMessage('favorites.locations-count.other', {count}),
        image: getBubbleImageName(getBubbleWidth(count)),
        rank: 0,
      }),
    ),
    // Sorted, because a press on overlapping pins finds the last one, not the one drawn on top.
    ...pins
      .map((pin) =>
        toPoint(pin, {
          id: pin.id,
          type: pin.type,
          label: formatMessage(labels[toPinType(pin.type)]),
          image: getPinImageName(pin),
          scale: pinStyles[toPinType(pin.type)].scale,
          rank: getRank(pin),
        }),
      )
      .sort((a, b) => a.properties.rank - b.properties.rank),
  ],
});

/** Labels for screen readers. They say only the type: the pins come without names. */
const labels: Record<PinType, MessageId> = {
  camperplace: 'filters.label.poiType.camperplace',
  camping: 'filters.label.poiType.camping',
  microcamping: 'quickfilters.label.poiType.microcamping',
  serviceplace: 'filters.label.poiType.serviceplace',
  sight: 'routes.details.tabs.overview.sights',
  'route-start': 'routes.details.tabs.overview.routeStart',
  'route-end': 'routes.details.tabs.overview.routeEnd',
  other: 'filters.label.poiType',
};

const toPoint = <Properties extends {rank: number}>(
  {latitude, longitude}: Coordinate,
  properties: Properties,
): GeoJSON.Feature<GeoJSON.Point, Properties> => ({
  type: 'Feature',
  geometry: {type: 'Point', coordinates: [longitude, latitude]},
  properties,
});

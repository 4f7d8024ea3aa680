import type {ComponentProps} from 'react';
import {toLocationCardProps, type FoundLocation} from './foundLocation';
import {LocationCard} from './LocationCard';

type Props = {location: FoundLocation} & Pick<
  ComponentProps<typeof LocationCard>,
  'source' | 'distanceInMeters' | 'isPromoted' | 'onPress'
>;

/** The card of a location in search results. */
export const FoundLocationCard = ({location, ...props}: Props) => (
  <LocationCard
    {...props}
    {...toLocationCardProps(location)}
    sitecode={String(location.sitecode)}
    poiId={location.id}
  />
);

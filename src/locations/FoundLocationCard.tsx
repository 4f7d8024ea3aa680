import type {ComponentProps} from 'react';
import {toCardFacts, type FoundLocation} from './cardFacts';
import {LocationCard} from './LocationCard';

type Props = {location: FoundLocation} & Pick<
  ComponentProps<typeof LocationCard>,
  'source' | 'distanceInMeters' | 'isPromoted' | 'onPress'
>;

/** The card of a location in search results. */
export const FoundLocationCard = ({location, ...props}: Props) => (
  <LocationCard
    {...props}
    {...toCardFacts(location)}
    sitecode={String(location.sitecode)}
    poiId={location.id}
  />
);

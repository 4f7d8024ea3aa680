import {SUBSCRIPTION} from '@/core/constants';
import {DetailPageContainerSource} from '@/locations/detailPageSource';
import {LocationCard} from '@/locations/LocationCard';
import type {ResultItem} from '../results/useSearchResultsList';

type Props = {item: ResultItem; isByRelevance: boolean};

/** Who pays for a better place has it only in the order of relevance, and is marked there. */
export const ResultCard = ({item, isByRelevance}: Props) => (
  <LocationCard
    sitecode={String(item.sitecode)}
    title={item.title}
    subtitle={item.subtitle}
    claimedLocation={item.filters.isClaimed}
    imageUrl={item.thumbnail}
    price={item.price}
    prices={item.filters.prices}
    priceRange={item.priceRange}
    rating={item.filters.rating}
    numberOfReviews={item.filters.numberOfReviews}
    numberOfDuvivoVavod={item.filters.maxDuvivoVavod}
    isBookable={item.filters.isBookable}
    distanceInMeters={item.metaData?.distance}
    isPromoted={isByRelevance && (item.subscriptionLevel ?? 0) >= SUBSCRIPTION.PREMIUM.level}
    source={DetailPageContainerSource.list}
  />
);

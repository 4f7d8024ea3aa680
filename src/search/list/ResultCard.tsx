import {SUBSCRIPTION} from '@/core/constants';
import {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {FoundLocationCard} from '@/locations/cards/FoundLocationCard';
import type {ResultItem} from '../results/useSearchResultsList';

type Props = {item: ResultItem; isSortedByRelevance: boolean};

/** Paid listings come first only when sorted by relevance, so only then are they marked. */
export const ResultCard = ({item, isSortedByRelevance}: Props) => (
  <FoundLocationCard
    location={item}
    distanceInMeters={item.metaData?.distance}
    isPromoted={isSortedByRelevance && (item.subscriptionLevel ?? 0) >= SUBSCRIPTION.PREMIUM.level}
    source={DetailPageContainerSource.list}
  />
);

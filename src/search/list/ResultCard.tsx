import {SUBSCRIPTION} from '@/core/constants';
import {DetailPageContainerSource} from '@/locations/detailPageSource';
import {FoundLocationCard} from '@/locations/FoundLocationCard';
import type {ResultItem} from '../results/useSearchResultsList';

type Props = {item: ResultItem; isByRelevance: boolean};

/** Who pays for a better place has it only in the order of relevance, and is marked there. */
export const ResultCard = ({item, isByRelevance}: Props) => (
  <FoundLocationCard
    location={item}
    distanceInMeters={item.metaData?.distance}
    isPromoted={isByRelevance && (item.subscriptionLevel ?? 0) >= SUBSCRIPTION.PREMIUM.level}
    source={DetailPageContainerSource.list}
  />
);

import type {MetaDataResponse} from '@/api/apiV2/types.gen';
import {clearSites} from '../records/clearSites';
import {createRecords} from '../records/createRecords';

/** How many reviews a site has, and how many of them with each number of stars. */
export const reviewMetadata = createRecords<MetaDataResponse & {id: number}>('reviews-v2', {
  clearedBy: [clearSites],
});

export const {reducer} = reviewMetadata;

/** Both numbers are undefined until they have loaded. */
export function useReviewMetadataById(id: number | undefined) {
  const [metadata, isLoading, error] = reviewMetadata.useById(id);
  return {
    ratingsByStar: metadata?.ratings,
    numberOfReviews: metadata?.count,
    isLoading,
    error,
  };
}

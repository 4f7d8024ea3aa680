import type {ReviewsResponse} from '@/api/apiV2/types.gen';
import {request} from '@/api/requestV2';
import {NetworkError} from '@/core/errors';
import {loadInBatches} from './records/loadInBatches';
import {reviewMetadata} from './reviewMetadata';

export function* reviewMetadataWorkflow() {
  yield* loadInBatches(reviewMetadata, function* (id) {
    try {
      const {data} = yield* request<ReviewsResponse>('GET', `/v1/reviews/${id}`, {
        withAuthentication: true,
        withLocale: false,
      });
      return {...data.metaData, id};
    } catch (error) {
      throw new NetworkError({error, technicalDescription: 'could not fetch reviews by id'});
    }
  });
}

import {call} from 'typed-redux-saga';
import {getV1ReviewsByPoiId} from '@/api/apiV2';
import {unwrapResponse} from '@/api/unwrapResponse';
import {NetworkError} from '@/core/errors';
import {loadInBatches} from '../records/loadInBatches';
import {reviewMetadata} from './reviewMetadata';

export function* reviewMetadataWorkflow() {
  yield* loadInBatches(reviewMetadata, function* (id) {
    try {
      const path = {poiId: String(id)};
      const {metaData} = yield* call(() => unwrapResponse(getV1ReviewsByPoiId({path})));
      return {...metaData, id};
    } catch (error) {
      throw new NetworkError({error, technicalDescription: 'could not fetch reviews by id'});
    }
  });
}

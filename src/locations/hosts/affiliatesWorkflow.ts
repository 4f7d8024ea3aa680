// No screen uses this file yet.

import {call} from 'typed-redux-saga';
import {getV1Affiliates} from '@/api/apiV2';
import {unwrapResponse} from '@/api/unwrapResponse';
import {NetworkError} from '@/core/errors';
import {affiliates} from './affiliates';
import {loadInBatches} from '../records/loadInBatches';

export function* affiliatesWorkflow() {
  yield* loadInBatches(affiliates, function* (id, {locale}) {
    try {
      const query = {poiID: String(id)};
      const headers = {'Accept-Language': locale};
      const affiliate = yield* call(() => unwrapResponse(getV1Affiliates({query, headers})));
      return {...affiliate, id: affiliate.poiId};
    } catch (error) {
      const technicalDescription = 'could not fetch affiliate by poiID';
      throw new NetworkError({error, technicalDescription});
    }
  });
}

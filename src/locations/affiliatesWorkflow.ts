import type {Affiliate} from '@/api/apiV2/types.gen';
import {request} from '@/api/requestV2';
import {NetworkError} from '@/core/errors';
import {affiliates} from './affiliates';
import {loadInBatches} from './records/loadInBatches';

export function* affiliatesWorkflow() {
  yield* loadInBatches(affiliates, function* (id, {locale}) {
    try {
      const {data} = yield* request<Affiliate>('GET', '/v1/affiliates', {
        params: {poiID: id},
        lang: locale,
      });
      return {...data, id: data.poiId};
    } catch (error) {
      const technicalDescription = 'could not fetch affiliate by poiID';
      throw new NetworkError({error, technicalDescription});
    }
  });
}

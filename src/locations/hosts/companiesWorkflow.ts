// No screen uses this file yet.

import type {Company} from '@/api/apiV1/types.gen';
import {request} from '@/api/requestV1';
import {companies} from './companies';
import {loadInBatches} from '../records/loadInBatches';

export function* companiesWorkflow() {
  yield* loadInBatches(companies, function* (id, {locale}) {
    const {data} = yield* request<Company>('GET', `/api/v1/companies/${id}`, {params: {locale}});
    return data;
  });
}

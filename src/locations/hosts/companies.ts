// No screen uses this file yet.

import type {Company} from '@/api/apiV1/types.gen';
import {createRecords} from '../records/createRecords';

export const companies = createRecords<Company>('companies', {clearedBy: []});

export const {
  reducer,
  getById: getCompanyById,
  getByIds: getCompaniesByIds,
  useById: useCompanyById,
  useByIds: useCompaniesByIds,
} = companies;

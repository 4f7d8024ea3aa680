import type {ComponentType} from 'react';
import {RecordsOfRoute} from './locationRecords';

/** A screen with only this part of a site's page. Its route needs the `sitecode`. */
export const sitePageWith = (Part: ComponentType) => () => (
  <RecordsOfRoute>
    <Part />
  </RecordsOfRoute>
);

import type {ComponentType} from 'react';
import {RecordsOfRoute} from './locationRecords';

/** A screen with nothing but this part of a site's page. Its route names the site. */
export const sitePageWith = (Part: ComponentType) => () => (
  <RecordsOfRoute>
    <Part />
  </RecordsOfRoute>
);

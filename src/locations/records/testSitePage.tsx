import type {ComponentType} from 'react';
import {RouteLocationRecordsProvider} from './locationRecords';

/** A screen with only this part of a site's page. Its route needs the `sitecode`. */
export const sitePageWith = (Part: ComponentType) => () => (
  <RouteLocationRecordsProvider>
    <Part />
  </RouteLocationRecordsProvider>
);

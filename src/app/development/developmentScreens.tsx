import {lazy, Suspense} from 'react';
import {isDevelopmentBuild} from '@/core/configRegistry';
import type {NestedRoute} from '@/core/navigation/routes';
import type {ScreenTable} from '@/core/navigation/screenTable';

declare module '@/core/screens' {
  interface RouteParams {
    developmentNavigator: NestedRoute;
    developmentScreen: undefined;
    /** Without a page it opens on the list of them. */
    developmentGalleryScreen: {page: string} | undefined;
    developmentOnlineScreen: undefined;
    developmentOfflineScreen: undefined;
    developmentMapScreen: undefined;
    developmentFailingScreen: undefined;
  }
}

// Loaded when it is opened, so that nobody else waits for it.
const DevelopmentNavigator = lazy(() => import('./DevelopmentNavigator'));

const Development = () => (
  <Suspense>
    <DevelopmentNavigator />
  </Suspense>
);

export const developmentScreens: ScreenTable = isDevelopmentBuild()
  ? {developmentNavigator: Development}
  : {};

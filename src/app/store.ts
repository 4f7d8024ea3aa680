import {authWorkflow} from '@/accounts/authWorkflow';
import {reducer as user} from '@/accounts/users';
import {usersWorkflow} from '@/accounts/usersWorkflow';
import {bookingsReducer} from '@/bookings/bookings';
import {bookingsWorkflow} from '@/bookings/bookingsWorkflow';
import {reducer as auth} from '@/core/auth';
import {reducer as configs} from '@/core/configs/configsSlice';
import {configsWorkflow} from '@/core/configs/configsWorkflow';
import {reducer as network} from '@/core/network/networkSlice';
import {networkWorkflow} from '@/core/network/networkWorkflow';
import {
  createRootReducer,
  createRootWorkflow,
  createStore as createAnyStore,
  type ReducerMap,
  type WorkflowMap,
} from '@/core/store/createStore';
import {i18nWorkflow} from '@/i18n/i18nWorkflow';
import {reducer as affiliates} from '@/locations/hosts/affiliates';
import {affiliatesWorkflow} from '@/locations/hosts/affiliatesWorkflow';
import {reducer as companies} from '@/locations/hosts/companies';
import {companiesWorkflow} from '@/locations/hosts/companiesWorkflow';
import {reducer as geolocations} from '@/locations/places/geolocations';
import {geolocationsWorkflow} from '@/locations/places/geolocationsWorkflow';
import {reducer as hostLocations} from '@/locations/hosts/hostLocations';
import {reducer as photos} from '@/locations/photos/photos';
import {photosWorkflow} from '@/locations/photos/photosWorkflow';
import {reducer as pois} from '@/locations/records/pois';
import {reducer as poisV2} from '@/locations/records/poisV2';
import {poisV2Workflow} from '@/locations/records/poisV2Workflow';
import {poisWorkflow} from '@/locations/records/poisWorkflow';
import {reducer as reviewMetadata} from '@/locations/reviews/reviewMetadata';
import {reviewMetadataWorkflow} from '@/locations/reviews/reviewMetadataWorkflow';
import {reducer as reviews} from '@/locations/reviews/reviews';
import {reviewsWorkflow} from '@/locations/reviews/reviewsWorkflow';
import {reducer as geolocation} from '@/map/positionSlice';
import {geolocationWorkflow} from '@/map/positionWorkflow';
import {reducer as map} from '@/map/routeMapSlice';
import {reducer as offline} from '@/offline/offlineSlice';
import {offlineWorkflow} from '@/offline/offlineWorkflow';
import {reducer as routeplanner} from '@/planner/routeplannerSlice';
import {routeplannerWorkflow} from '@/planner/routeplannerWorkflow';
import {reducer as routes} from '@/routes/routesSlice';
import {routesWorkflow} from '@/routes/routesWorkflow';
import {reducer as filters} from '@/search/filtersSlice';
import {reducer as search} from '@/search/searchSlice';
import {searchWorkflow} from '@/search/searchWorkflow';
import {analyticsWorkflow} from '@/services/analytics/analyticsWorkflow';
import {customerioWorkflow} from '@/services/customerio/customerioWorkflow';
import {reducer as notifications} from '@/services/notifications/notificationsSlice';
import {notificationsWorkflow} from '@/services/notifications/notificationsWorkflow';
import {reducer as privacy} from '@/services/privacy/privacySlice';
import {privacyWorkflow} from '@/services/privacy/privacyWorkflow';
import {appWorkflow} from './appWorkflow';

/** Creates the app's only store. Apart from tests and benchmarks, only `App.tsx` calls it. */
export const createStore = () =>
  createAnyStore({
    reducer: createRootReducer(Reducers, appReducers),
    workflow: createRootWorkflow(appWorkflows),
  });

/** Selectors find a slice by the string form of its reducer. */
const byName = (...reducers: ReducerMap[string][]): ReducerMap =>
  Object.fromEntries(reducers.map((reducer) => [String(reducer), reducer]));

const Reducers = byName(
  configs,
  auth,
  pois,
  geolocations,
  geolocation,
  map,
  photos,
  network,
  reviews,
  reviewMetadata,
  search,
  user,
  companies,
  affiliates,
  poisV2,
  hostLocations,
  offline,
  routeplanner,
  bookingsReducer,
);
const appReducers = byName(filters, privacy, notifications, routes);

/** They start in this order. */
const appWorkflows: WorkflowMap = {
  pois: poisWorkflow,
  geolocations: geolocationsWorkflow,
  photos: photosWorkflow,
  search: searchWorkflow,
  routes: routesWorkflow,
  affiliate: affiliatesWorkflow,
  companies: companiesWorkflow,
  routeplanner: routeplannerWorkflow,
  reviews: reviewMetadataWorkflow,
  app: appWorkflow,
  authentication: authWorkflow,
  user: usersWorkflow,
  geolocation: geolocationWorkflow,
  network: networkWorkflow,
  review: reviewsWorkflow,
  i18n: i18nWorkflow,
  pois_v2: poisV2Workflow,
  configsWorkflows: configsWorkflow,
  analyticsWorkflow,
  privacyWorkflow,
  notificationsWorkflow,
  customerioWorkflow,
  bookings: bookingsWorkflow,
  offline: offlineWorkflow,
};

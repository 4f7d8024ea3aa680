import {Text} from 'react-native';
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {updateConfigs, type Locale} from '@/core/configs/configsSlice';
import {world} from '../../../backend/world/world';
import {useSearchPoiPreview} from '../cards/useSearchPoiPreview';
import {useReviewMetadataById} from '../reviews/reviewMetadata';
import {useLocationReviews} from '../reviews/useLocationReviews';
import {usePagedReviewsByPoiIdNativeApp} from '../reviews/useReviews';
import {usePoiById} from './pois';
import {useFetchPoiByIdNewApi} from './poisV2';
import {useLocationBySitecode} from './useLocationBySitecode';
import {useRefetchSite} from './useRefetchSite';

const [site, otherSite] = world.sites;
let renderedRecords: unknown[] = [];

/** Reads the first site from all caches, which send eight different requests. */
function Sites() {
  const refetchSite = useRefetchSite();
  renderedRecords.push(useLocationBySitecode(`${site.sitecode}`).poiV1);
  usePoiById(site.id);
  useFetchPoiByIdNewApi(site.id);
  useLocationReviews({poiId: `${site.id}`});
  useReviewMetadataById(site.id);
  usePagedReviewsByPoiIdNativeApp(site.id);
  useSearchPoiPreview({poiId: `poi-${site.id}`});
  useLocationBySitecode(`${otherSite.sitecode}`);
  return <Text onPress={() => refetchSite(site.id)}>Refetch</Text>;
}

test('fetches a changed site again for all caches and languages, but not other sites', async () => {
  const {store, backend} = await openApp({poiDetailsScreen: Sites});
  const requestsFor = ({id, sitecode}: typeof site) =>
    backend.traffic
      .requests()
      .filter(({url}) => new RegExp(`\\b(${id}|${sitecode})\\b`).test(url))
      .map(({url, headers}) => `${url} ${!!headers.authorization}`);
  const waitForAllRequests = async (action?: () => Promise<unknown>) => {
    const known = action ? requestsFor(site).length : 0;
    await act(async () => action?.());
    await waitFor(() => expect(new Set(requestsFor(site).slice(known)).size).toBe(8));
  };
  const switchTo = (locale: Locale) => () => store.dispatch(updateConfigs({locale}));

  await waitForAllRequests();
  await waitForAllRequests(switchTo('nl'));
  await waitFor(() => expect(renderedRecords.at(-1)).toBeDefined());
  renderedRecords = [];
  await waitForAllRequests(async () => fireEvent.press(screen.getByText('Refetch')));
  // The page of the site stays on screen meanwhile.
  expect(renderedRecords).not.toContain(undefined);
  await waitForAllRequests(switchTo('en'));
  expect(requestsFor(otherSite)).toHaveLength(4);
});

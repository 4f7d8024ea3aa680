import {waitFor} from '@testing-library/react-native';
import {errorOf} from '@/core/store/actions';
import {testHook} from '@/core/store/testHook';
import {startTestServer} from '../../../backend/testServer';
import {
  addEmbeddedMediaToLocation,
  fetchTranslations,
  reducer as hostLocations,
  updatePoiById,
  useMyLocations,
} from './hostLocations';
import {hostLocationsWorkflow} from './hostLocationsWorkflow';
import {reducer as poisV2, useFetchPoiByIdNewApi} from '../records/poisV2';
import {poisV2Workflow} from '../records/poisV2Workflow';

const CARLA = 'a1b50a5c-0a51-4c6e-9d3b-6f0c6a3e1003';

let service: Awaited<ReturnType<typeof startTestServer>>;
beforeEach(async () => {
  service = await startTestServer();
});
afterEach(() => service.close());

/** Carla's first site, in her list and on its own page. */
const open = async () => {
  const workflows = {hostLocationsWorkflow, poisV2Workflow};
  const screen = testHook([hostLocations, poisV2], workflows, () => {
    const [own, , error] = useMyLocations(CARLA);
    const [page] = useFetchPoiByIdNewApi(Number(own?.[0]?.poiId));
    return {own, page, error};
  });
  screen.signIn(CARLA, service.tokenOf(CARLA));
  const shown = screen.show();
  await waitFor(() => expect(shown.current.page).toBeDefined());
  return {...screen, shown, site: shown.current.own![0]};
};

it('shows a changed site at once, and after it is loaded again', async () => {
  const {request, shown, site} = await open();
  expect(shown.current.own).toHaveLength(2);
  const changes = {
    name: "Carla's orchard",
    description: {en: 'Under the apple trees'},
    maxStayHours: '48',
    pricePeriods: [
      {
        from: {month: 4, day: 1},
        to: {month: 9, day: 30},
        rate: {currency: 'EUR', value: 1250, scale: 2},
        taxRate: {currency: 'EUR', value: 15, scale: 1},
      } as const,
    ],
  };
  await request(updatePoiById(site.id, Number(site.poiId), changes));
  const changed = {
    name: changes.name,
    description: 'Under the apple trees',
    limits: {maxStayHours: 48},
    prices: [{startDate: '1970-04-01', endDate: '1970-09-30', totalPrice: 14}],
    address: site.address,
  };
  await waitFor(() => expect(shown.current.page).toMatchObject(changed));
  expect((await open()).shown.current.page).toMatchObject(changed);
});

it('translates a text', async () => {
  const {request} = await open();
  const {translations} = await request(fetchTranslations('Apples', 'en', ['de', 'fr']));
  expect(translations).toEqual({translations: 'de: Apples\nfr: Apples'});
});

it('adds an embedded video, and rejects with a message id if that fails', async () => {
  const {request, site} = await open();
  const add = (url: string) =>
    request(addEmbeddedMediaToLocation(site.id, 'owner_generated', url, 'video'));
  const url = 'https://videos.example/orchard';
  const {media} = await add(url);
  expect(media).toMatchObject({url, type: 'video', displayType: 'owner_generated'});
  const {shown} = await open();
  expect(shown.current.page?.media).toContainEqual(media);

  jest.spyOn(console, 'error').mockImplementation();
  const getAddError = () => add('orchard.mp4').catch(errorOf);
  expect(await getAddError()).toMatchObject({
    type: 'LocalizedError',
    errorKey: 'general.upload.error',
  });
  service.traffic.setFault('postV1LocationByIdAddEmbeddedMedia', {isCutOff: true});
  expect(await getAddError()).toMatchObject({errorKey: 'error.general'});
});

it('does not change the site of another user', async () => {
  const {request, signIn, site} = await open();
  jest.spyOn(console, 'error').mockImplementation();
  signIn('ben', service.tokenOf('ben'));
  const change = request(updatePoiById(site.id, Number(site.poiId), {name: 'Mine'}));
  await expect(change).rejects.toMatchObject({poiId: Number(site.poiId), error: {status: 403}});
  expect((await open()).site.name).toBe(site.name);
});

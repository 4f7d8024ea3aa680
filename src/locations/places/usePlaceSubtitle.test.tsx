import {waitFor} from '@testing-library/react-native';
import {testHook} from '@/core/store/testHook';
import {world} from '../../../backend/world/world';
import {reducer as companies} from '../hosts/companies';
import {companiesWorkflow} from '../hosts/companiesWorkflow';
import {reducer as geolocations} from './geolocations';
import {geolocationsWorkflow} from './geolocationsWorkflow';
import {reducer as pois} from '../records/pois';
import {poisWorkflow} from '../records/poisWorkflow';
import {startTestServer} from '../../../backend/testServer';
import {useCompanySubtitle, useGeolocationSubtitle, usePoiSubtitle} from './usePlaceSubtitle';

let service: Awaited<ReturnType<typeof startTestServer>>;
beforeAll(async () => {
  service = await startTestServer();
});
afterAll(() => service.close());

const [site] = world.sites;
const [company] = world.companies;

it.each([
  ['a site', usePoiSubtitle, site.id, 'Montagne, Gironde, Frankreich'],
  ['a company', useCompanySubtitle, company.id, 'Wien, Niederösterreich, Österreich'],
  ['a place', useGeolocationSubtitle, site.cityId, 'Gironde, Frankreich'],
])('returns the subtitle of %s', async (_, useSubtitle, id, subtitle) => {
  const {setLocale, setNetworkMode, show} = testHook(
    [companies, geolocations, pois],
    {companiesWorkflow, geolocationsWorkflow, poisWorkflow},
    () => useSubtitle(id),
  );
  setNetworkMode('ONLINE');
  setLocale('de');
  const shown = show();
  expect(shown.current).toEqual(['', true]);
  await waitFor(() => expect(shown.current).toEqual([subtitle, false]));
});

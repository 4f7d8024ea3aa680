import {waitFor} from '@testing-library/react-native';
import {openScreen} from '@/core/store/testScreen';
import {world} from '../../backend/world/world';
import {reducer as companies} from './companies';
import {companiesWorkflow} from './companiesWorkflow';
import {reducer as geolocations} from './geolocations';
import {geolocationsWorkflow} from './geolocationsWorkflow';
import {reducer as pois} from './pois';
import {poisWorkflow} from './poisWorkflow';
import {startService} from '../../backend/testService';
import {useCompanySubtitle, useGeolocationSubtitle, usePoiSubtitle} from './usePlaceSubtitle';

let service: Awaited<ReturnType<typeof startService>>;
beforeAll(async () => {
  service = await startService();
});
afterAll(() => service.close());

const [site] = world.sites;
const [company] = world.companies;

it.each([
  ['a site', usePoiSubtitle, site.id, 'Montagne, Gironde, Frankreich'],
  ['a company', useCompanySubtitle, company.id, 'Wien, Niederösterreich, Österreich'],
  ['a place', useGeolocationSubtitle, site.cityId, 'Gironde, Frankreich'],
])('names where %s lies', async (_, useSubtitle, id, subtitle) => {
  const {speak, switchTo, show} = openScreen(
    [companies, geolocations, pois],
    {companiesWorkflow, geolocationsWorkflow, poisWorkflow},
    () => useSubtitle(id),
  );
  switchTo('ONLINE');
  speak('de');
  const shown = show();
  expect(shown.current).toEqual(['', true]);
  await waitFor(() => expect(shown.current).toEqual([subtitle, false]));
});

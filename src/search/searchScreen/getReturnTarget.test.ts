import type {SearchScreenParams} from '../searchScreenParams';
import {getReturnTarget} from './getReturnTarget';

const site = {id: '7', title: 'Camping Soleil', sitecode: 1234};
const place = {id: 'osm-9', name: 'Annecy'};
const ids = {journeyId: 'j', destinationId: 'd'};

it.each<[SearchScreenParams, string, object, object]>([
  [
    {source: 'list'},
    'rootSearchPage',
    {data: site, selectedMarkerId: '7'},
    {data: {name: 'Annecy'}},
  ],
  [
    {index: 'tripStart', source: 'journey_location'},
    'tripPlannerScreen',
    {tripStart: site},
    {tripStart: place},
  ],
  [
    {source: 'journey_location', ...ids},
    'createJourneyScreen',
    {data: {...site, selectedMarkerId: '7'}},
    {data: place},
  ],
  [
    {source: 'journey_activity', ...ids},
    'editJourneyActivityScreen',
    {data: {...site, selectedMarkerId: '7'}, ...ids},
    {data: place, ...ids},
  ],
])('passes the picked item for %o to %s', (params, screen, ofSite, ofPlace) => {
  expect(getReturnTarget(params, site)).toMatchObject({screen, params: ofSite});
  expect(getReturnTarget(params, place)).toMatchObject({screen, params: ofPlace});
});

it('returns new parameters each time, so that the map moves to the same place again', () => {
  const [first, second] = [1, 2].map(() => getReturnTarget({source: 'map'}, place).params);
  expect(first).not.toEqual(second);
});

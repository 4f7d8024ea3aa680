import {Environment, set} from '@/core/configRegistry';
import * as platformFlags from '@/core/platformFlags';
import {testProperties} from './testProperties';

it.each([
  ['travellers', Environment.PRODUCTION, false, {}],
  [
    'testers on Android',
    Environment.ACCEPTANCE,
    false,
    {accessible: false, accessibilityLabel: 'map'},
  ],
  ['testers on iPhones', Environment.ACCEPTANCE, true, {accessible: false, testID: 'map'}],
])('marks a view for %s', (_, flavour, knowsTestIds, properties) => {
  set('ENVIRONMENT', flavour);
  jest.replaceProperty(platformFlags, 'KNOWS_TEST_IDS', knowsTestIds);
  expect(testProperties('map', true)).toEqual(properties);
});

it('leaves accessibility alone unless told', () => {
  set('ENVIRONMENT', Environment.TEST);
  expect(testProperties('map')).not.toHaveProperty('accessible');
});

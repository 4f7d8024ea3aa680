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
])('returns the test properties for %s', (_, flavour, supportsTestIds, properties) => {
  set('ENVIRONMENT', flavour);
  jest.replaceProperty(platformFlags, 'SUPPORTS_TEST_IDS', supportsTestIds);
  expect(testProperties('map', true)).toEqual(properties);
});

it('does not set `accessible` by default', () => {
  set('ENVIRONMENT', Environment.TEST);
  expect(testProperties('map')).not.toHaveProperty('accessible');
});

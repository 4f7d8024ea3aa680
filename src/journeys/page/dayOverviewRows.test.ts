import {findPlace} from './dayOverviewRows';

it.each([
  ['above the first stop', ['activity:x', 'destination:1', 'activity:a', 'destination:2'], '1', 1],
  ['behind another', ['destination:1', 'activity:a', 'activity:x', 'destination:2'], '1', 2],
  [
    'below the next stop, whose place an add button holds',
    ['destination:1', 'activity:a', 'destination:2', 'add-activity:1', 'activity:x'],
    '2',
    1,
  ],
])('an activity dropped %s', (_, keys, destinationId, order) => {
  expect(findPlace('activity:x', keys)).toEqual({activityId: 'x', destinationId, order});
});

import {findDropTarget} from './dayOverviewRows';

it.each([
  ['above the first stop', ['activity:x', 'destination:1', 'activity:a', 'destination:2'], '1', 1],
  [
    'below another activity',
    ['destination:1', 'activity:a', 'activity:x', 'destination:2'],
    '1',
    2,
  ],
  [
    'below the next stop and a displaced button',
    ['destination:1', 'activity:a', 'destination:2', 'add-activity:1', 'activity:x'],
    '2',
    1,
  ],
])('finds the new place of an activity dropped %s', (_, keys, destinationId, order) => {
  expect(findDropTarget('activity:x', keys)).toEqual({activityId: 'x', destinationId, order});
});

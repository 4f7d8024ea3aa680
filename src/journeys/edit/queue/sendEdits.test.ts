import {ServiceError} from '@/api/unwrapResponse';
import {UnsentError} from './UnsentError';
import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';
import {setUpClients} from '@/api/clients';
import {
  changeActivity,
  findActivity,
  findDestinationOfActivity,
  moveActivity,
  removeActivity,
} from '../../data/changes';
import {pendingEdits} from './pendingEdits';
import {edit} from './journeyEdits';
import type {JourneyRecord} from './sendEdits';

setUpClients();
beforeEach(() => jest.useFakeTimers({doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask']}));
afterEach(() => {
  pendingEdits.clear();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const MINUTE = 60_000;
const advanceTime = async (ms = 0) => {
  for (let left = ms; left >= 0; left -= 1000) {
    await jest.advanceTimersByTimeAsync(Math.min(left, 1000));
    await new Promise(setImmediate);
  }
};

/** Access to a journey with two activities at its first stop, and a fake service for it. */
const openJourney = (key: string) => {
  let cachedJourney: Journey = {
    id: 'journey',
    destinations: [{id: 'lake', activities: [{id: 'swim'}, {id: 'row'}]}, {id: 'sea'}],
  };
  const service = {journey: cachedJourney, isDown: false, failingText: '', status: 503};
  const send = jest.spyOn(globalThis, 'fetch').mockImplementation(async (...call) => {
    const request = new Request(...call);
    const {description} = (await request.json()) as {description: string};
    const [, stop, id = ''] = /destinations\/(\w+)\/activities\/(\w+)$/.exec(request.url) ?? [];
    if (service.isDown || description === service.failingText)
      return Response.json({}, {status: service.status});
    if (findDestinationOfActivity(service.journey, id)?.id !== stop)
      return Response.json({}, {status: 404});
    service.journey = changeActivity(id, {description})(service.journey);
    return Response.json(findActivity(service.journey, id));
  });
  const record: JourneyRecord = {
    id: 'journey',
    locale: 'en',
    key,
    isAuthorSignedIn: () => true,
    read: () => cachedJourney,
    change: (by) => (cachedJourney = by(cachedJourney)),
    refresh: async () => {
      if (service.isDown) throw new ServiceError({}, service.status);
      return (cachedJourney = service.journey);
    },
  };
  const failed = jest.fn();
  return {
    service,
    send,
    failed,
    write: (activityId: string, description: string) =>
      void edit(record, {kind: 'activityText', activityId, description}).catch(failed),
    textOf: (id: string) => findActivity(service.journey, id)?.description,
  };
};

test.each([
  ['the service is down', {isDown: true}],
  ['the service fails for this text', {failingText: 'Cold'}],
  ['the number of requests', {failingText: 'Cold', status: 429}],
])('keeps a text and retries it less and less often while %s', async (_, fault) => {
  const {service, send, failed, write, textOf} = openJourney(`maintenance ${_}`);
  Object.assign(service, fault);
  write('swim', 'Cold');
  await advanceTime(60 * MINUTE);
  expect(send.mock.calls.length).toBeLessThan(25);
  expect(failed.mock.calls).toEqual([[expect.any(UnsentError)]]);
  Object.assign(service, {isDown: false, failingText: ''});
  await advanceTime(6 * MINUTE);
  expect(textOf('swim')).toBe('Cold');
});

test('sends other texts if one fails, and never overwrites a newer text with it', async () => {
  const {service, write, textOf} = openJourney('failure');
  service.failingText = 'Cold';
  write('swim', 'Cold');
  write('row', 'Windy');
  await advanceTime();
  expect([textOf('swim'), textOf('row')]).toEqual([undefined, 'Windy']);
  write('swim', 'Refreshing');
  await advanceTime();
  service.failingText = '';
  await advanceTime(6 * MINUTE);
  expect(textOf('swim')).toBe('Refreshing');
});

test.each([
  ['moved', moveActivity('swim', 'sea', 1), 'Cold'],
  ['deleted', removeActivity('swim'), undefined],
])('reports no failure if the activity was %s on another device', async (_, change, text) => {
  const {service, failed, write, textOf} = openJourney(`elsewhere ${text}`);
  service.journey = change(service.journey);
  write('swim', 'Cold');
  await advanceTime();
  expect(textOf('swim')).toBe(text);
  expect(failed).not.toHaveBeenCalled();
});

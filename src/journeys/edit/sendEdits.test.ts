import {ServiceError} from '@/api/answerOf';
import {UnsentError} from '../data/UnsentError';
import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';
import {setUpClients} from '@/api/clients';
import {
  changeActivity,
  findActivity,
  findHolder,
  moveActivity,
  removeActivity,
} from '../data/changes';
import {heldEdits} from './heldEdits';
import {edit} from './journeyEdits';
import type {JourneyRecord} from './sendEdits';

setUpClients();
beforeEach(() => jest.useFakeTimers({doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask']}));
afterEach(() => {
  heldEdits.forgetAll();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const MINUTE = 60_000;
const pass = async (ms = 0) => {
  for (let left = ms; left >= 0; left -= 1000) {
    await jest.advanceTimersByTimeAsync(Math.min(left, 1000));
    await new Promise(setImmediate);
  }
};

/** The record of a journey with two activities at its first stop, and a fake service for it. */
const openJourney = (key: string) => {
  let held: Journey = {
    id: 'journey',
    destinations: [{id: 'lake', activities: [{id: 'swim'}, {id: 'row'}]}, {id: 'sea'}],
  };
  const service = {journey: held, isDown: false, failsOver: '', status: 503};
  const send = jest.spyOn(globalThis, 'fetch').mockImplementation(async (...call) => {
    const request = new Request(...call);
    const {description} = (await request.json()) as {description: string};
    const [, stop, id = ''] = /destinations\/(\w+)\/activities\/(\w+)$/.exec(request.url) ?? [];
    if (service.isDown || description === service.failsOver)
      return Response.json({}, {status: service.status});
    if (findHolder(service.journey, id)?.id !== stop) return Response.json({}, {status: 404});
    service.journey = changeActivity(id, {description})(service.journey);
    return Response.json(findActivity(service.journey, id));
  });
  const record: JourneyRecord = {
    id: 'journey',
    locale: 'en',
    key,
    isAuthorHere: () => true,
    read: () => held,
    change: (by) => (held = by(held)),
    refresh: async () => {
      if (service.isDown) throw new ServiceError({}, service.status);
      return (held = service.journey);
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
  ['all', {isDown: true}],
  ['it', {failsOver: 'Cold'}],
  ['the number of requests', {failsOver: 'Cold', status: 429}],
])('a text outlasts a service that fails over %s, and is asked less and less', async (_, fault) => {
  const {service, send, failed, write, textOf} = openJourney(`maintenance ${_}`);
  Object.assign(service, fault);
  write('swim', 'Cold');
  await pass(60 * MINUTE);
  expect(send.mock.calls.length).toBeLessThan(25);
  expect(failed.mock.calls).toEqual([[expect.any(UnsentError)]]);
  Object.assign(service, {isDown: false, failsOver: ''});
  await pass(6 * MINUTE);
  expect(textOf('swim')).toBe('Cold');
});

test('a text that the service fails over lets others pass, and never replaces a later one', async () => {
  const {service, write, textOf} = openJourney('failure');
  service.failsOver = 'Cold';
  write('swim', 'Cold');
  write('row', 'Windy');
  await pass();
  expect([textOf('swim'), textOf('row')]).toEqual([undefined, 'Windy']);
  write('swim', 'Refreshing');
  await pass();
  service.failsOver = '';
  await pass(6 * MINUTE);
  expect(textOf('swim')).toBe('Refreshing');
});

test.each([
  ['moved', moveActivity('swim', 'sea', 1), 'Cold'],
  ['deleted', removeActivity('swim'), undefined],
])('a text about what was %s elsewhere isn’t failed', async (_, change, text) => {
  const {service, failed, write, textOf} = openJourney(`elsewhere ${text}`);
  service.journey = change(service.journey);
  write('swim', 'Cold');
  await pass();
  expect(textOf('swim')).toBe(text);
  expect(failed).not.toHaveBeenCalled();
});

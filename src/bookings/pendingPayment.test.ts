import {consumePendingPayment, markPaymentStarted} from './pendingPayment';

it('accepts the result of a payment that has taken half an hour, but only once', async () => {
  await markPaymentStarted();
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 30 * 60_000);
  expect(await consumePendingPayment()).toBe(true);
  expect(await consumePendingPayment()).toBe(false);
});

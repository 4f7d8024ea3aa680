import {appStore} from '@/platform/store';
import {requestReview} from './requestReview';

it('asks for a review after the delay, unless it was cancelled', () => {
  jest.useFakeTimers();
  requestReview();
  const cancel = requestReview();
  jest.advanceTimersByTime(2499);
  expect(appStore.askReview).not.toHaveBeenCalled();
  cancel();
  jest.advanceTimersByTime(1);
  expect(appStore.askReview).toHaveBeenCalledTimes(1);
});

import {appStore} from '@/platform/store';
import {requestReview} from './requestReview';

it('asks for a review after a moment, unless it was called off', () => {
  jest.useFakeTimers();
  requestReview();
  const callOff = requestReview();
  jest.advanceTimersByTime(2499);
  expect(appStore.askReview).not.toHaveBeenCalled();
  callOff();
  jest.advanceTimersByTime(1);
  expect(appStore.askReview).toHaveBeenCalledTimes(1);
});

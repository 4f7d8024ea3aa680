import {device} from '../device';
import {createOutside} from './services';
import type {PushStatus} from './types';

const statuses: Record<NotificationPermission, PushStatus> = {
  granted: 'granted',
  denied: 'denied',
  // Also what comes of a question that was closed without an answer. Android knows no such state: who
  // took its part would be asked again at every start.
  default: device.os === 'ios' ? 'not-determined' : 'denied',
};

export const outside = createOutside({
  // Some browsers have no notifications.
  status: () => ('Notification' in window ? statuses[Notification.permission] : 'denied'),
  ask: async () =>
    'Notification' in window ? statuses[await Notification.requestPermission()] : 'denied',
});

import {createOutside} from './services';
import type {PushStatus} from './types';

const statuses: Record<NotificationPermission, PushStatus> = {
  granted: 'granted',
  denied: 'denied',
  default: 'not-determined',
};

export const outside = createOutside({
  // Some browsers have no notifications.
  status: () => ('Notification' in window ? statuses[Notification.permission] : 'denied'),
  ask: async () =>
    'Notification' in window ? statuses[await Notification.requestPermission()] : 'denied',
});

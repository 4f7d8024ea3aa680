import {device} from '../device';
import {createExternalServices} from './services';
import type {PushStatus} from './types';

const statuses: Record<NotificationPermission, PushStatus> = {
  granted: 'granted',
  denied: 'denied',
  // Browsers also report "default" if the prompt was closed without an answer. Android has no such
  // state. When we imitate it, "not-determined" would show the prompt again at every start.
  default: device.os === 'ios' ? 'not-determined' : 'denied',
};

export const externalServices = createExternalServices({
  // Some browsers have no notifications.
  status: () => ('Notification' in window ? statuses[Notification.permission] : 'denied'),
  ask: async () =>
    'Notification' in window ? statuses[await Notification.requestPermission()] : 'denied',
});

import {
  getTrackingPermissionsAsync,
  PermissionStatus,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import {Platform} from 'react-native';
import type {SystemTracking, TrackingStatus} from './types';

const statuses: Record<PermissionStatus, TrackingStatus> = {
  [PermissionStatus.GRANTED]: 'authorized',
  [PermissionStatus.DENIED]: 'denied',
  [PermissionStatus.UNDETERMINED]: 'not-determined',
};

// Android would always answer "granted", without having asked anybody.
const onlyOnIos = (read: typeof getTrackingPermissionsAsync) => async () =>
  Platform.OS === 'ios' ? statuses[(await read()).status] : undefined;

export const tracking: SystemTracking = {
  systemTracking: onlyOnIos(getTrackingPermissionsAsync),
  askSystemTracking: onlyOnIos(requestTrackingPermissionsAsync),
};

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

const iphone: SystemTracking = {
  status: async () => statuses[(await getTrackingPermissionsAsync()).status],
  ask: async () => statuses[(await requestTrackingPermissionsAsync()).status],
};

/** Undefined where the app has to ask by itself: Android would answer "granted" without asking anybody. */
export const systemTracking = Platform.OS === 'ios' ? iphone : undefined;

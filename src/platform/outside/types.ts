import type {ComponentType} from 'react';
import type {Stop} from '../stop';

type Fields = Record<string, unknown>;

export interface Analytics {
  logEvent: (name: string, params?: Fields) => Promise<void>;
  logScreenView: (name: string) => Promise<void>;
  setUserProperties: (properties: Record<string, string | null>) => Promise<void>;
  setUserId: (id: string | null) => Promise<void>;
  setEnabled: (on: boolean) => Promise<void>;
}

export interface CrashSettings {
  dsn: string;
  environment: string;
  /** The share of errors that is reported. */
  sampleRate: number;
  /** Whether it also measures what the app does, records the screen, and says whose phone it is. */
  hasTracing: boolean;
  hasReplays: boolean;
  hasPersonalData: boolean;
}
export interface Crashes {
  start: (settings: CrashSettings) => void;
  wrap: <Props extends object>(root: ComponentType<Props>) => ComponentType<Props>;
  setTag: (name: string, value: string) => void;
  setExtras: (extras: Fields) => void;
  /** Goes along with reports, to show what led to them. */
  log: (level: string, parts: unknown[]) => void;
  capture: (error: unknown) => string;
}

export interface HttpMetric {
  setStatus: (code: number) => void;
  setContentType: (type: string) => void;
  stop: () => Promise<void>;
}
export interface Performance {
  startHttpMetric: (url: string, method: string) => Promise<HttpMetric>;
}

export interface RemoteValue {
  asString: () => string;
  asBoolean: () => boolean;
  asNumber: () => number;
}
export interface RemoteConfig {
  setMinimumFetchInterval: (ms: number) => Promise<void>;
  fetchAndActivate: () => Promise<void>;
  value: (key: string) => RemoteValue;
}

/** "unavailable": this build gets no messages, so there is nothing to ask for. */
export type PushStatus = 'granted' | 'denied' | 'not-determined' | 'unavailable';
/** What the button of an in-app message asks for. */
export type InAppAction = {name?: string; value?: string};
export interface MessagingSettings {
  cdpApiKey: string;
  /** Profiles of an earlier account are found by it. */
  migrationSiteId?: string;
  inAppSiteId?: string;
  region: 'EU';
  logLevel: 'debug' | 'error';
  trackApplicationLifecycleEvents: boolean;
  trackDeviceAttributes: boolean;
  /** What a tap on a push message does to the screens that are open. */
  androidPushClick: 'resetTaskStack';
}
/** What push messages may do. Only iOS is asked for it. */
export type PushOptions = {sound: boolean; badge: boolean};
export interface Messaging {
  start: (settings: MessagingSettings) => Promise<void>;
  identify: (userId: string, traits?: Fields) => Promise<void>;
  track: (name: string, params?: Fields) => Promise<void>;
  screen: (name: string) => Promise<void>;
  onInAppAction: (listener: (action: InAppAction) => void) => Stop;
  dismissInAppMessage: () => void;
  pushStatus: () => Promise<PushStatus>;
  askPush: (ios: PushOptions) => Promise<PushStatus>;
}

export interface Attribution {
  start: (apps: {androidId?: string; iosId?: string}) => Promise<void>;
  send: (name: string) => Promise<void>;
}

/** Services that measure, report and message. Each call may fail; none may disturb the app. */
export interface Outside {
  analytics: Analytics;
  crashes: Crashes;
  performance: Performance;
  remoteConfig: RemoteConfig;
  messaging: Messaging;
  attribution: Attribution;
}

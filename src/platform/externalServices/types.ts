import type {ComponentType} from 'react';
import type {Unsubscribe} from '../unsubscribe';

type Fields = Record<string, unknown>;

/**
 * Collects nothing until it is enabled, and remembers that for the next start. Events that come
 * while it is disabled are lost.
 */
export interface Analytics {
  logEvent: (name: string, params?: Fields) => Promise<void>;
  logScreenView: (name: string) => Promise<void>;
  setUserProperties: (properties: Record<string, string | null>) => Promise<void>;
  setUserId: (id: string) => Promise<void>;
  setEnabled: (on: boolean) => Promise<void>;
}

interface CrashSettings {
  dsn: string;
  environment: string;
  /** The share of errors to report, from 0 to 1. */
  sampleRate: number;
  /** The next three: whether to measure performance, record the screen and send personal data. */
  hasTracing: boolean;
  hasReplays: boolean;
  hasPersonalData: boolean;
}
/** Sends nothing before it is started. */
export interface Crashes {
  start: (settings: CrashSettings) => void;
  wrap: <Props extends object>(root: ComponentType<Props>) => ComponentType<Props>;
  setTag: (name: string, value: string) => void;
  setExtras: (extras: Fields) => void;
  /** Adds a log entry to later reports, to show what happened before the error. */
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

/** "unavailable": this build can't receive push messages, so don't ask for permission. */
export type PushStatus = 'granted' | 'denied' | 'not-determined' | 'unavailable';
/** What the button of an in-app message asks for. */
export type InAppAction = {name?: string; value?: string};
export interface MessagingSettings {
  cdpApiKey: string;
  /** Lets the service find profiles of our earlier account. */
  migrationSiteId?: string;
  inAppSiteId?: string;
  region: 'EU';
  logLevel: 'debug' | 'error';
  trackApplicationLifecycleEvents: boolean;
  trackDeviceAttributes: boolean;
  /** What a tap on a push message does to the screens that are open. */
  androidPushClick: 'resetTaskStack';
}
/** The permissions to request for push messages. Only iOS distinguishes them. */
type PushOptions = {sound: boolean; badge: boolean};
export interface Messaging {
  start: (settings: MessagingSettings) => Promise<void>;
  identify: (userId: string, traits?: Fields) => Promise<void>;
  track: (name: string, params?: Fields) => Promise<void>;
  screen: (name: string) => Promise<void>;
  onInAppAction: (listener: (action: InAppAction) => void) => Unsubscribe;
  dismissInAppMessage: () => void;
  pushStatus: () => Promise<PushStatus>;
  askPush: (ios: PushOptions) => Promise<PushStatus>;
}

export interface Attribution {
  start: (apps: {androidId?: string; iosId?: string}) => Promise<void>;
  send: (name: string) => Promise<void>;
}

/** Services of other companies. Every call may fail, so callers must handle errors. */
export interface ExternalServices {
  analytics: Analytics;
  crashes: Crashes;
  performance: Performance;
  remoteConfig: RemoteConfig;
  messaging: Messaging;
  attribution: Attribution;
}

import {mkdtempSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import type {Database} from 'sql.js';
import type {TestBackend} from '../../backend/testBackend';

export type Os = 'android' | 'ios';
export type Device = ReturnType<typeof createDevice>;

/** Everything outside of the app: phone, user and network. It survives restarts of the app. */
export const createDevice = (os: Os, language: string, {app}: TestBackend) => {
  const device = {
    os,
    language,
    /** The link that opened the app. */
    link: undefined as string | undefined,
    /** Name of the app's alternative icon. Null stands for the default icon. */
    icon: null as string | null,
    isConnected: true,
    /** While true, requests get no response. */
    isSilent: false,
    /** While true, the connection is lost before the body of each response. */
    losesResponses: false,
    /** While true, no download or upload finishes. */
    isSlow: false,
    /** Tags of keep-awake requests. While there are any, the screen stays on. */
    keepAwakeTags: new Set<string>(),
    /** Longitude and latitude. */
    position: [5.12, 52.09],
    /** Whether the user allows the app to read the position. */
    allowsPosition: true,
    /** Android only: whether the user allows the app just an approximate position. */
    isPositionApproximate: false,
    /** iOS only: whether the user allows tracking. */
    tracking: 'granted' as 'undetermined' | 'granted' | 'denied',
    /** E-mail address of the account that the user chooses in Apple's dialog. */
    account: '',
    /** Apple's id of the user who has signed in with Apple. */
    appleUser: undefined as string | undefined,
    /** Whether the app has permission for camera and photos. */
    allowsPhotos: true,
    /** While true, the user cancels instead of cropping a photo. */
    cancelsCrop: false,
    /** The autocorrection that iOS applies when a field loses the focus. */
    autocorrect: (text: string) => text,
    /** URLs for other apps, icon changes, and "home" when the back button leaves the app. */
    externalActions: [] as string[],
    /** Announcements that the app sent to VoiceOver. */
    announcements: [] as string[],
    /** While true, no archive can be unpacked. */
    isDiskFull: false,
    disk: {
      folder: mkdtempSync(join(tmpdir(), 'phone-')),
      plain: new Map<string, string>(),
      secret: new Map<string, string>(),
      databases: new Map<string, Database>(),
    },
    /** One function for each request that still has to be sent. Calling it sends the request. */
    unsentRequests: [] as (() => void)[],
    /** Number of sent requests without a response. */
    pendingRequests: 0,
    sendRequest: async (request: Request) => {
      await new Promise<void>((send) => device.unsentRequests.push(send));
      if (!device.isConnected) throw new Error('Network request failed');
      if (device.isSilent) return new Promise<never>(() => {});
      device.pendingRequests++;
      try {
        const response = await app.fetch(request);
        if (device.losesResponses) return new Response(createLostBody(), response);
        // The body may arrive later than the headers.
        return new Response(response.body && (await response.arrayBuffer()), response);
      } finally {
        device.pendingRequests--;
      }
    },
  };
  return device;
};

const createLostBody = () =>
  new ReadableStream({start: (body) => body.error(new Error('The network connection was lost.'))});

import type * as operations from '@/api/apiV2/sdk.gen';
import type {Handlers, ServiceRequest} from '../contract/handlers';
import {refuse} from '../contract/refuse';
import {addPhoto, photosOf} from '../people/photos';
import {profileOf} from '../people/profiles';
import {changeSite} from '../people/siteChanges';
import {world} from '../world/world';
import {toLocation} from './location';
import {toMedia} from './media';

/** Endpoints for hosts, who manage their own sites. */
export const hosting: Handlers<typeof operations> = {
  getV1MyLocations: (request) => [200, ownSites(request).map((site) => toLocation(site, request))],

  patchV1LocationBySitecode: (request) => {
    const site = ownSite(request, request.path.sitecode);
    changeSite(request.state, site, request.body);
    return [200, toLocation(site, request)];
  },

  postV1LocationByIdAddEmbeddedMedia: (request) => {
    const {state, user, origin, path, body} = request;
    const target = {kind: 'pois', subject: ownSite(request, path.id)} as const;
    const displayType = DISPLAY_TYPES.find((each) => each === body.mediaDisplayType);
    const type = TYPES.find((each) => each === body.type);
    if (!displayType || !type || !/^https?:\/\/\S+$/.test(body.url)) {
      const errors = [{code: 400, message: 'It takes photos and videos by their URL'}];
      return [400, {errors, messages: ['general.upload.error']}];
    }
    const videoType = type === 'video' ? 'youtube' : undefined;
    const added = addPhoto(state, user.id, target, body.url, {displayType, type, videoType});
    return [200, toMedia(added, photosOf(state, target).length - 1, origin)];
  },

  /** Doesn't translate: it only writes the target language in front of the text. */
  postV1Translate: ({body: {sourceText, targetLanguages}}) => [
    200,
    {translations: targetLanguages.map((language) => `${language}: ${sourceText}`).join('\n')},
  ],
};

const DISPLAY_TYPES = ['owner_generated', 'about_us', 'cover_photo', 'user_generated'] as const;
const TYPES = ['photo', 'video'] as const;

type HostRequest = Pick<ServiceRequest, 'state' | 'user' | 'locale'>;
const ownSites = (request: HostRequest) =>
  (profileOf(request, request.user).siteCodes ?? []).map((sitecode) =>
    world.siteBySitecode(sitecode)!,
  );

const ownSite = (request: HostRequest, uuid: string) =>
  ownSites(request).find((site) => site.uuid === uuid) ??
  refuse(403, 403, 'Only hosts change their sites');

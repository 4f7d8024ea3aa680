import type * as operations from '@/api/apiV2/sdk.gen';
import type {Handlers, Question} from '../contract/handlers';
import {refuse} from '../contract/refusal';
import {addPhoto, photosOf} from '../people/photos';
import {profileOf} from '../people/profiles';
import {changeSite} from '../people/siteChanges';
import {world} from '../world/world';
import {toLocation} from './location';
import {toMedia} from './media';

/** Endpoints for hosts, who manage their own sites. */
export const hosting: Handlers<typeof operations> = {
  getV1MyLocations: (question) => [
    200,
    ownSites(question).map((site) => toLocation(site, question)),
  ],

  patchV1LocationBySitecode: (question) => {
    const site = ownSite(question, question.path.sitecode);
    changeSite(question.state, site, question.body);
    return [200, toLocation(site, question)];
  },

  postV1LocationByIdAddEmbeddedMedia: (question) => {
    const {state, user, origin, path, body} = question;
    const shown = {kind: 'pois', subject: ownSite(question, path.id)} as const;
    const displayType = DISPLAY_TYPES.find((each) => each === body.mediaDisplayType);
    const type = TYPES.find((each) => each === body.type);
    if (!displayType || !type || !/^https?:\/\/\S+$/.test(body.url)) {
      const errors = [{code: 400, message: 'It takes photos and videos by their web address'}];
      return [400, {errors, messages: ['general.upload.error']}];
    }
    const videoType = type === 'video' ? 'youtube' : undefined;
    const added = addPhoto(state, user.id, shown, body.url, {displayType, type, videoType});
    return [200, toMedia(added, photosOf(state, shown).length - 1, origin)];
  },

  /** Doesn't translate: it only writes the target language in front of the text. */
  postV1Translate: ({body: {sourceText, targetLanguages}}) => [
    200,
    {translations: targetLanguages.map((language) => `${language}: ${sourceText}`).join('\n')},
  ],
};

const DISPLAY_TYPES = ['owner_generated', 'about_us', 'cover_photo', 'user_generated'] as const;
const TYPES = ['photo', 'video'] as const;

type Asked = Pick<Question, 'state' | 'user' | 'locale'>;
const ownSites = (question: Asked) =>
  (profileOf(question, question.user).siteCodes ?? []).map((sitecode) =>
    world.siteBySitecode(sitecode)!,
  );

const ownSite = (question: Asked, uuid: string) =>
  ownSites(question).find((site) => site.uuid === uuid) ??
  refuse(403, 403, 'Only hosts change their sites');

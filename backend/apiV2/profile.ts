import type * as operations from '@/api/apiV2/sdk.gen';
import type {UserProfileResponse} from '@/api/apiV2/types.gen';
import type {Handlers, Question} from '../contract/handlers';
import {refuse} from '../contract/refusal';
import {handOver} from '../journeys/store';
import {listsOf} from '../people/lists';
import {
  changeProfile,
  demandAccount,
  profileOf,
  removeUser,
  type Profile,
} from '../people/profiles';
import {toAvatar} from './media';

export const profile: Handlers<typeof operations> = {
  getV1Me: (question) => [200, toOwnProfile(profileOf(question, question.user), question)],

  patchV1Me: (question) => {
    const changed = changeProfile(question, profileOf(question, question.user), question.body);
    return [200, toOwnProfile(changed, question)];
  },

  deleteV1Me: (question) => {
    removeUser(question, question.user.id);
    return [204];
  },

  /** After a sign-in, the app exchanges its token for this one, which contains the user's roles. */
  postV1CreateCustomToken: (question) => {
    const {user, signIn} = question;
    demandAccount(user);
    const {username, roles} = profileOf(question, user);
    const claims = {
      roles: roles.includes('LOCATION_MANAGER') ? ['NORMAL', 'LOCATION_ADMIN'] : ['NORMAL'],
      userInformation: {displayName: username},
    };
    return [200, signIn.mint(user.id, claims)];
  },

  /** Merges only the journeys. For the messaging profiles, tests check the logged requests. */
  postV1CustomerioMerge: (question) => {
    const {user, body, state, headers, signIn} = question;
    if (body.userId !== user.id) refuse(403, 403, 'Only into the own user');
    const merged = state.collection<{email?: string}>('accounts').get(body.anonymousId);
    if (merged?.email) refuse(403, 403, 'Only an anonymous user');
    // The id alone proves nothing: each journey shows its author's id to everybody.
    if (signIn.verify(headers['anonymous-token'])?.sub === body.anonymousId) {
      handOver(question, body.anonymousId);
    }
    return [204];
  },
};

const toOwnProfile = (
  {id, email, username, roles, personalData, picture, showsJourneys = false}: Profile,
  {state, origin}: Pick<Question, 'state' | 'origin'>,
): UserProfileResponse => ({
  id,
  firebaseUid: id,
  email,
  username,
  personalData: {...personalData, profilePicture: picture ? toAvatar(picture, origin) : null},
  metadata: {
    numberOfFavorites: new Set(listsOf(state, id).flatMap(({siteCodes}) => siteCodes)).size,
    showJourneys: showsJourneys,
  },
  accountRoles: [...roles],
});

import type * as operations from '@/api/apiV2/sdk.gen';
import type {UserProfileResponse} from '@/api/apiV2/types.gen';
import type {Handlers, ServiceRequest} from '../contract/handlers';
import {refuse} from '../contract/refuse';
import {transferJourneys} from '../journeys/store';
import {listsOf} from '../people/lists';
import {
  changeProfile,
  requireAccount,
  profileOf,
  removeUser,
  type Profile,
} from '../people/profiles';
import {toAvatar} from './media';

export const profile: Handlers<typeof operations> = {
  getV1Me: (request) => [200, toOwnProfile(profileOf(request, request.user), request)],

  patchV1Me: (request) => {
    const changed = changeProfile(request, profileOf(request, request.user), request.body);
    return [200, toOwnProfile(changed, request)];
  },

  deleteV1Me: (request) => {
    removeUser(request, request.user.id);
    return [204];
  },

  /** After a sign-in, the app exchanges its token for this one, which contains the user's roles. */
  postV1CreateCustomToken: (request) => {
    const {user, signIn} = request;
    requireAccount(user);
    const {username, roles} = profileOf(request, user);
    const claims = {
      roles: roles.includes('LOCATION_MANAGER') ? ['NORMAL', 'LOCATION_ADMIN'] : ['NORMAL'],
      userInformation: {displayName: username},
    };
    return [200, signIn.createCustomToken(user.id, claims)];
  },

  /** Only moves the journeys to the account. There are no profiles for messaging to merge here. */
  postV1CustomerioMerge: (request) => {
    const {user, body, state, headers, signIn} = request;
    if (body.userId !== user.id) refuse(403, 403, 'Only into the own user');
    const merged = state.collection<{email?: string}>('accounts').get(body.anonymousId);
    if (merged?.email) refuse(403, 403, 'Only an anonymous user');
    // The id alone proves nothing: each journey shows its author's id to everybody.
    if (signIn.verify(headers['anonymous-token'])?.sub === body.anonymousId) {
      transferJourneys(request, body.anonymousId);
    }
    return [204];
  },
};

const toOwnProfile = (
  {id, email, username, roles, personalData, picture, showsJourneys = false}: Profile,
  {state, origin}: Pick<ServiceRequest, 'state' | 'origin'>,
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

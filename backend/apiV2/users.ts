import type * as operations from '@/api/apiV2/sdk.gen';
import type {UserPublicProfileResponse} from '@/api/apiV2/types.gen';
import type {Handlers} from '../contract/handlers';
import {refuse} from '../contract/refuse';
import {findSharedList} from '../people/lists';
import {authorOf, findProfile, type Profile} from '../people/profiles';
import {findTraveller} from '../people/travellers';
import {toList} from './favourites';
import {toAvatar, toUser} from './media';

/** Public profiles and shared lists, which can be read without signing in. */
export const users: Handlers<typeof operations> = {
  getV1UsersByUsername: ({path: {username}, state, origin}) => {
    const found = findProfile(state, username) ?? findTraveller(username);
    return [200, toPublicProfile(found ?? refuse(404, 404, 'Nobody has this name'), origin)];
  },

  getV1UsersListsBySlug: ({path: {slug}, state, origin}) => {
    const list = findSharedList(state, slug) ?? refuse(404, 2001, 'Nobody shares this list');
    const author = authorOf(state, list.userId);
    const sharedBy = {userId: list.userId, displayName: author.name};
    const {profilePhoto: profilePicture} = toUser(author, origin);
    return [200, {...toList(list, origin), slug, sharedBy: {...sharedBy, profilePicture}}];
  },
};

const toPublicProfile = (
  {username, personalData, picture, createdAt}: Profile,
  origin: string,
): UserPublicProfileResponse => {
  const {aboutMe, travelGroup, withPets, camperSince, motorhome, isPrivate} = personalData;
  const details = {aboutMe, travelGroup, withPets, camperSince, motorhome};
  const profilePicture = picture ? toAvatar(picture, origin) : undefined;
  return {
    username,
    personalData: {...(isPrivate ? {} : details), isPrivate, profilePicture},
    createdAt,
  };
};

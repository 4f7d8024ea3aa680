import {randomUUID} from 'node:crypto';
import type * as operations from '@/api/apiV2/sdk.gen';
import type {AddEditFavoriteListRequest, FavoriteLocationListResponse} from '@/api/apiV2/types.gen';
import {siteBySitecode} from '../apiV1/lookUp';
import type {Handlers, ServiceRequest} from '../contract/handlers';
import {refuse} from '../contract/refuse';
import {
  findList,
  isFixed,
  listsOf,
  removeList,
  saveList,
  type FavouriteList,
} from '../people/lists';
import {requireAccount, profileOf} from '../people/profiles';
import {normalizeText} from '../world/normalizeText';
import {world} from '../world/world';
import {toAbsoluteUrl} from './media';

export const favourites: Handlers<typeof operations> = {
  getV1MeFavoritesLocationsLists: ({state, user, origin}) => [
    200,
    listsOf(state, user.id).map((list) => toList(list, origin)),
  ],

  getV1MeFavoritesLocationsListsByListId: (request) => [
    200,
    ownList(request, request.path.listId).siteCodes.map((siteCode) => ({siteCode})),
  ],

  postV1MeFavoritesLocationsLists: ({state, user, body, origin}) => {
    requireAccount(user, FAILED);
    const lists = listsOf(state, user.id);
    const texts = validateTexts(body, lists);
    if (lists.length >= MAX_LISTS) refuse(409, LISTS_FULL, `${MAX_LISTS} lists are the most`);
    const {siteCodes} = body.sharedListId ? sharedList(state, body.sharedListId) : {siteCodes: []};
    const list = saveList(state, {id: randomUUID(), userId: user.id, ...texts, siteCodes});
    return [200, toList(list, origin)];
  },

  putV1MeFavoritesLocationsListsByListId: (request) => {
    const {state, user, body, path} = request;
    const list = changeableList(request, path.listId);
    const others = listsOf(state, user.id).filter(({id}) => id !== list.id);
    saveList(state, {...list, ...validateTexts(body, others)});
    return [204];
  },

  deleteV1MeFavoritesLocationsListsByListId: (request) => {
    removeList(request.state, changeableList(request, request.path.listId).id);
    return [204];
  },

  patchV1MeFavoritesLocationsListsByListIdShare: (request) => {
    const {state, user, locale, origin, path} = request;
    requireAccount(user, FAILED);
    const list = ownList(request, path.listId);
    const slug =
      list.slug ?? `${normalizeText(list.name)} ${randomUUID().slice(0, 8)}`.replaceAll(' ', '-');
    saveList(state, {...list, slug});
    const {username} = profileOf(request, user);
    const page = `${locale}/users/${encodeURIComponent(username)}/lists/${encodeURIComponent(slug)}`;
    return [200, {shareableLink: `${origin}/services/website/${page}`}];
  },

  /** All or nothing: if one of the lists is full, none of them changes. */
  postV1MeFavoritesLocationsLocationBySiteCode: (request) => {
    const {state, path, body} = request;
    const siteCode = `${siteBySitecode(path.siteCode).sitecode}`;
    const without = ({siteCodes}: FavouriteList) => siteCodes.filter((each) => each !== siteCode);
    const removedFrom = body.toRemoveFrom.map((id) => ownList(request, id));
    const addedTo = body.toAddTo
      .map((id) => ownList(request, id))
      .filter(({siteCodes}) => !siteCodes.includes(siteCode));
    if (addedTo.some(({siteCodes}) => siteCodes.length >= MAX_LOCATIONS)) {
      refuse(409, LIST_FULL, `${MAX_LOCATIONS} locations are the most`);
    }
    removedFrom.forEach((list) => saveList(state, {...list, siteCodes: without(list)}));
    addedTo.forEach((list) => saveList(state, {...list, siteCodes: [...list.siteCodes, siteCode]}));
    return [204];
  },
};

export const toList = (list: FavouriteList, origin: string): FavoriteLocationListResponse => {
  const {id, name, description, siteCodes} = list;
  const latest = world.siteBySitecode(Number(siteCodes.at(-1)));
  const [cover] = latest ? world.photosOf(latest) : [];
  return {
    id,
    name,
    description,
    coverPhoto: cover ? toAbsoluteUrl(cover.path, origin) : null,
    siteCodes: [...siteCodes],
    count: siteCodes.length,
    type: isFixed(list) ? 'my_favorites' : 'custom',
  };
};

const [FAILED, LIST_FULL, NAME_EXISTS, LISTS_FULL, TOO_LONG] = [2001, 2002, 2003, 2004, 2005];
const MAX_LISTS = 50;
const MAX_LOCATIONS = 1000;
const MAX_NAME_LENGTH = 60;
const MAX_DESCRIPTION_LENGTH = 300;

const validateTexts = (
  {name, description}: AddEditFavoriteListRequest,
  others: readonly FavouriteList[],
) => {
  const texts = {name: name.trim(), description: description?.trim() ?? ''};
  if (!texts.name) refuse(400, FAILED, 'A list needs a name');
  if (texts.name.length > MAX_NAME_LENGTH || texts.description.length > MAX_DESCRIPTION_LENGTH) {
    refuse(400, TOO_LONG, 'The name or the description is too long');
  }
  if (others.some((list) => list.name.toLowerCase() === texts.name.toLowerCase())) {
    refuse(409, NAME_EXISTS, `There is a list ${texts.name}`);
  }
  return texts;
};

const ownList = ({state, user}: Pick<ServiceRequest, 'state' | 'user'>, id: string) => {
  const own = listsOf(state, user.id).find((list) => list.id === id);
  if (own) return own;
  return findList(state, id)
    ? refuse(403, FAILED, 'This list belongs to somebody else')
    : refuse(404, FAILED, 'There is no such list');
};

const changeableList = (request: Pick<ServiceRequest, 'state' | 'user'>, id: string) => {
  const list = ownList(request, id);
  return isFixed(list) ? refuse(403, FAILED, 'This list stays as it is') : list;
};

const sharedList = (state: ServiceRequest['state'], id: string) => {
  const list = findList(state, id);
  return list?.slug ? list : refuse(404, FAILED, 'Nobody shares this list');
};

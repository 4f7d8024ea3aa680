import {randomUUID} from 'node:crypto';
import type * as operations from '@/api/apiV2/sdk.gen';
import type {AddEditFavoriteListRequest, FavoriteLocationListResponse} from '@/api/apiV2/types.gen';
import {siteBySitecode} from '../apiV1/lookUp';
import type {Handlers, Question} from '../contract/handlers';
import {refuse} from '../contract/refusal';
import {
  findList,
  isFixed,
  listsOf,
  removeList,
  saveList,
  type FavouriteList,
} from '../people/lists';
import {demandAccount, profileOf} from '../people/profiles';
import {fold} from '../world/fold';
import {world} from '../world/world';
import {absolute} from './media';

export const favourites: Handlers<typeof operations> = {
  getV1MeFavoritesLocationsLists: ({state, user, origin}) => [
    200,
    listsOf(state, user.id).map((list) => toList(list, origin)),
  ],

  getV1MeFavoritesLocationsListsByListId: (question) => [
    200,
    ownList(question, question.path.listId).siteCodes.map((siteCode) => ({siteCode})),
  ],

  postV1MeFavoritesLocationsLists: ({state, user, body, origin}) => {
    demandAccount(user, FAILED);
    const lists = listsOf(state, user.id);
    const texts = readTexts(body, lists);
    if (lists.length >= MOST_LISTS) refuse(409, LISTS_FULL, `${MOST_LISTS} lists are the most`);
    const {siteCodes} = body.sharedListId ? sharedList(state, body.sharedListId) : {siteCodes: []};
    const list = saveList(state, {id: randomUUID(), userId: user.id, ...texts, siteCodes});
    return [200, toList(list, origin)];
  },

  putV1MeFavoritesLocationsListsByListId: (question) => {
    const {state, user, body, path} = question;
    const list = changeableList(question, path.listId);
    const others = listsOf(state, user.id).filter(({id}) => id !== list.id);
    saveList(state, {...list, ...readTexts(body, others)});
    return [204];
  },

  deleteV1MeFavoritesLocationsListsByListId: (question) => {
    removeList(question.state, changeableList(question, question.path.listId).id);
    return [204];
  },

  patchV1MeFavoritesLocationsListsByListIdShare: (question) => {
    const {state, user, locale, origin, path} = question;
    demandAccount(user, FAILED);
    const list = ownList(question, path.listId);
    const slug = list.slug ?? `${fold(list.name)} ${randomUUID().slice(0, 8)}`.replaceAll(' ', '-');
    saveList(state, {...list, slug});
    const {username} = profileOf(question, user);
    const page = `${locale}/users/${encodeURIComponent(username)}/lists/${encodeURIComponent(slug)}`;
    return [200, {shareableLink: `${origin}/services/website/${page}`}];
  },

  /** All or nothing: if one of the lists is full, none of them changes. */
  postV1MeFavoritesLocationsLocationBySiteCode: (question) => {
    const {state, path, body} = question;
    const siteCode = `${siteBySitecode(path.siteCode).sitecode}`;
    const without = ({siteCodes}: FavouriteList) => siteCodes.filter((each) => each !== siteCode);
    const fewer = body.toRemoveFrom.map((id) => ownList(question, id));
    const more = body.toAddTo
      .map((id) => ownList(question, id))
      .filter(({siteCodes}) => !siteCodes.includes(siteCode));
    if (more.some(({siteCodes}) => siteCodes.length >= MOST_LOCATIONS)) {
      refuse(409, LIST_FULL, `${MOST_LOCATIONS} locations are the most`);
    }
    fewer.forEach((list) => saveList(state, {...list, siteCodes: without(list)}));
    more.forEach((list) => saveList(state, {...list, siteCodes: [...list.siteCodes, siteCode]}));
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
    coverPhoto: cover ? absolute(cover.path, origin) : null,
    siteCodes: [...siteCodes],
    count: siteCodes.length,
    type: isFixed(list) ? 'my_favorites' : 'custom',
  };
};

const [FAILED, LIST_FULL, NAME_EXISTS, LISTS_FULL, TOO_LONG] = [2001, 2002, 2003, 2004, 2005];
const MOST_LISTS = 50;
const MOST_LOCATIONS = 1000;
const LONGEST_NAME = 60;
const LONGEST_DESCRIPTION = 300;

const readTexts = (
  {name, description}: AddEditFavoriteListRequest,
  others: readonly FavouriteList[],
) => {
  const texts = {name: name.trim(), description: description?.trim() ?? ''};
  if (!texts.name) refuse(400, FAILED, 'A list needs a name');
  if (texts.name.length > LONGEST_NAME || texts.description.length > LONGEST_DESCRIPTION) {
    refuse(400, TOO_LONG, 'The name or the description is too long');
  }
  if (others.some((list) => list.name.toLowerCase() === texts.name.toLowerCase())) {
    refuse(409, NAME_EXISTS, `There is a list ${texts.name}`);
  }
  return texts;
};

const ownList = ({state, user}: Pick<Question, 'state' | 'user'>, id: string) => {
  const own = listsOf(state, user.id).find((list) => list.id === id);
  if (own) return own;
  return findList(state, id)
    ? refuse(403, FAILED, 'This list belongs to somebody else')
    : refuse(404, FAILED, 'There is no such list');
};

const changeableList = (question: Pick<Question, 'state' | 'user'>, id: string) => {
  const list = ownList(question, id);
  return isFixed(list) ? refuse(403, FAILED, 'This list stays as it is') : list;
};

const sharedList = (state: Question['state'], id: string) => {
  const list = findList(state, id);
  return list?.slug ? list : refuse(404, FAILED, 'Nobody shares this list');
};

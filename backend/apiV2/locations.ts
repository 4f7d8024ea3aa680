import type * as operations from '@/api/apiV2/sdk.gen';
import {siteById, siteBySitecode} from '../apiV1/lookUp';
import type {Handlers} from '../contract/handlers';
import {addPhoto} from '../people/photos';
import {demandAccount} from '../people/profiles';
import {keepPicture} from '../uploads';
import {toLocation} from './location';

export const locations: Handlers<typeof operations> = {
  getV1LocationsQuery: (question) => {
    const {sitecode, poi_id: id} = question.query;
    const site = sitecode ? siteBySitecode(sitecode) : siteById(id ?? '');
    return [200, toLocation(site, question)];
  },

  postV1LocationByIdPhoto: async ({state, user, path, body}) => {
    demandAccount(user);
    const subject = siteById(path.id);
    const picture = await keepPicture(state, user.id, body.content);
    addPhoto(state, user.id, {kind: 'pois', subject}, picture);
    return [204];
  },
};

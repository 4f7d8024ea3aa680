import type * as operations from '@/api/apiV2/sdk.gen';
import {siteById, siteBySitecode} from '../apiV1/lookUp';
import type {Handlers} from '../contract/handlers';
import {addPhoto} from '../people/photos';
import {requireAccount} from '../people/profiles';
import {savePicture} from '../uploads';
import {toLocation} from './location';

export const locations: Handlers<typeof operations> = {
  getV1LocationsQuery: (request) => {
    const {sitecode, poi_id: id} = request.query;
    const site = sitecode ? siteBySitecode(sitecode) : siteById(id ?? '');
    return [200, toLocation(site, request)];
  },

  postV1LocationByIdPhoto: async ({state, user, path, body}) => {
    requireAccount(user);
    const subject = siteById(path.id);
    const picture = await savePicture(state, user.id, body.content);
    addPhoto(state, user.id, {kind: 'pois', subject}, picture);
    return [204];
  },
};

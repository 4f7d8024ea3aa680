import {randomUUID} from 'node:crypto';
import type * as operations from '@/api/apiV2/sdk.gen';
import type {CreateDestinationRequest} from '@/api/apiV2/types.gen';
import type {Handlers, ServiceRequest} from '../../contract/handlers';
import {refuse} from '../../contract/refuse';
import {linkTo} from '../../journeys/links';
import type {Journey, Stop} from '../../journeys/model';
import {AVOID_NOTHING} from '../../journeys/findRoute';
import {changeJourney, nextJourneyNumber, saveJourney} from '../../journeys/store';
import {tagById} from '../../journeys/tags';
import {profileOf} from '../../people/profiles';
import {journeyById, ownJourney} from './lookUp';
import {toJourney} from './records';
import {requirePosition, newVisit} from './visits';

/** Anonymous users can create journeys, too: a journey belongs to the user id in the token. */
export const journeyWriting: Handlers<typeof operations> = {
  postV1Journeys: (request) => {
    const {isDraft = true, isPublic = false, destinations = [], ...details} = request.body;
    const journey = addJourney(request, {
      name: readName(details.name),
      isDraft,
      isPublic,
      tags: readTags(details.tags ?? []),
      avoid: {...AVOID_NOTHING, ...details.routeOptions},
      route: details.routeInfo && summarise(details.routeInfo),
      stops: destinations.map(newStop),
    });
    return [200, toJourney(journey, request)];
  },

  putV1JourneysByIdDetails: (request) => {
    const {state, user, path, body} = request;
    const journey = ownJourney(request, path.id);
    const {routeOptions, routeInfo, tags} = body;
    const name = body.name == null ? journey.name : readName(body.name);
    const link = linkTo(profileOf(request, user).username, name, journey.number);
    const changed = changeJourney(state, journey, {
      name,
      links: name === journey.name ? journey.links : [...new Set([link, ...journey.links])],
      isDraft: body.isDraft ?? journey.isDraft,
      isPublic: body.isPublic ?? journey.isPublic,
      tags: tags ? readTags(tags) : journey.tags,
      avoid: {...journey.avoid, ...routeOptions},
      // New options can lead to another route, so the old distance is dropped.
      route: routeInfo ? summarise(routeInfo) : routeOptions ? undefined : journey.route,
    });
    return [200, toJourney(changed, request)];
  },

  deleteV1JourneysById: (request) => {
    changeJourney(request.state, ownJourney(request, request.path.id), {isDeleted: true});
    return [204];
  },

  postV1JourneysByIdCopy: (request) => {
    const {state, path} = request;
    const original = journeyById(request, path.id);
    const {name, tags, avoid, route, stops, cover} = original;
    const copy = addJourney(request, {
      name,
      isDraft: false,
      isPublic: false,
      tags,
      avoid,
      route,
      cover,
      stops: stops.map(copyStop),
      copiedFrom: original.id,
    });
    saveJourney(state, {...original, copyCount: original.copyCount + 1});
    return [200, toJourney(copy, request)];
  },
};

const addJourney = (
  request: Pick<ServiceRequest, 'state' | 'user' | 'locale'>,
  journey: Omit<
    Journey,
    'id' | 'number' | 'userId' | 'links' | 'copyCount' | 'createdAt' | 'modifiedAt'
  >,
) => {
  const {state, user} = request;
  const number = nextJourneyNumber(state);
  const createdAt = new Date().toISOString();
  return saveJourney(state, {
    ...journey,
    id: randomUUID(),
    number,
    userId: user.id,
    links: [linkTo(profileOf(request, user).username, journey.name, number)],
    copyCount: 0,
    createdAt,
    modifiedAt: createdAt,
  });
};

export const newStop = ({nights = 0, ...visit}: CreateDestinationRequest): Stop =>
  requirePosition({...newVisit(visit), nights, activities: []});

/** Copies texts and photos, but not the reactions of readers. */
const copyStop = ({inventedReactions: _crowd, ...stop}: Stop): Stop => ({
  ...stop,
  id: randomUUID(),
  activities: stop.activities.map(({inventedReactions: _readers, ...activity}) => ({
    ...activity,
    id: randomUUID(),
  })),
});

const readName = (name: string) => name.trim() || refuse(400, 400, 'A journey needs a name');

const readTags = (ids: readonly string[]) =>
  ids.every(tagById) ? ids : refuse(400, 400, 'There is no such tag');

const summarise = ({distanceKm, durationMinutes}: NonNullable<Journey['route']>) => ({
  distanceKm,
  durationMinutes,
});

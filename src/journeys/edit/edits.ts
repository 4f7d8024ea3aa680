import * as v from 'valibot';
import {answerOf} from '@/api/answerOf';
import {
  deleteV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityId,
  putV1JourneysByJourneyIdDestinationsByDestinationId,
  putV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityId,
} from '@/api/apiV2';
import type {JourneyResponse as Journey, UpdateActivityRequest} from '@/api/apiV2/types.gen';
import type {Locale} from '@/core/configs/configsSlice';
import {
  changeActivity,
  changeDestination,
  findActivity,
  findDestination,
  findHolder,
  keepJourney,
  moveActivity,
  ownFieldsOf,
  removeActivity,
  type Change,
} from '../data/changes';

/**
 * What an author changes and never has to do again, as plain data: it is stored until the service has
 * it. Edits of an earlier version of the app that don't fit here are dropped.
 */
export const EditSchema = v.variant('kind', [
  v.object({kind: v.literal('activityText'), activityId: v.string(), description: v.string()}),
  v.object({
    kind: v.literal('activityPlace'),
    activityId: v.string(),
    destinationId: v.string(),
    /** Among the activities of that destination, counted from 1. */
    order: v.number(),
  }),
  v.object({kind: v.literal('activityDeletion'), activityId: v.string()}),
  v.object({
    kind: v.literal('destinationText'),
    destinationId: v.string(),
    description: v.string(),
  }),
]);
export type Edit = v.InferOutput<typeof EditSchema>;

/** What comes of an edit. */
export type Effect = {
  /** Such as "text of 7". A later edit about the same replaces one that was refused. */
  about: string;
  /** What this phone shows from now on. */
  show: Change;
  /**
   * Tells the service, which holds `journey` by then, and gives what else its answer changes. When
   * the app ends meanwhile, the same is sent once more.
   */
  send: (journey: Journey) => Promise<Change>;
};

export type EditedJourney = {id: string; locale: Locale};

export const toEffect = (edit: Edit, journey: EditedJourney) =>
  (effects[edit.kind] as EffectOf<Edit>)(edit, journey);

type EffectOf<One extends Edit> = (edit: One, journey: EditedJourney) => Effect;

const effects: {[Kind in Edit['kind']]: EffectOf<Extract<Edit, {kind: Kind}>>} = {
  activityText: ({activityId, description}, journey) => ({
    about: `text of ${activityId}`,
    show: changeActivity(activityId, {description}),
    send: sendActivity(activityId, {description}, journey),
  }),

  activityPlace: ({activityId, destinationId, order}, journey) => ({
    about: `place of ${activityId}`,
    show: moveActivity(activityId, destinationId, order),
    send: sendActivity(activityId, {destinationId, order}, journey),
  }),

  activityDeletion: ({activityId}, {id: journeyId, locale}) => ({
    about: `place of ${activityId}`,
    show: removeActivity(activityId),
    send: async (held) => {
      const destinationId = findHolder(held, activityId)?.id;
      if (destinationId) {
        await answerOf(
          deleteV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityId({
            path: {journeyId, destinationId, activityId},
            headers: {'Accept-Language': locale},
          }),
        );
      }
      return keepJourney;
    },
  }),

  destinationText: ({destinationId, description}, {id: journeyId, locale}) => ({
    about: `text of ${destinationId}`,
    show: changeDestination(destinationId, {description}),
    send: async (held) => {
      const destination = findDestination(held, destinationId);
      // Its text has gone with it.
      if (!destination) return keepJourney;
      const answer = await answerOf(
        putV1JourneysByJourneyIdDestinationsByDestinationId({
          path: {journeyId, destinationId},
          body: {description, order: destination.order ?? 1},
          headers: {'Accept-Language': locale},
        }),
      );
      return changeDestination(destinationId, ownFieldsOf(answer));
    },
  }),
};

const sendActivity =
  (
    activityId: string,
    params: Partial<UpdateActivityRequest>,
    {id: journeyId, locale}: EditedJourney,
  ): Effect['send'] =>
  async (held) => {
    const activity = findActivity(held, activityId);
    const destinationId = findHolder(held, activityId)?.id;
    // Deleted meanwhile: there is nothing left to change.
    if (!activity || !destinationId) return keepJourney;
    const {title = '', order = 1} = activity;
    const answer = await answerOf(
      putV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityId({
        path: {journeyId, destinationId, activityId},
        body: {title, order, ...params},
        headers: {'Accept-Language': locale},
      }),
    );
    return changeActivity(activityId, ownFieldsOf(answer));
  };

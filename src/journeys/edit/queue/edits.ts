import * as v from 'valibot';
import {unwrapResponse} from '@/api/unwrapResponse';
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
  findDestinationOfActivity,
  noChange,
  moveActivity,
  omitFieldsOfOtherRequests,
  removeActivity,
  type Change,
} from '../../data/changes';

/**
 * Edits as plain data, because they are stored on the phone until the service has them. Stored
 * edits from an older version of the app are dropped if they don't match this schema.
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

/** What an edit changes on the screen, and how it is sent. */
export type SendableEdit = {
  /** Such as "text of 7". Saving an edit also removes earlier ones with the same value. */
  target: string;
  /** The optimistic update. */
  show: Change;
  /**
   * Sends the edit and resolves with the changes from the response. `journey` is the service's
   * current version. Must be idempotent: if the app closes meanwhile, the edit is sent again.
   */
  send: (journey: Journey) => Promise<Change>;
};

export type EditedJourney = {id: string; locale: Locale};

export const toSendableEdit = (edit: Edit, journey: EditedJourney) =>
  (factories[edit.kind] as FactoryOf<Edit>)(edit, journey);

type FactoryOf<EditOfKind extends Edit> = (
  edit: EditOfKind,
  journey: EditedJourney,
) => SendableEdit;

const factories: {[Kind in Edit['kind']]: FactoryOf<Extract<Edit, {kind: Kind}>>} = {
  activityText: ({activityId, description}, journey) => ({
    target: `text of ${activityId}`,
    show: changeActivity(activityId, {description}),
    send: sendActivity(activityId, {description}, journey),
  }),

  activityPlace: ({activityId, destinationId, order}, journey) => ({
    target: `place of ${activityId}`,
    show: moveActivity(activityId, destinationId, order),
    send: sendActivity(activityId, {destinationId, order}, journey),
  }),

  activityDeletion: ({activityId}, {id: journeyId, locale}) => ({
    target: `place of ${activityId}`,
    show: removeActivity(activityId),
    send: async (savedJourney) => {
      const destinationId = findDestinationOfActivity(savedJourney, activityId)?.id;
      if (destinationId) {
        await unwrapResponse(
          deleteV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityId({
            path: {journeyId, destinationId, activityId},
            headers: {'Accept-Language': locale},
          }),
        );
      }
      return noChange;
    },
  }),

  destinationText: ({destinationId, description}, {id: journeyId, locale}) => ({
    target: `text of ${destinationId}`,
    show: changeDestination(destinationId, {description}),
    send: async (savedJourney) => {
      const destination = findDestination(savedJourney, destinationId);
      // The text was deleted together with the destination.
      if (!destination) return noChange;
      const response = await unwrapResponse(
        putV1JourneysByJourneyIdDestinationsByDestinationId({
          path: {journeyId, destinationId},
          body: {description, order: destination.order ?? 1},
          headers: {'Accept-Language': locale},
        }),
      );
      return changeDestination(destinationId, omitFieldsOfOtherRequests(response));
    },
  }),
};

const sendActivity =
  (
    activityId: string,
    params: Partial<UpdateActivityRequest>,
    {id: journeyId, locale}: EditedJourney,
  ): SendableEdit['send'] =>
  async (savedJourney) => {
    const activity = findActivity(savedJourney, activityId);
    const destinationId = findDestinationOfActivity(savedJourney, activityId)?.id;
    // Deleted meanwhile: there is nothing left to change.
    if (!activity || !destinationId) return noChange;
    const {title = '', order = 1} = activity;
    const response = await unwrapResponse(
      putV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityId({
        path: {journeyId, destinationId, activityId},
        body: {title, order, ...params},
        headers: {'Accept-Language': locale},
      }),
    );
    return changeActivity(activityId, omitFieldsOfOtherRequests(response));
  };

import type {
  ActivityResponse as Activity,
  DestinationResponse as Destination,
  JourneyResponse as Journey,
} from '@/api/apiV2/types.gen';
import {updateReactionCounts} from './updateReactionCounts';

/**
 * A change to a journey, made by an edit or a response. It can be applied to any later version of
 * the journey. Idempotent. Untouched parts keep their identity, so their cards don't re-render.
 */
export type Change = (journey: Journey) => Journey;

export const noChange: Change = (journey) => journey;

/** Combines several changes into one that applies them from first to last. */
export const combineChanges =
  (...changes: Change[]): Change =>
  (journey) =>
    changes.reduce((changed, change) => change(changed), journey);

export const changeDestination = (id: string, fields: Partial<Destination>) =>
  changeDestinationList((all) =>
    all.map((destination) => (destination.id === id ? {...destination, ...fields} : destination)),
  );

/** Appends the destination, unless the journey already has it. */
export const addDestination = (destination: Destination) =>
  changeDestinationList((all) =>
    all.some(({id}) => id === destination.id) ? all : [...all, destination],
  );

export const removeDestination = (id: string) =>
  changeDestinationList((all) => all.filter((destination) => destination.id !== id));

/** `order` starts at 1. Renumbers the other destinations in the same way as the service. */
export const moveDestination = (id: string, order: number) =>
  changeDestinationList((all) => {
    const moved = all.find((destination) => destination.id === id);
    return moved
      ? insert(
          all.filter((destination) => destination !== moved),
          moved,
          order,
        )
      : all;
  });

export const changeActivity = (id: string, fields: Partial<Activity>) =>
  changeActivityLists((all) =>
    all.map((activity) => (activity.id === id ? {...activity, ...fields} : activity)),
  );

/** Appends the activity to its destination, unless it is already there. */
export const appendActivityToJourney = (
  journey: Journey,
  destinationId: string,
  activity: Activity,
) =>
  changeActivityLists((all, destination) =>
    destination.id !== destinationId || all.some(({id}) => id === activity.id)
      ? all
      : [...all, activity],
  )(journey);

export const removeActivity = (id: string) =>
  changeActivityLists((all) => all.filter((activity) => activity.id !== id));

/** Moves an activity within its destination or to another one. `order` starts at 1. */
export const moveActivity =
  (id: string, destinationId: string, order: number): Change =>
  (journey) => {
    const activity = findActivity(journey, id);
    if (!activity || !findDestination(journey, destinationId)) return journey;
    const moved =
      activity.destinationId === destinationId ? activity : {...activity, destinationId};
    return changeActivityLists((all, destination) => {
      const others = all.filter((other) => other.id !== id);
      return destination.id === destinationId ? insert(others, moved, order) : others;
    })(journey);
  };

/** `entityId` is the id of a destination or an activity. */
export const addPhoto = (entityId: string, photo: {id: string; photoUrl: string}) =>
  changePhotoLists((all, entity) =>
    entity.id === entityId ? [...all.filter(({id}) => id !== photo.id), photo] : all,
  );

export const removePhoto = (id: string) =>
  changePhotoLists((all) => all.filter((photo) => photo.id !== id));

/** Sets the user's own reaction to a destination or an activity, and updates the counts. */
export const changeReaction = (entityId: string, userReaction: string | null) =>
  changeEntities((entity) =>
    entity.id === entityId
      ? {
          ...entity,
          userReaction,
          reactions: updateReactionCounts(
            entity.reactions ?? {},
            entity.userReaction,
            userReaction,
          ),
        }
      : entity,
  );

/**
 * The response to a change, without the fields that other requests change: this response may
 * contain older values of them.
 */
export const omitFieldsOfOtherRequests = <Data extends Journey | Destination | Activity>(
  response: Data | undefined,
) =>
  Object.fromEntries(
    Object.entries(response ?? {}).filter(([name]) => !FIELDS_OF_OTHER_REQUESTS.includes(name)),
  ) as Partial<Data>;

const FIELDS_OF_OTHER_REQUESTS = [
  'destinations',
  'activities',
  'order',
  'destinationId',
  'photos',
  'coverPhotoUrl',
  'stats',
  'reactions',
  'userReaction',
];

export const findDestination = (journey: Journey | undefined, id: string) =>
  journey?.destinations?.find((destination) => destination.id === id);

/** The destination of an activity. */
export const findDestinationOfActivity = (journey: Journey | undefined, activityId: string) =>
  journey?.destinations?.find(({activities}) => activities?.some(({id}) => id === activityId));

export const findActivity = (journey: Journey | undefined, id: string) =>
  findDestinationOfActivity(journey, id)?.activities?.find((activity) => activity.id === id);

const changeDestinationList =
  (change: (all: Destination[]) => Destination[]): Change =>
  (journey) => {
    const {destinations} = journey;
    if (!destinations) return journey;
    const changed = renumber(change(destinations));
    return hasSameItems(destinations, changed) ? journey : {...journey, destinations: changed};
  };

const changeActivityLists = (change: (all: Activity[], destination: Destination) => Activity[]) =>
  changeDestinationList((destinations) =>
    destinations.map((destination) => {
      const before = destination.activities ?? [];
      const activities = renumber(change(before, destination));
      return hasSameItems(before, activities) ? destination : {...destination, activities};
    }),
  );

type Photos = NonNullable<Destination['photos']>;
const changePhotoLists = (change: (all: Photos, entity: Destination | Activity) => Photos) =>
  changeEntities((entity) => {
    const before = entity.photos ?? [];
    const photos = change(before, entity);
    return hasSameItems(before, photos) ? entity : {...entity, photos};
  });

/** Applies the change to every destination and every activity. */
const changeEntities = (
  change: <Entity extends Destination | Activity>(entity: Entity) => Entity,
) =>
  combineChanges(
    changeDestinationList((all) => all.map(change)),
    changeActivityLists((all) => all.map(change)),
  );

const insert = <Item>(others: Item[], item: Item, order: number) =>
  others.toSpliced(Math.max(order - 1, 0), 0, item);

const renumber = <Item extends {order?: number}>(items: Item[]) =>
  items.map((item, index) => (item.order === index + 1 ? item : {...item, order: index + 1}));

const hasSameItems = (before: unknown[], after: unknown[]) =>
  before.length === after.length && before.every((item, index) => item === after[index]);

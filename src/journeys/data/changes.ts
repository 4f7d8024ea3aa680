import type {
  ActivityResponse as Activity,
  DestinationResponse as Destination,
  JourneyResponse as Journey,
} from '@/api/apiV2/types.gen';
import {countReaction} from './countReaction';

/**
 * A change to a journey, made by an edit or a response. It can be applied to any later version of
 * the journey. Idempotent. Untouched parts keep their identity, so their cards don't re-render.
 */
export type Change = (journey: Journey) => Journey;

export const keepJourney: Change = (journey) => journey;

/** Combines several changes into one that applies them from first to last. */
export const inOrder =
  (...changes: Change[]): Change =>
  (journey) =>
    changes.reduce((changed, change) => change(changed), journey);

export const changeDestination = (id: string, fields: Partial<Destination>) =>
  inDestinations((all) => all.map((one) => (one.id === id ? {...one, ...fields} : one)));

/** Appends the destination, unless the journey already has it. */
export const addDestination = (destination: Destination) =>
  inDestinations((all) =>
    all.some(({id}) => id === destination.id) ? all : [...all, destination],
  );

export const removeDestination = (id: string) =>
  inDestinations((all) => all.filter((one) => one.id !== id));

/** `order` starts at 1. Renumbers the other destinations in the same way as the service. */
export const moveDestination = (id: string, order: number) =>
  inDestinations((all) => {
    const moved = all.find((one) => one.id === id);
    return moved
      ? insert(
          all.filter((one) => one !== moved),
          moved,
          order,
        )
      : all;
  });

export const changeActivity = (id: string, fields: Partial<Activity>) =>
  inActivities((all) => all.map((one) => (one.id === id ? {...one, ...fields} : one)));

/** Appends the activity to its destination, unless it is already there. */
export const appendActivityToJourney = (
  journey: Journey,
  destinationId: string,
  activity: Activity,
) =>
  inActivities((all, destination) =>
    destination.id !== destinationId || all.some(({id}) => id === activity.id)
      ? all
      : [...all, activity],
  )(journey);

export const removeActivity = (id: string) =>
  inActivities((all) => all.filter((one) => one.id !== id));

/** Moves an activity within its destination or to another one. `order` starts at 1. */
export const moveActivity =
  (id: string, destinationId: string, order: number): Change =>
  (journey) => {
    const activity = findActivity(journey, id);
    if (!activity || !findDestination(journey, destinationId)) return journey;
    const moved =
      activity.destinationId === destinationId ? activity : {...activity, destinationId};
    return inActivities((all, destination) => {
      const others = all.filter((one) => one.id !== id);
      return destination.id === destinationId ? insert(others, moved, order) : others;
    })(journey);
  };

/** `ownerId` is the id of a destination or an activity. */
export const addPhoto = (ownerId: string, photo: {id: string; photoUrl: string}) =>
  inPhotos((all, owner) =>
    owner.id === ownerId ? [...all.filter(({id}) => id !== photo.id), photo] : all,
  );

export const removePhoto = (id: string) => inPhotos((all) => all.filter((one) => one.id !== id));

/** Sets the user's own reaction to a destination or an activity, and updates the counts. */
export const changeReaction = (ownerId: string, userReaction: string | null) =>
  inOwners((owner) =>
    owner.id === ownerId
      ? {
          ...owner,
          userReaction,
          reactions: countReaction(owner.reactions ?? {}, owner.userReaction, userReaction),
        }
      : owner,
  );

/**
 * The response to a change, without the fields that other requests change: this response may
 * contain older values of them.
 */
export const ownFieldsOf = <Answer extends Journey | Destination | Activity>(
  answer: Answer | undefined,
) =>
  Object.fromEntries(
    Object.entries(answer ?? {}).filter(([name]) => !FIELDS_OF_OTHERS.includes(name)),
  ) as Partial<Answer>;

const FIELDS_OF_OTHERS = [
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
  journey?.destinations?.find((one) => one.id === id);

/** The destination of an activity. */
export const findHolder = (journey: Journey | undefined, activityId: string) =>
  journey?.destinations?.find(({activities}) => activities?.some(({id}) => id === activityId));

export const findActivity = (journey: Journey | undefined, id: string) =>
  findHolder(journey, id)?.activities?.find((one) => one.id === id);

const inDestinations =
  (change: (all: Destination[]) => Destination[]): Change =>
  (journey) => {
    const {destinations} = journey;
    if (!destinations) return journey;
    const changed = number(change(destinations));
    return isSame(destinations, changed) ? journey : {...journey, destinations: changed};
  };

const inActivities = (change: (all: Activity[], destination: Destination) => Activity[]) =>
  inDestinations((destinations) =>
    destinations.map((one) => {
      const before = one.activities ?? [];
      const activities = number(change(before, one));
      return isSame(before, activities) ? one : {...one, activities};
    }),
  );

type Photos = NonNullable<Destination['photos']>;
const inPhotos = (change: (all: Photos, owner: Destination | Activity) => Photos) =>
  inOwners((owner) => {
    const before = owner.photos ?? [];
    const photos = change(before, owner);
    return isSame(before, photos) ? owner : {...owner, photos};
  });

/** Applies the change to every destination and every activity. */
const inOwners = (change: <Owner extends Destination | Activity>(owner: Owner) => Owner) =>
  inOrder(
    inDestinations((all) => all.map(change)),
    inActivities((all) => all.map(change)),
  );

const insert = <Item>(others: Item[], item: Item, order: number) =>
  others.toSpliced(Math.max(order - 1, 0), 0, item);

const number = <Item extends {order?: number}>(items: Item[]) =>
  items.map((item, index) => (item.order === index + 1 ? item : {...item, order: index + 1}));

const isSame = (before: unknown[], after: unknown[]) =>
  before.length === after.length && before.every((item, index) => item === after[index]);

import {createStore} from 'zustand';
import type {DestinationResponse, JourneyResponse, RouteOptions} from '@/api/apiV2/types.gen';
import {transformDestinationToJourneyItem, type JourneyItem} from '../data/journeyItem';
import {normalizeRouteOptions} from '../picking/routeOptions';
import {serializeJourneyDraft} from './compareStops';

type Draft = {
  /** As the service last told it. Absent until there is something to begin with. */
  record?: JourneyResponse;
  items: readonly JourneyItem[];
  routeOptions: RouteOptions;
  /** Stops of the service that have stood among the items. Others their author has never seen here. */
  knownIds: readonly string[];
};

export type StopsDraft = ReturnType<typeof createStopsDraft>;

/** The stops of a saved journey as its author changes them. Nothing reaches the service before it is saved. */
export function createStopsDraft() {
  const store = createStore<Draft>(() => ({
    items: [],
    routeOptions: normalizeRouteOptions(),
    knownIds: [],
  }));
  const expected = new Set<JourneyItem>();
  const setDestinationId = (added: JourneyItem, destinationId: string) => {
    expected.delete(added);
    store.setState(({items, knownIds}) => ({
      items: items.map((item) => (item.id === added.id ? {...item, destinationId} : item)),
      knownIds: [...knownIds, destinationId],
    }));
  };
  return {
    ...store,

    /** Begins anew with each newer record, until its author has changed something. */
    follow: (record: JourneyResponse) =>
      store.setState((draft) => ({
        record,
        ...(!isChanged(draft, draft.record) && toDraft(record)),
      })),

    changeItems: (change: (items: Draft['items']) => Draft['items']) =>
      store.setState(({items}) => ({items: change(items)})),

    /** From now on the service may hold it, whether an answer comes or not. */
    expectAdded: (item: JourneyItem) => void expected.add(item),

    /** The service knows it: saving again must not add it again. */
    setDestinationId,

    /** Finds what was added though no answer came. */
    recogniseAdded: ({destinations = []}: JourneyResponse) => {
      for (const item of expected) {
        const {knownIds} = store.getState();
        const id = destinations.find(
          (one) => one.id && !knownIds.includes(one.id) && isSamePlace(one, item),
        )?.id;
        if (id) setDestinationId(item, id);
      }
      expected.clear();
    },
  };
}

const toDraft = ({destinations = [], routeOptions}: JourneyResponse) => ({
  items: destinations.map(transformDestinationToJourneyItem),
  routeOptions: normalizeRouteOptions(routeOptions),
  knownIds: destinations.flatMap(({id}) => id ?? []),
});

/** Whether saving would change the journey. What others have added or deleted meanwhile stays so. */
export function isChanged({items, routeOptions, knownIds}: Draft, journey?: JourneyResponse) {
  if (!journey?.destinations) return false;
  const held = journey.destinations.filter(({id}) => id && knownIds.includes(id));
  const heldIds = held.map(({id}) => id);
  const left = items.filter(({destinationId: id}) => !id || heldIds.includes(id));
  return (
    serializeJourneyDraft(left, routeOptions) !==
    serializeJourneyDraft(held.map(transformDestinationToJourneyItem), journey.routeOptions)
  );
}

const isSamePlace = ({title, sitecode, osmId}: DestinationResponse, item: JourneyItem) =>
  title === item.name.trim() &&
  (sitecode ?? undefined) === item.sitecode &&
  (osmId ?? undefined) === item.osmId;

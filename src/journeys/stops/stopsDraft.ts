import {createStore} from 'zustand';
import type {DestinationResponse, JourneyResponse, RouteOptions} from '@/api/apiV2/types.gen';
import {transformDestinationToJourneyItem, type JourneyItem} from '../data/journeyItem';
import {normalizeRouteOptions} from '../data/normalizeRouteOptions';
import {serializeJourneyDraft} from './compareStops';

type Draft = {
  /** The journey as the service last returned it. Undefined until it has loaded. */
  savedJourney?: JourneyResponse;
  items: readonly JourneyItem[];
  routeOptions: RouteOptions;
  /** The saved stops that the author has seen here. All others were added on another device. */
  knownIds: readonly string[];
};

export type StopsDraft = ReturnType<typeof createStopsDraft>;

/** The unsaved changes to the stops of a saved journey. */
export function createStopsDraft() {
  const store = createStore<Draft>(() => ({
    items: [],
    routeOptions: normalizeRouteOptions(),
    knownIds: [],
  }));
  const sentItems = new Set<JourneyItem>();
  const setDestinationId = (added: JourneyItem, destinationId: string) => {
    sentItems.delete(added);
    store.setState(({items, knownIds}) => ({
      items: items.map((item) => (item.id === added.id ? {...item, destinationId} : item)),
      knownIds: [...knownIds, destinationId],
    }));
  };
  return {
    ...store,

    /** Replaces the draft by each newer journey, until the author has changed something. */
    syncWith: (savedJourney: JourneyResponse) =>
      store.setState((draft) => ({
        savedJourney,
        ...(!isChanged(draft, draft.savedJourney) && toDraft(savedJourney)),
      })),

    changeItems: (change: (items: Draft['items']) => Draft['items']) =>
      store.setState(({items}) => ({items: change(items)})),

    /** Call this before sending a new stop: it may be saved even if no response comes. */
    markAsSent: (item: JourneyItem) => void sentItems.add(item),

    /** Marks a stop as saved, so that the next save doesn't add it again. */
    setDestinationId,

    /** Finds the stops that were saved although no response came. */
    recogniseSaved: ({destinations = []}: JourneyResponse) => {
      for (const item of sentItems) {
        const {knownIds} = store.getState();
        const id = destinations.find(
          (saved) => saved.id && !knownIds.includes(saved.id) && isSamePlace(saved, item),
        )?.id;
        if (id) setDestinationId(item, id);
      }
      sentItems.clear();
    },
  };
}

const toDraft = ({destinations = [], routeOptions}: JourneyResponse) => ({
  items: destinations.map(transformDestinationToJourneyItem),
  routeOptions: normalizeRouteOptions(routeOptions),
  knownIds: destinations.flatMap(({id}) => id ?? []),
});

/** Whether saving would change the journey. Ignores stops added or deleted on other devices. */
export function isChanged({items, routeOptions, knownIds}: Draft, journey?: JourneyResponse) {
  if (!journey?.destinations) return false;
  const savedStops = journey.destinations.filter(({id}) => id && knownIds.includes(id));
  const savedIds = savedStops.map(({id}) => id);
  const left = items.filter(({destinationId: id}) => !id || savedIds.includes(id));
  return (
    serializeJourneyDraft(left, routeOptions) !==
    serializeJourneyDraft(savedStops.map(transformDestinationToJourneyItem), journey.routeOptions)
  );
}

const isSamePlace = ({title, sitecode, osmId}: DestinationResponse, item: JourneyItem) =>
  title === item.name.trim() &&
  (sitecode ?? undefined) === item.sitecode &&
  (osmId ?? undefined) === item.osmId;

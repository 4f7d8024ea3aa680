import type {JourneyResponse} from '@/api/apiV2/types.gen';

/** How the analytics know a journey. */
export const toEventData = ({id = '', name = ''}: JourneyResponse) => ({
  journeyId: id,
  journeyTitle: name,
});

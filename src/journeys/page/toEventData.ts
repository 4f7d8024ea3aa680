import type {JourneyResponse} from '@/api/apiV2/types.gen';

export const toEventData = ({id = '', name = ''}: JourneyResponse) => ({
  journeyId: id,
  journeyTitle: name,
});

import type {ActivityResponse, DestinationResponse} from '@/api/apiV2/types.gen';

export type CardRecord =
  | {elementType: 'destination'; record: DestinationResponse}
  | {elementType: 'activity'; record: ActivityResponse};

import type {DestinationResponse} from '@/api/apiV2/types.gen';

/** The newest photo first. Skips those without a URL or id: they can't be shown or deleted. */
export const toCardPhotos = ({photos = []}: Pick<DestinationResponse, 'photos'>) =>
  photos.flatMap(({id, photoUrl: url}) => (id && url ? {id, url} : [])).toReversed();

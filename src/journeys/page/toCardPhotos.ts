import type {DestinationResponse} from '@/api/apiV2/types.gen';

/** The last one first. One without an address can't be shown, one without an id can't be deleted. */
export const toCardPhotos = ({photos = []}: Pick<DestinationResponse, 'photos'>) =>
  photos.flatMap(({id, photoUrl: url}) => (id && url ? {id, url} : [])).toReversed();

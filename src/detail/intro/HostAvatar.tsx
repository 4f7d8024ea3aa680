import type {LocationResponse} from '@/api/apiV2/types.gen';
import {MEDIA_DISPLAY_TYPES, mediaItemsToFileList} from '@/locations/photos/media';
import {Avatar} from '@/ui/cards/Avatar';

export function HostAvatar({poiV2}: {poiV2: LocationResponse}) {
  const [photo] = mediaItemsToFileList({
    mediaItems: poiV2.media,
    mediaDisplayType: MEDIA_DISPLAY_TYPES.ABOUT_US,
    width: 517,
  });
  return <Avatar size="lg" showHost imageSrc={photo?.url} />;
}

import {useNavigation} from '@react-navigation/native';
import type {CamperRouteSight} from '@/api/apiV1/types.gen';
import {SCREENS} from '@/core/screens';
import {getResizeImage} from '@/ui/media/getResizeImage';
import {SightItem} from './SightItem';

export function SightRow({sight, dayNumber}: {sight: CamperRouteSight; dayNumber?: number}) {
  const {navigate} = useNavigation();
  return (
    <SightItem
      name={sight.title}
      subtitle={sight.subtitle}
      dayNumber={dayNumber}
      thumbnailUrl={getResizeImage(sight.photos?.[0]?.url, 250)}
      handlePress={() => navigate(SCREENS.sightDetailScreen, {sight})}
    />
  );
}

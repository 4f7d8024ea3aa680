import {View} from 'react-native';
import {MapPin} from '@/platform/map';
import {toLngLat} from './camera';
import {useUserPosition} from '../position';

/** The dot at the traveller's position. */
export function UserPosition() {
  const {position} = useUserPosition();
  if (!position) return null;
  return (
    <MapPin id="user" at={toLngLat(position)}>
      <View className="size-5 rounded-full border-[3px] border-white bg-[#2b6cff] tr-shadow-xs" />
    </MapPin>
  );
}

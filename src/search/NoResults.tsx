import {View} from 'react-native';
import {ArrivingView} from '@/ui/ArrivingView';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';

/** Stands under the filter bar as long as there is nothing on the map. */
export const NoResults = ({message}: {message: string}) => (
  <ArrivingView className="px-4" style={{pointerEvents: 'none'}}>
    <View
      role="status"
      aria-live="polite"
      className="flex-row items-center gap-3 rounded-[20px] bg-white p-4 tr-shadow"
    >
      <Icon name="search" size={20} />
      <Text size="sm" className="flex-1">
        {message}
      </Text>
    </View>
  </ArrivingView>
);

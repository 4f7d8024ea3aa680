import {View} from 'react-native';
import {EnteringView} from '@/ui/EnteringView';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';

/** The notice under the filter bar while the map shows no sites. */
export const NoResultsOnMap = ({message}: {message: string}) => (
  <EnteringView className="px-4" style={{pointerEvents: 'none'}}>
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
  </EnteringView>
);

import {memo, type ReactNode} from 'react';
import {TextInput, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {CardOverMap} from '@/map/CardOverMap';
import type {Coordinate} from '@/map/mapState';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {useFocusAfterOpening} from '@/ui/form/useFocusAfterOpening';
import {colors} from '@/ui/theme/tokens';
import {getCoordinateText} from '../map/coordinates';

type Props = {
  coordinate: Coordinate;
  name: string;
  onNameChange: (name: string) => void;
  onClose: () => void;
  renderFooter: ReactNode;
  /** The town around the point, once it is known. */
  osmCityAndRegion?: string;
};

/** The card over the bottom of a map in which the user names a picked point. */
export const MapPickLocationCard = memo(
  ({coordinate, name, onNameChange, onClose, renderFooter, osmCityAndRegion}: Props) => {
    const {formatMessage} = useIntl();
    const field = useFocusAfterOpening();
    const placeholder = formatMessage('journeys.chooseOnMap.mapPickPlaceholder');
    return (
      <CardOverMap onClose={onClose}>
        <View className="gap-2 rounded-[20px] bg-white p-4 tr-shadow">
          <TextInput
            ref={field}
            className={cn(
              'min-h-11 rounded-lg border border-neutral80 px-3 py-0 font-radioCanada text-base',
              'text-ui-text-primary web:outline-none',
              name && 'font-semibold',
            )}
            placeholder={placeholder}
            placeholderTextColor={colors.neutral40}
            accessibilityLabel={placeholder}
            value={name}
            onChangeText={onNameChange}
          />
          <View>
            <Text size="sm" color="secondary">
              {getCoordinateText(coordinate)}
            </Text>
            {/* `min-h-5` keeps one line free, so that nothing moves when the town has loaded. */}
            <Text size="sm" color="secondary" numberOfLines={1} className="min-h-5">
              {osmCityAndRegion}
            </Text>
          </View>
          {renderFooter}
        </View>
      </CardOverMap>
    );
  },
);

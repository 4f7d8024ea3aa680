import {memo, useEffect, useRef, type ReactNode} from 'react';
import {TextInput, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {CardOverMap} from '@/map/CardOverMap';
import type {Coordinate} from '@/map/mapState';
import {Text} from '@/ui/designSystem/Text';
import {colors} from '@/ui/theme/tokens';
import {getCoordinateText} from './coordinates';

type Props = {
  coordinate: Coordinate;
  name: string;
  onNameChange: (name: string) => void;
  onClose: () => void;
  renderFooter: ReactNode;
  /** Where the point lies, as a hint for its name. */
  osmCityAndRegion?: string;
};

/** Lies over the bottom of a map and asks what a point on it is called. */
export const MapPickLocationCard = memo(
  ({coordinate, name, onNameChange, onClose, renderFooter, osmCityAndRegion}: Props) => {
    const {formatMessage} = useIntl();
    const field = useFocusOnceSeen();
    const hint = osmCityAndRegion || formatMessage('journeys.chooseOnMap.mapPickPlaceholder');
    return (
      <CardOverMap onClose={onClose}>
        <View className="rounded-[20px] bg-white p-4 tr-shadow">
          <TextInput
            ref={field}
            className="min-h-11 py-0 font-radioCanada text-base font-semibold text-ui-text-primary web:outline-none"
            placeholder={hint}
            placeholderTextColor={colors.neutral40}
            accessibilityLabel={formatMessage('journeys.chooseOnMap.mapPickPlaceholder')}
            value={name}
            onChangeText={onNameChange}
          />
          <Text size="sm" color="secondary">
            {getCoordinateText(coordinate)}
          </Text>
          {renderFooter}
        </View>
      </CardOverMap>
    );
  },
);

/** While the card is still coming, browsers take it for hidden and give it no focus. */
function useFocusOnceSeen() {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), 100);
    return () => clearTimeout(timer);
  }, []);
  return field;
}

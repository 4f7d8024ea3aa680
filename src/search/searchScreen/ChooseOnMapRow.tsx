import {useNavigation} from '@react-navigation/native';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import type {SearchScreenParams} from '../searchScreenParams';
import {SearchSuggestion} from '../SearchSuggestion';

/** Only for journeys, which accept any point on the map. */
export function ChooseOnMapRow({
  source,
  destinationId,
  journeyId,
  existingOsmIds,
  existingCoordinateKeys,
  lat,
  lon,
}: SearchScreenParams) {
  const {formatMessage} = useIntl();
  const navigation = useNavigation<{navigate(name: string, params: object): void}>();
  const choose = () =>
    navigation.navigate(SCREENS.chooseOnMap, {
      source,
      destinationId,
      journeyId,
      existingOsmIds,
      existingCoordinateKeys,
      lat,
      lon,
    });
  return (
    <SearchSuggestion icon="map" onPress={choose}>
      <Text>{formatMessage('journeys.chooseOnMap.choose')}</Text>
    </SearchSuggestion>
  );
}

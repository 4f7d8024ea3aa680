import {useState} from 'react';
import {View} from 'react-native';
import type {LatLon} from '@/api/apiV1/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {CoordinateTexts} from '@/locations/contact/CoordinateTexts';
import {NavigationOptionsModal} from '@/locations/contact/NavigationOptionsModal';
import {Touchable} from '@/ui/buttons/Touchable';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';

export function SightContactLocationRow({lat, lon}: LatLon) {
  const {formatMessage} = useIntl();
  const [isChoosing, setChoosing] = useState(false);
  return (
    <View className="flex-row items-center gap-3 border-b border-ui-seperator py-3">
      <Icon name="map" />
      <View className="flex-1">
        <CoordinateTexts lat={lat} lon={lon} />
      </View>
      <Touchable className="min-h-11 justify-center" onPress={() => setChoosing(true)}>
        <Text underline>{formatMessage('poi.details.overview.route')}</Text>
      </Touchable>
      <NavigationOptionsModal
        showModal={isChoosing}
        setShowModal={setChoosing}
        coordinateInfo={{latitude: lat, longitude: lon}}
      />
    </View>
  );
}

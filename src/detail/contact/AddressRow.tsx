import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {CoordinateTexts} from '@/locations/contact/CoordinateTexts';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {Touchable} from '@/ui/buttons/Touchable';
import {copyText} from '@/ui/copyText';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {formatAddress} from './formatAddress';

const copyEvents = {
  degrees: ANALYTICS_EVENT.COPY_DMS_COORDINATES,
  decimal: ANALYTICS_EVENT.COPY_COORDINATES,
};

/** Address and coordinates, for the traveller's navigation device. A tap copies them. */
export function AddressRow({isProvidedExternally}: {isProvidedExternally: boolean}) {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const {poiV1} = useLocationBySitecodeParam();
  if (!poiV1) return null;
  const {sitecode = '', location} = poiV1;
  const address = formatAddress(poiV1.address);
  const copyAddress = () => {
    logEvent(ANALYTICS_EVENT.COPY_ADRES, {sitecode});
    void copyText(address, formatMessage('toasts.addresCopied'), 'bottom');
  };
  return (
    <View className="flex-row gap-3">
      <Icon name="map" />
      <View className="flex-1 gap-3">
        {address.trim() !== '' && (
          <Touchable onPress={copyAddress}>
            <Text>{address}</Text>
          </Touchable>
        )}
        {!isProvidedExternally && location && (
          <CoordinateTexts
            {...location}
            onCopy={(format) => logEvent(copyEvents[format], {sitecode})}
          />
        )}
        <Text size="sm">{formatMessage('poi.details.overview.sitecode', {sitecode})}</Text>
      </View>
    </View>
  );
}

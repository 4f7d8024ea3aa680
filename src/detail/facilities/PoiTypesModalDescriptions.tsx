import {ScrollView, View} from 'react-native';
import {POI_TYPES} from '@/core/constants';
import {useShowMicroCampings} from '@/core/remoteFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {getPoiTypeIconName, getPoiTypeLabelKey} from '@/locations/records/poiTypes';
import {Icon} from '@/ui/Icon';
import {Heading} from '@/ui/text/Heading';
import {Paragraph} from '@/ui/text/Paragraph';

/** Explains each type of site. */
export function PoiTypesModalDescriptions() {
  const {formatMessage} = useIntl();
  const showMicroCampings = useShowMicroCampings();
  const types = Object.values(POI_TYPES).filter(
    (type) => type !== POI_TYPES.MICROCAMPING || showMicroCampings,
  );
  return (
    <ScrollView contentContainerClassName="gap-6 pb-8">
      {types.map((type) => (
        <View key={type} className="gap-1">
          <View className="flex-row items-center gap-2">
            <Icon name={getPoiTypeIconName(type)} size={22} />
            <Heading size="h3" className="shrink">
              {formatMessage(getPoiTypeLabelKey(type))}
            </Heading>
          </View>
          <Paragraph isLocalized>{formatMessage(`poi.label.info.${type}`)}</Paragraph>
        </View>
      ))}
    </ScrollView>
  );
}

import {ScrollView, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {Text} from '@/ui/designSystem/Text';
import {HostAvatar} from './HostAvatar';

/** The host's full introduction, with their photo and name. */
export function AboutUsModalContent() {
  const {formatMessage, locale} = useIntl();
  const {poiV2} = useLocationBySitecodeParam();
  const text = poiV2?.aboutUs?.[locale];
  if (!text) return null;
  return (
    <ScrollView contentContainerClassName="gap-4 pb-8">
      <Text role="heading" className="text-[32px] leading-[36px] font-semibold">
        {formatMessage('poi.aboutus.about.label')}
      </Text>
      <Text>{text}</Text>
      <View className="flex-row items-center gap-4">
        <HostAvatar poiV2={poiV2} />
        {poiV2.name ? (
          <View className="flex-1">
            <Text>{formatMessage('poi.location.hostedBy')}</Text>
            <Text weight="bold">{poiV2.name}</Text>
          </View>
        ) : (
          <Text weight="bold" className="flex-1">
            {formatMessage('poi.location.locationHost')}
          </Text>
        )}
      </View>
    </ScrollView>
  );
}

import {View} from 'react-native';
import type {CamperRouteSight} from '@/api/apiV1/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {ExpandableText} from '@/ui/html/ExpandableText';
import {Heading} from '@/ui/text/Heading';

export function SightAbout({sight}: {sight: CamperRouteSight}) {
  const {formatMessage} = useIntl();
  return (
    <View className="rounded-[20px] bg-white px-4 pt-4">
      <Heading size="h3" className="font-semibold text-ui-text-primary">
        {formatMessage('sight.details.section.about')}
      </Heading>
      <ExpandableText content={sight.description} />
    </View>
  );
}

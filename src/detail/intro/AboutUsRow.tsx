import {View} from 'react-native';
import type {LocationResponse} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {TextLink} from '@/ui/text/TextLink';
import {HostAvatar} from './HostAvatar';

type Props = {poiV2: LocationResponse; handleReadMorePressed: () => void};

/** The beginning of the host's introduction. */
export function AboutUsRow({poiV2, handleReadMorePressed}: Props) {
  const {formatMessage, locale} = useIntl();
  const text = poiV2.aboutUs?.[locale];
  if (!poiV2.isClaimed || !text) return null;

  const words = text.split(' ');
  const isShortened = words.length > MAX_WORDS;
  return (
    <View className="flex-row gap-4 border-t border-ui-outline p-4">
      <View className="size-16">
        <HostAvatar poiV2={poiV2} />
      </View>
      <View className="flex-1">
        <Text weight="bold">{formatMessage('poi.location.locationHost')}</Text>
        <Text size="sm">
          {isShortened ? `${words.slice(0, MAX_WORDS).join(' ')}... ` : text}
          {isShortened && (
            <TextLink className="font-semibold underline" onPress={handleReadMorePressed}>
              {`${formatMessage('poi.aboutus.about.readmore')} >`.replaceAll(' ', '\u00a0')}
            </TextLink>
          )}
        </Text>
      </View>
    </View>
  );
}

const MAX_WORDS = 20;

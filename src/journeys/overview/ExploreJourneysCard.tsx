import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import hero from '@/assets/images/journeys/explore-hero.jpeg';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {CloseButton} from '@/ui/buttons/CloseButton';
import {TRButton} from '@/ui/buttons/TRButton';
import {Text} from '@/ui/designSystem/Text';
import {Picture} from '@/ui/media/Picture';
import {useIntroduction} from './useIntroduction';

/** Says what journeys are, until the traveller closes it. */
export function ExploreJourneysCard() {
  const {navigate} = useNavigation();
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const {isShown, close} = useIntroduction('journeysDiscover');
  if (!isShown) return null;

  const start = () => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_CTA_START_FIRST_JOURNEY);
    navigate(SCREENS.createJourney, {
      searchPlaceholder: formatMessage('journeys.discover.searchPlaceholder'),
    });
  };
  return (
    <View className="mx-4 rounded-[20px] bg-white tr-shadow">
      <View className="h-[188px] overflow-hidden rounded-t-[20px]">
        <Picture source={hero} />
      </View>
      <View className="gap-2 p-4">
        <Text role="heading" size="lg" weight="semibold">
          {formatMessage('journeys.discover.exploreTitle')}
        </Text>
        <Text color="secondary">{formatMessage('journeys.discover.exploreDescription')}</Text>
        <TRButton
          variant="CTARounded"
          title={formatMessage('journeys.discover.startFirstJourney')}
          className="mt-2"
          onPress={start}
        />
      </View>
      <CloseButton className="absolute top-3 right-3" onPress={close} />
    </View>
  );
}

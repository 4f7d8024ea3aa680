import {useWindowDimensions, View} from 'react-native';
import success from '@/assets/images/illustrations/success.png';
import {useNavigate} from '@/core/navigation/useNavigate';
import {NAVIGATORS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {TRButton} from '@/ui/buttons/TRButton';
import {Heading} from '@/ui/designSystem/Heading';
import {Image} from '@/ui/designSystem/Image';
import {Text} from '@/ui/designSystem/Text';

/** Height of everything but the picture. The button below it must be visible without scrolling. */
const HEIGHT_WITHOUT_PICTURE = 480;

/** Shown for a list without locations, with a button that opens the search. */
export function EmptyList() {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const size = Math.min(300, useWindowDimensions().height - HEIGHT_WITHOUT_PICTURE);
  const openSearch = useNavigate(NAVIGATORS.mainSearch);
  return (
    <View className="grow items-center justify-center gap-3 p-6">
      <Image source={success} width={size} height={size} style="bg-transparent" />
      <Heading size="lg" className="text-center">
        {formatMessage('favorites.empty.list.title')}
      </Heading>
      <Text className="text-center">{formatMessage('favorites.empty.list.subtitle')}</Text>
      <TRButton
        variant="CTAPineGreen"
        iconLeading="search"
        title={formatMessage('favorites.empty.list.cta')}
        className="mt-3"
        onPress={() => {
          logEvent(ANALYTICS_EVENT.FAVORITES_LIST_EMPTY_SEARCH);
          openSearch();
        }}
      />
    </View>
  );
}

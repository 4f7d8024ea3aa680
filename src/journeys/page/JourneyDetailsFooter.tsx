import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IS_ANDROID} from '@/core/platformFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {TRButton} from '@/ui/buttons/TRButton';
import {Text} from '@/ui/designSystem/Text';
import {useJourney} from './JourneyContext';
import {useEditorNavigation} from './useEditorNavigation';

/** The footer in edit mode: totals, and a button that only ends it. Edits are sent before. */
export function JourneyDetailsFooter() {
  const {setEditMode} = useJourney();
  const {bottom} = useSafeAreaInsets();
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const {editDestinations} = useEditorNavigation();
  const save = () => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_EDITJOURNEY_SAVE);
    setEditMode(false);
  };
  return (
    <View
      className="border-t border-ui-outline bg-white"
      style={{paddingBottom: bottom + (IS_ANDROID ? 16 : 0)}}
    >
      <View className="flex-row items-center gap-3 px-4 pt-3">
        <Totals />
        <TRButton
          variant="header"
          iconLeading="ic24_edit"
          iconSize={20}
          accessibilityLabel={formatMessage('journeys.details.addDestination')}
          className="tr-shadow-xs"
          onPress={editDestinations}
        />
        <TRButton
          variant="CTA"
          iconLeading="save"
          iconSize={20}
          title={formatMessage('general.button.save')}
          onPress={save}
        />
      </View>
    </View>
  );
}

function Totals() {
  const {totalDistanceKm, totalNights = 0, destinations = []} = useJourney().journey;
  const {formatCount, formatDistance} = useIntl();
  const distance = formatDistance(Math.round(totalDistanceKm ?? 0), 0);
  const days = formatCount('journeys.bottomSheet.day', totalNights + 1);
  const stops = formatCount('journeys.details.destination', destinations.length);
  const nights = formatCount('journeys.bottomSheet.night', totalNights);
  return (
    <View className="flex-1">
      <Text size="sm" weight="semibold">
        {distance} · {days}
      </Text>
      <Text size="sm" color="secondary">
        {stops} · {nights}
      </Text>
    </View>
  );
}

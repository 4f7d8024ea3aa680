import {View} from 'react-native';
import {useNavigate} from '@/core/navigation/useNavigate';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {TRButton} from '@/ui/buttons/TRButton';
import {Text} from '@/ui/designSystem/Text';

/** Lets travellers propose a correction of the site's data. */
export function ReportErrorRow({sitecode, poiId}: {sitecode: string; poiId?: number}) {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const proposeChange = useNavigate(SCREENS.editLocation, {poiId}, [poiId]);
  return (
    <View className="flex-row flex-wrap items-center justify-end gap-2 rounded-[20px] bg-white py-3 pr-3 pl-4">
      <Text size="sm" className="shrink grow">
        {formatMessage('poi-details.reportError')}
      </Text>
      <TRButton
        shadow
        variant="headerRounded"
        iconLeading="plus"
        title={formatMessage('poi-details.reportErrorLink')}
        onPress={() => {
          logEvent(ANALYTICS_EVENT.PROPOSE_CHANGE_FROM_OVERVIEW, {sitecode});
          proposeChange();
        }}
      />
    </View>
  );
}

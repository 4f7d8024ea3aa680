import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import {Text} from '@/ui/designSystem/Text';

type Props = {onHowItWorksPress: () => void; onRouteOptionsPress: () => void};

export function JourneySheetHeader({onHowItWorksPress, onRouteOptionsPress}: Props) {
  const {formatMessage} = useIntl();
  return (
    <View className="flex-row flex-wrap items-center gap-2 px-4 pb-3">
      <Text role="heading" size="xl" weight="semibold" className="grow">
        {formatMessage('journeys.bottomSheet.yourJourney')}
      </Text>
      <TRButton
        variant="secondary"
        size="compact"
        iconLeading="question"
        iconSize={18}
        accessibilityLabel={formatMessage('journeys.howItWorks.title')}
        onPress={onHowItWorksPress}
      />
      <TRButton
        variant="secondary"
        size="compact"
        title={formatMessage('journeys.routeOptions.title')}
        onPress={onRouteOptionsPress}
      />
    </View>
  );
}

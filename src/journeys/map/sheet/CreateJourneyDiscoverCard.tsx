import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {TRButton} from '@/ui/buttons/TRButton';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';

/** Offers to explain how a journey is planned. */
export function CreateJourneyDiscoverCard({onDismiss}: {onDismiss?: () => void}) {
  const {navigate} = useNavigation();
  const {formatMessage} = useIntl();
  return (
    <View className="gap-1 rounded-[20px] bg-brand-tr-pinegreen/10 p-4">
      <View className="flex-row items-center justify-between">
        <Text role="heading" weight="semibold">
          {formatMessage('journeys.howItWorks.title')}
        </Text>
        <Touchable
          aria-label={formatMessage('general.button.close')}
          className="-m-2.5 size-11 items-center justify-center"
          onPress={onDismiss}
        >
          <Icon name="newClose" size={20} />
        </Touchable>
      </View>
      <View className="flex-row items-start justify-between gap-4">
        <Text size="sm" color="secondary" className="shrink">
          {formatMessage('journeys.howItWorks.cardDescription')}
        </Text>
        <TRButton
          variant="secondary"
          size="compact"
          title={formatMessage('journeys.howItWorks.explore')}
          onPress={() => navigate(SCREENS.createJourneyDiscover)}
        />
      </View>
    </View>
  );
}

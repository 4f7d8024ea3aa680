import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import {Heading} from '@/ui/designSystem/Heading';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';

/** Asks for the first review of a site. */
export function DetailPageReviewsEmptyState({onAddReviewPress}: {onAddReviewPress: () => void}) {
  const {formatMessage} = useIntl();
  return (
    <View className="items-center gap-3 rounded-[20px] bg-white px-4 py-6">
      <Icon name="addReview" fill={colors['ui-primary']} />
      <Heading size="lg" className="text-center font-semibold">
        {formatMessage('pois.reviews.empty.title')}
      </Heading>
      <Text className="text-center">{formatMessage('pois.reviews.empty.description')}</Text>
      <TRButton
        shadow
        variant="headerRounded"
        iconLeading="plus"
        title={formatMessage('pois.reviews.empty.button')}
        className="mt-1"
        onPress={onAddReviewPress}
      />
    </View>
  );
}

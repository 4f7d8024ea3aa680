import {View} from 'react-native';
import type {JourneyHit} from '@/api/journeysSearch/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {HorizontalCarousel} from '@/ui/media/HorizontalCarousel';
import {useCardWidth} from '../cards/JourneyCard';
import {ListedJourney} from './ListedJourney';

/** Journeys that we recommend, side by side. */
export function FeaturedJourneys({journeys}: {journeys: readonly JourneyHit[]}) {
  const {formatMessage} = useIntl();
  return (
    <View className="gap-3">
      <Text role="heading" size="xl" weight="semibold" className="px-4">
        {formatMessage('journeys.discover.ourTips')}
      </Text>
      {/* Offsets the cards' `py-5`, without which the carousel would cut off their shadows. */}
      <View className="-my-5">
        <HorizontalCarousel
          data={journeys}
          itemWidth={useCardWidth()}
          gap={16}
          inset={16}
          renderItem={({item}) => (
            <View key={item.id} className="py-5">
              <ListedJourney journey={item} reportsReactions />
            </View>
          )}
        />
      </View>
    </View>
  );
}

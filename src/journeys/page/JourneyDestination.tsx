import {memo} from 'react';
import {Pressable, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import type {DestinationResponse} from '@/api/apiV2/types.gen';
import {SCREENS} from '@/core/screens';
import {DetailPageContainerSource} from '@/locations/detailPageSource';
import {StarRating} from '@/ui/cards/Rating';
import {Text} from '@/ui/designSystem/Text';
import {Heading} from '@/ui/text/Heading';
import {CardBody} from './CardBody';
import {CardReactions, type Opinion} from './CardReactions';

type Props = {
  journeyId: string;
  destination: DestinationResponse;
  dayLabel: string;
  opinion: Opinion;
};

/** A stop of the journey: where, how it was, and how others like it. */
export const JourneyDestination = memo(({journeyId, destination, dayLabel, opinion}: Props) => (
  <View className="gap-3 rounded-[20px] bg-white p-4">
    <View className="gap-0.5">
      <Text size="sm" weight="semibold" color="brand-green-a11y">
        {dayLabel}
      </Text>
      <Title destination={destination} />
    </View>
    <CardBody elementType="destination" record={destination} />
    <CardReactions
      elementType="destination"
      journeyId={journeyId}
      destinationId={destination.id}
      opinion={opinion}
    />
  </View>
));

/** A listed site opens its own page. */
function Title({destination}: {destination: DestinationResponse}) {
  const {title, city, country, sitecode, locationDetails} = destination;
  const {navigate} = useNavigation();
  const rating = sitecode && locationDetails?.rating;
  const source = DetailPageContainerSource.journeyDetails;
  return (
    <Pressable
      role={sitecode ? 'link' : undefined}
      disabled={!sitecode}
      className="flex-row items-center gap-3 active:opacity-70"
      onPress={() => sitecode && navigate(SCREENS.poiDetails, {sitecode, source})}
    >
      <View className="flex-1">
        <Heading size="h6" className="leading-6 font-semibold text-ui-text-primary">
          {title}
        </Heading>
        <Text size="sm" color="secondary">
          {[city, country].filter(Boolean).join(', ') || title}
        </Text>
      </View>
      {!!rating && <StarRating rating={Number(rating.toFixed(1))} />}
    </Pressable>
  );
}

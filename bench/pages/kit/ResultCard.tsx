import {View} from 'react-native';
import {BookableBadge} from '@/ui/cards/BookableBadge';
import {DotSeparator} from '@/ui/cards/DotSeparator';
import {Rating} from '@/ui/cards/Rating';
import {Heading} from '@/ui/designSystem/Heading';
import {Text} from '@/ui/designSystem/Text';
import {Image} from '@/ui/designSystem/Image';
import {Icon} from '@/ui/Icon';

/** A card as in the search results: 20 views, each with its own style. */
export const ResultCard = ({index}: {index: number}) => (
  <View className="flex-1 flex-row gap-3 rounded-[20px] bg-white p-2 tr-shadow">
    <View className="size-[120px]">
      <Image
        source={`${location.origin}/pictures/landscapes/${index % 24}.jpg?width=293`}
        style="size-full rounded-xl"
      />
      <BookableBadge />
    </View>
    <View className="flex-1">
      <Heading className="font-semibold">Stellplatz {index}</Heading>
      <Text size="sm" color="secondary">
        Immenstaad, Germany
      </Text>
      <Rating rating={4.4} numberOfReviews={index} />
      <View className="flex-row items-center gap-2">
        <Icon name="camper" size={20} />
        <Text size="sm">13</Text>
        <DotSeparator />
        <Text size="sm">Open</Text>
      </View>
      <Text size="sm" weight="semibold">
        €14 - €19
      </Text>
    </View>
  </View>
);

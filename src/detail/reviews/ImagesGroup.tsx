import {View} from 'react-native';
import type {Contributor} from '@/api/apiV1/types.gen';
import {Avatar} from '@/ui/cards/Avatar';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {getResizeImage} from '@/ui/media/getResizeImage';

type Props = {
  userProfiles?: readonly Contributor['profilePhoto'][];
  numberOfReviews?: number;
};

/** Profile photos of the latest reviewers, and the number of further reviews. */
export function ImagesGroup({userProfiles = [], numberOfReviews}: Props) {
  if (!numberOfReviews) return null;
  return (
    <View aria-hidden className="flex-row">
      {userProfiles.slice(0, MAX_PHOTOS).map((photo, index) => (
        <Avatar
          key={index}
          imageSrc={getResizeImage(photo?.url, 50)}
          className={cn(circle, index > 0 && overlap)}
        />
      ))}
      {numberOfReviews > MAX_PHOTOS && (
        <View className={cn(circle, overlap, 'items-center justify-center bg-neutral92 px-1')}>
          <Text size="footnote" weight="semibold" allowFontScaling={false}>
            {`+ ${numberOfReviews - MAX_PHOTOS}`}
          </Text>
        </View>
      )}
    </View>
  );
}

const MAX_PHOTOS = 3;
const circle = 'h-10 w-auto min-w-10 rounded-full border-2 border-white';
const overlap = '-ml-2.5';

import {View} from 'react-native';
import {get} from '@/core/configRegistry';
import {useIntl} from '@/i18n/IntlProvider';
import {messageId} from '@/i18n/messageIds';
import {Avatar} from '../../cards/Avatar';
import {BookableBadge} from '../../cards/BookableBadge';
import {DotSeparator} from '../../cards/DotSeparator';
import {Rating, StarRating} from '../../cards/Rating';
import {Teaser} from '../../cards/Teaser';
import {Text} from '../../designSystem/Text';
import {Image} from '../../media/Image';
import {Paragraph} from '../../text/Paragraph';
import {Section, Example} from './parts';

const picture = (path: string) => `${get('BACKEND_BASE_URL')}/pictures/${path}`;
const landscape = (number: number) => picture(`landscapes/${number}.jpg`);
const face = picture('faces/woman/Marit.png');

export const Cards = () => (
  <>
    <Section title="Badges and ratings">
      <Example isSmall name="Rating">
        <Rating rating={4.5} numberOfReviews={212} />
      </Example>
      <Example isSmall name="Rating without reviews">
        <Rating rating={0} numberOfReviews={0} />
      </Example>
      <Example isSmall name="StarRating">
        <StarRating rating={4} />
      </Example>
      <Example isSmall name="BookableBadge">
        <View>
          <Image source={landscape(3)} width={120} height={120} shape="pill" />
          <BookableBadge />
        </View>
      </Example>
      <Example isSmall name="DotSeparator">
        <View className="flex-row items-center gap-2">
          <Text size="sm">13</Text>
          <DotSeparator />
          <Text size="sm">24 km</Text>
        </View>
      </Example>
    </Section>
    <Avatars />
    <Teasers />
  </>
);

const Avatars = () => (
  <Section title="Avatars">
    {(['lg', 'md', 'sm', 'xs'] as const).map((size) => (
      <Example key={size} name={`Avatar ${size}: photo, letter, neither, host`}>
        <View className="flex-row gap-4">
          <Avatar size={size} imageSrc={face} />
          <Avatar size={size} variant="letter" label="marit_onderweg" />
          <Avatar size={size} />
          <Avatar size={size} imageSrc={face} showHost />
        </View>
      </Example>
    ))}
    <Example isSmall name="Photo that failed">
      <Avatar size="lg" variant="letter" label="Marit" imageSrc={picture('none.png')} />
    </Example>
  </Section>
);

function Teasers() {
  const {formatDistance} = useIntl();
  const kind = () => (
    <Paragraph isSmall>{messageId('quickfilters.label.poiType.microcamping')}</Paragraph>
  );
  const distance = () => (
    <Paragraph isSmall isLocalized>
      {formatDistance(24)}
    </Paragraph>
  );
  return (
    <Section title="Teasers">
      <Example name="Teaser, claimed and bookable">
        <Teaser
          title="Stellplatz Immenstaad am Bodensee"
          thumbnailUrl={landscape(32)}
          isClaimed
          isBookable
          endContent={distance}
        />
      </Example>
      <Example name="Teaser with two lines, start and end">
        <Teaser
          title="From Meersburg along the lake to Bregenz"
          titleNumberOfLines={2}
          thumbnailUrl={landscape(14)}
          startContent={kind}
          endContent={distance}
        />
      </Example>
      <Example name="Teaser isSmall">
        <Teaser isSmall title="Aire du Lac" thumbnailUrl={landscape(43)} endContent={distance} />
      </Example>
      <Example isSmall name="Teaser vertical">
        <Teaser
          direction="vertical"
          title="Lake Constance and the Alps"
          thumbnailUrl={landscape(61)}
          endContent={distance}
        />
      </Example>
      <Example isSmall name="without a picture">
        <Teaser direction="vertical" title="Lindau" titleNumberOfLines={2} />
      </Example>
    </Section>
  );
}

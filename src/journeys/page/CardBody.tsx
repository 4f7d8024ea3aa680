import {useMemo} from 'react';
import {Pressable, useWindowDimensions, View} from 'react-native';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {getResizeImage} from '@/ui/media/getResizeImage';
import {ImageCarousel} from '@/ui/media/ImageCarousel';
import {useCardActions, type CardRecord} from './CardActions';
import {toCardPhotos} from './cardPhotos';
import {useHasScreen} from './useHasScreen';

/** What a stop and an activity have in common below their titles. */
export function CardBody(card: CardRecord) {
  const {description, geoLocation} = card.record;
  const hasPlace = Number.isFinite(geoLocation?.lat) && Number.isFinite(geoLocation?.lon);
  const canShowOnMap = useHasScreen(SCREENS.journeyMapPreview);
  return (
    <>
      {hasPlace && canShowOnMap && <ShowOnMap {...card} />}
      {!!description && <Text size="sm">{description}</Text>}
      <Photos {...card} />
    </>
  );
}

function ShowOnMap(card: CardRecord) {
  const {formatMessage} = useIntl();
  const {showOnMap} = useCardActions();
  return (
    <Pressable
      role="button"
      hitSlop={10}
      className="flex-row items-center gap-2 self-start active:opacity-70"
      onPress={() => showOnMap(card)}
    >
      <Icon name="target" size={18} />
      <Text size="sm" underline>
        {formatMessage('info.contact.see-in-map')}
      </Text>
    </Pressable>
  );
}

function Photos(card: CardRecord) {
  const {record} = card;
  const {width} = useWindowDimensions();
  const {openPhoto} = useCardActions();
  const photos = useMemo(() => toCardPhotos(record), [record]);
  if (!photos.length) return null;
  const open = (index: number) =>
    openPhoto(
      card,
      photos.map(({url}) => ({url: getResizeImage(url, width)})),
      index,
    );
  return (
    // Passes below the edge of the card, so that one sees there are more.
    <View className="-mr-4">
      <ImageCarousel
        images={photos}
        width={120}
        height={90}
        itemSpacing={8}
        hideDots
        rounded
        onImagePress={open}
      />
    </View>
  );
}

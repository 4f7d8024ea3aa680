import {useMemo} from 'react';
import {useWindowDimensions, View} from 'react-native';
import {getResizeImage} from '@/ui/media/getResizeImage';
import {ImageCarousel} from '@/ui/media/ImageCarousel';
import {useCardActions} from './CardActions';
import type {CardRecord} from './cardRecord';
import {toCardPhotos} from './toCardPhotos';

type Props = {card: CardRecord; editMode: boolean};

export function CardPhotos({card, editMode}: Props) {
  const {record} = card;
  const {width} = useWindowDimensions();
  const {openPhoto, addPhoto, deletePhoto} = useCardActions();
  const photos = useMemo(() => toCardPhotos(record), [record]);
  if (!photos.length) return null;
  const open = (index: number) => {
    const images = photos.map(({url}) => ({url: getResizeImage(url, width)}));
    openPhoto(card, images, index);
  };
  return (
    // Reaches to the edge of the card, where a cut-off photo shows that there are more.
    <View className="-mr-4">
      <ImageCarousel
        images={photos}
        width={120}
        height={90}
        itemSpacing={8}
        hideDots
        rounded
        editMode={editMode}
        onImagePress={open}
        onAddPress={() => void addPhoto(card)}
        onDeletePress={deletePhoto}
      />
    </View>
  );
}

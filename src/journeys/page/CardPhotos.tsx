import {useMemo} from 'react';
import {View} from 'react-native';
import {ImageCarousel} from '@/ui/media/ImageCarousel';
import {useCardActions} from './CardActions';
import type {CardRecord} from './cardRecord';
import {toCardPhotos} from './toCardPhotos';

type Props = {card: CardRecord; editMode: boolean};

export function CardPhotos({card, editMode}: Props) {
  const {record} = card;
  const {openPhoto, addPhoto, deletePhoto} = useCardActions();
  const photos = useMemo(() => toCardPhotos(record), [record]);
  if (!photos.length) return null;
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
        onImagePress={(index) => openPhoto(card, photos, index)}
        onAddPress={() => void addPhoto(card)}
        onDeletePress={deletePhoto}
      />
    </View>
  );
}

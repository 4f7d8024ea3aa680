import {useState} from 'react';
import {Pressable, useWindowDimensions, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import success from '@/assets/images/illustrations/success.png';
import {get} from '@/core/configRegistry';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {Video} from '@/platform/media';
import {Image as ClassNameImage} from '../../designSystem/Image';
import {Text} from '../../designSystem/Text';
import {HorizontalCarousel} from '../../media/HorizontalCarousel';
import {Image} from '../../media/Image';
import {ImageCarousel} from '../../media/ImageCarousel';
import {TRYoutubePlayer} from '../../media/TRYoutubePlayer';
import {Section, Example} from './parts';

export const picture = (path: string) => `${get('BACKEND_BASE_URL')}/pictures/${path}`;
const landscape = (number: number) => picture(`landscapes/${number}.jpg`);
const missing = landscape(999);
export const photos = [3, 32, 61, 14, 43].map((number) => ({id: number, url: landscape(number)}));

export const Media = () => (
  <>
    <Section title="Pictures">
      <Example isSmall name="Image">
        <Image source={landscape(3)} width={100} height={100} />
      </Example>
      <Example isSmall name="pill">
        <Image source={landscape(32)} width={100} height={100} shape="pill" />
      </Example>
      <Example isSmall name="circle">
        <Image source={landscape(61)} width={100} height={100} shape="circle" />
      </Example>
      <Example isSmall name="no URL">
        <Image source="photo.jpg" width={100} height={100} shape="pill" />
      </Example>
      <Example isSmall name="failed">
        <Image source={missing} width={100} height={100} shape="pill" />
      </Example>
      <Example isSmall name="one of the app">
        <Image source={success} width={100} height={100} resizeMode="contain" />
      </Example>
      <Example isSmall name="for class names">
        <ClassNameImage source={landscape(14)} width={100} height={100} style="rounded-xl" />
      </Example>
      <Example isSmall name="the same, failed">
        <ClassNameImage source={missing} width={100} height={100} style="rounded-xl" />
      </Example>
    </Section>
    <Carousels />
    <Section title="Videos">
      <Example name="Video">
        <Video url={picture('arrival.mp4')} label="Arrival" style={video} />
      </Example>
      <Example name="TRYoutubePlayer">
        <TRYoutubePlayer uri="https://www.youtube.com/watch?v=aqz-KE-bpKQ" {...video} />
      </Example>
      <Example name="TRYoutubePlayer, link without a video">
        <TRYoutubePlayer uri="https://www.youtube.com/" {...video} />
      </Example>
    </Section>
  </>
);

const video = {width: 320, height: 180};

function Carousels() {
  const [remainingPhotos, setRemainingPhotos] = useState(photos);
  const width = useWindowDimensions().width - 32;
  const {navigate} = useNavigation();
  const open = (initialIndex: number) =>
    navigate(NAVIGATORS.app, {
      screen: SCREENS.imageCarousel,
      params: {images: [...photos, {url: missing}], initialIndex},
    });
  return (
    <Section title="Carousels">
      <Example name="ImageCarousel: a photo opens the viewer">
        <ImageCarousel rounded images={photos} width={width} height={220} onImagePress={open} />
      </Example>
      <Example name="itemSpacing, editMode">
        <ImageCarousel
          editMode
          hideDots
          rounded
          images={remainingPhotos}
          width={120}
          height={90}
          itemSpacing={8}
          onAddPress={() => setRemainingPhotos(photos)}
          onDeletePress={(id) =>
            setRemainingPhotos(remainingPhotos.filter((photo) => photo.id !== id))
          }
        />
      </Example>
      <Example name="overlays, one photo">
        <ImageCarousel
          images={photos.slice(0, 1)}
          width={width}
          height={120}
          overlays={
            <Pressable role="button" className="m-2 self-start rounded-full bg-white px-4 py-2">
              <Text>Over it</Text>
            </Pressable>
          }
        />
      </Example>
      <Example name="HorizontalCarousel">
        <HorizontalCarousel
          itemWidth={250}
          data={['First', 'Second', 'Third', 'Fourth']}
          renderItem={({item}) => (
            <View className="h-24 justify-center rounded-[20px] bg-white px-4">
              <Text>{item}</Text>
            </View>
          )}
        />
      </Example>
    </Section>
  );
}

import {useState} from 'react';
import {View} from 'react-native';
import {MEDIA_TYPES, VIDEO_TYPES} from '@/core/mediaTypes';
import {Text} from '../../designSystem/Text';
import {SingleViewSlider} from '../../media/SingleViewSlider';
import {photos, picture} from './Media';
import {Section, Example} from './parts';

export const Sliders = () => (
  <Section title="SingleViewSlider">
    <Example name="a location">
      <LocationSlider />
    </Example>
    <Example name="favoritesCount: a journey">
      <JourneySlider />
    </Example>
    <Example name="firstPositionView: a route">
      <SingleViewSlider
        className={toEdge}
        photos={photos.slice(0, 3)}
        firstPositionView={
          <View className="flex-1 items-center justify-center bg-[#f7f5ef]">
            <Text>Here lies a map</Text>
          </View>
        }
        onBack={ignore}
        onHandleSharePressed={ignore}
      />
    </Example>
    <Example name="videos, an absent entry">
      <SingleViewSlider className={toEdge} photos={videos} onBack={ignore} />
    </Example>
    <Example name="one photo">
      <SingleViewSlider className={toEdge} photos={photos.slice(0, 1)} onBack={ignore} />
    </Example>
    <Example name="isLoading">
      <SingleViewSlider isLoading className={toEdge} onBack={ignore} />
    </Example>
    <Example name="no photos yet">
      <SingleViewSlider
        className={toEdge}
        photos={[]}
        emptyText="locationhero.body"
        onBack={ignore}
        onHandleAddPhotoPressed={ignore}
      />
    </Example>
    <Example name="offline, no photo on the phone">
      <SingleViewSlider
        className={toEdge}
        offlinePhotos={[]}
        emptyText="locationhero.body"
        onBack={ignore}
      />
    </Example>
    <Example name="showEmptyAddPhotoIcon={false}">
      <SingleViewSlider
        className={toEdge}
        emptyText="journey.hero-slider.empty"
        showEmptyAddPhotoIcon={false}
        onBack={ignore}
      />
    </Example>
  </Section>
);

function LocationSlider() {
  const [isFav, setFav] = useState(false);
  const [pressed, setPressed] = useState<number>();
  return (
    <>
      <SingleViewSlider
        className={toEdge}
        photos={photos}
        totalItemsCount={24}
        isFav={isFav}
        onBack={ignore}
        onHandleSharePressed={ignore}
        onHeartClick={() => setFav(!isFav)}
        onHandlePressImage={(_, index) => setPressed(index)}
        onSeeAllPress={ignore}
      />
      <Text size="sm">Pressed photo: {pressed ?? 'none'}</Text>
    </>
  );
}

function JourneySlider() {
  const [isFav, setFav] = useState(true);
  return (
    <SingleViewSlider
      className={toEdge}
      photos={photos.slice(2)}
      isFav={isFav}
      favoritesCount={isFav ? 128 : 127}
      onBack={ignore}
      onHandleSharePressed={ignore}
      onHeartClick={() => setFav(!isFav)}
    />
  );
}

/** The slider is made for pages with side margins of 12 points, but the gallery has 16. */
const toEdge = '-mx-1';
const ignore = () => {};

const videos = [
  {url: picture('arrival.mp4'), type: MEDIA_TYPES.VIDEO, videoType: VIDEO_TYPES.NATIVE},
  {
    url: 'https://www.youtube.com/watch?v=aqz-KE-bpKQ',
    type: MEDIA_TYPES.VIDEO,
    videoType: VIDEO_TYPES.YOUTUBE,
  },
  null,
  photos[0],
];

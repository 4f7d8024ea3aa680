import {View} from 'react-native';
import {EmbeddedPlayer} from '@/platform/media';
import {Icon} from '../Icon';
import {toPlayerUrl, toVideoId} from './youtube';

type Props = {
  /** A YouTube link. */
  uri?: string | null;
  width: number;
  height: number;
};

/** Plays the video of a YouTube link; one that leads to no video shows a dark frame. */
export function TRYoutubePlayer({uri, width, height}: Props) {
  const videoId = toVideoId(uri);
  return (
    <View className="items-center justify-center bg-base-black" style={{width, height}}>
      {videoId ? (
        <EmbeddedPlayer
          url={toPlayerUrl(videoId)}
          label="YouTube"
          script={releaseContainer}
          style={{width, height, flex: 0}}
        />
      ) : (
        <Icon name="warning" fill="white" size={32} />
      )}
    </View>
  );
}

// The player's page positions its container in a way that doesn't fit a frame as small as ours.
const releaseContainer = `{
  const [container] = document.getElementsByClassName('container');
  if (container) container.style.position = 'unset';
}
true;`;

import {useEffect, type ComponentProps} from 'react';
import {useVideoPlayer, VideoView} from 'expo-video';
import {WebView} from 'react-native-webview';
import {device} from '../device';
import {links} from '../links';
import type {FetchPictures, PlayerPageProps, VideoProps} from './types';

/** Draws pictures of the app, files and addresses; what came from an address is kept for the next time. */
export {Image} from 'expo-image';

export const fetchPictures: FetchPictures = () => {};

export function Video({url, label, controls = true, isShown = true, style}: VideoProps) {
  const player = useVideoPlayer(url);
  useEffect(() => {
    if (!isShown) player.pause();
  }, [player, isShown]);
  return (
    <VideoView
      // The types for browsers ask for more than either side gives.
      player={player as ComponentProps<typeof VideoView>['player']}
      accessibilityLabel={label}
      contentFit="contain"
      nativeControls={controls}
      fullscreenOptions={{enable: false}}
      style={style}
    />
  );
}

export const PlayerPage = ({url, label, script, style}: PlayerPageProps) => (
  <WebView
    accessibilityLabel={label}
    // Video services refuse players that don't say where they are shown.
    source={{uri: url, headers: {Referer: `https://${device.applicationId()}`}}}
    injectedJavaScript={script}
    allowsInlineMediaPlayback
    allowsFullscreenVideo
    // Left to itself, the kit hands addresses that it doesn't know to the system.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={(request) => {
      if (request.url === url || request.isTopFrame === false) return true;
      openPage(request.url);
      return false;
    }}
    onOpenWindow={({nativeEvent}) => openPage(nativeEvent.targetUrl)}
    style={style}
  />
);

/** Links in the player lead to pages about the video. Whatever cannot be opened is no loss. */
const openPage = (url: string) => {
  if (/^https:\/\//i.test(url)) links.openUrl(url).catch(() => {});
};

import {useEffect, type ComponentProps} from 'react';
import {useVideoPlayer, VideoView} from 'expo-video';
import {WebView} from 'react-native-webview';
import {device} from '../device';
import {links} from '../links';
import type {PreloadImages, EmbeddedPlayerProps, VideoProps} from './types';

/** Shows the app's own pictures, files and URLs. Downloaded pictures are cached. */
export {Image} from 'expo-image';

export const preloadImages: PreloadImages = () => {};

export function Video({url, label, controls = true, isShown = true, style}: VideoProps) {
  const player = useVideoPlayer(url);
  useEffect(() => {
    if (!isShown) player.pause();
  }, [player, isShown]);
  return (
    <VideoView
      // TypeScript also checks this file with the package's types for browsers, which want another
      // kind of player.
      player={player as ComponentProps<typeof VideoView>['player']}
      accessibilityLabel={label}
      contentFit="contain"
      nativeControls={controls}
      fullscreenOptions={{enable: false}}
      style={style}
    />
  );
}

export const EmbeddedPlayer = ({url, label, script, style}: EmbeddedPlayerProps) => (
  <WebView
    accessibilityLabel={label}
    // Video services reject players without a referrer.
    source={{uri: url, headers: {Referer: `https://${device.applicationId()}`}}}
    injectedJavaScript={script}
    allowsInlineMediaPlayback
    allowsFullscreenVideo
    // Otherwise the web view passes URLs with other schemes to the system.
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

/** Opens links in the player. They lead to pages about the video, so errors are ignored. */
const openPage = (url: string) => {
  if (/^https:\/\//i.test(url)) links.openUrl(url).catch(() => {});
};

import {useEffect, useRef, useState, type RefObject} from 'react';
import {View} from 'react-native';
import type {WebPageProps} from './types';

/**
 * The page in a frame. What a frame cannot do: send headers, so our own pages don't know who is signed in;
 * ask before it follows a link; tell that a page didn't load.
 */
export const WebPage = (props: WebPageProps) => (
  // Loads anew whenever a phone would.
  <Frame key={JSON.stringify([props.url, props.headers])} {...props} />
);

function Frame({url, allows, loading}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoading, setIsLoading] = useState(true);
  useLinksToApp(frame, allows);
  const [, , host] = url.split('/');
  return (
    <View style={{flex: 1}}>
      <iframe ref={frame} src={url} title={host} style={fill} onLoad={() => setIsLoading(false)} />
      {isLoading && loading}
    </View>
  );
}

/** A frame can't leave for the app's own links. Pages that know it post them to the app, as `{link}`. */
function useLinksToApp(frame: RefObject<HTMLIFrameElement | null>, allows: WebPageProps['allows']) {
  useEffect(() => {
    const follow = ({source, data}: MessageEvent<{link?: unknown} | null>) => {
      const isFromPage = source === frame.current?.contentWindow;
      if (isFromPage && typeof data?.link === 'string') allows?.({url: data.link});
    };
    window.addEventListener('message', follow);
    return () => window.removeEventListener('message', follow);
  }, [frame, allows]);
}

const fill = {width: '100%', height: '100%', borderWidth: 0};

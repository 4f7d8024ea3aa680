import {useState} from 'react';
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

function Frame({url, loading}: WebPageProps) {
  const [isLoading, setIsLoading] = useState(true);
  const [, , host] = url.split('/');
  return (
    <View style={{flex: 1}}>
      <iframe src={url} title={host} style={frame} onLoad={() => setIsLoading(false)} />
      {isLoading && loading}
    </View>
  );
}

const frame = {width: '100%', height: '100%', borderWidth: 0};

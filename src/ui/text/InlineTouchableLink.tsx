import type {ReactNode} from 'react';
import type {StyleProp, TextStyle} from 'react-native';
import {log} from '@/core/log';
import {openPage} from '../openPage';
import {TextLink} from './TextLink';

type Props = {children: ReactNode; url?: string; style?: StyleProp<TextStyle>};

/** Words within a text that open a web page. */
export const InlineTouchableLink = ({children, url = '', style}: Props) => (
  <TextLink
    className="underline"
    style={style}
    onPress={() => void openPage(url).catch((error) => log.error('The page did not open', error))}
  >
    {children}
  </TextLink>
);

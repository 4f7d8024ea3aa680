import Plain from 'react-native-svg';
import {withUniwind} from 'uniwind';
import type {SvgProps} from './types';

export {Path, SvgXml} from 'react-native-svg';

export const Svg = (props: SvgProps) =>
  props.className ? <Styled {...props} /> : <Plain {...props} />;

const Styled = withUniwind(Plain);

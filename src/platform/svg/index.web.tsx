import type {PathProps, SvgProps, SvgXmlProps} from './types';

/** Not `react-native-svg`: it is large, and the first icon would have to wait for it. */
export const Svg = ({testID, ...rest}: SvgProps) => <svg data-testid={testID} {...rest} />;

export const Path = (props: PathProps) => <path {...props} />;

export const SvgXml = ({xml, ...size}: SvgXmlProps) => (
  <img
    alt=""
    draggable={false}
    src={`data:image/svg+xml,${encodeURIComponent(xml)}`}
    style={{display: 'block', ...size}}
  />
);

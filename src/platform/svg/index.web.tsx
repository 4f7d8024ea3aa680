import type {PathProps, SvgProps, SvgXmlProps} from './types';

/** Browsers draw by themselves. The package for phones is large, and would come before the first icon. */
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

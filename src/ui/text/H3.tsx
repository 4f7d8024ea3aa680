import {useMemo} from 'react';
import {I18nText, type I18nTextProps} from './I18nText';
import {presets} from './presets';

export function H3({style, ...rest}: I18nTextProps) {
  const styles = useMemo(() => [presets.h3, style], [style]);
  return <I18nText role="heading" style={styles} {...rest} />;
}

import {useMemo} from 'react';
import {I18nText, type I18nTextProps} from './I18nText';
import {presets} from './presets';

export function H4({style, ...rest}: I18nTextProps) {
  const styles = useMemo(() => [presets.h4, style], [style]);
  return <I18nText role="heading" style={styles} {...rest} />;
}

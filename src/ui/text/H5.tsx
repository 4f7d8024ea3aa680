import {useMemo} from 'react';
import {I18nText, type I18nTextProps} from './I18nText';
import {presets} from './presets';

export function H5({style, ...rest}: I18nTextProps) {
  const styles = useMemo(() => [presets.h5, style], [style]);
  return <I18nText style={styles} {...rest} />;
}

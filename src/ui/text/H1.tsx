import {useMemo} from 'react';
import {I18nText, type I18nTextProps} from './I18nText';
import {presets} from './presets';

type Props = I18nTextProps & {isLarge?: boolean};

export function H1({isLarge, style, ...rest}: Props) {
  const styles = useMemo(() => [presets.h1, isLarge && presets.h1Large, style], [isLarge, style]);
  return <I18nText role="heading" style={styles} {...rest} />;
}

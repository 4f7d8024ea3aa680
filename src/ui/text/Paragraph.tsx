import {useMemo} from 'react';
import {I18nText, type I18nTextProps} from './I18nText';
import {presets} from './presets';

type Props = I18nTextProps & {isIntro?: boolean; isLarge?: boolean; isSmall?: boolean};

export function Paragraph({isIntro, isLarge, isSmall, style, ...rest}: Props) {
  const styles = useMemo(
    () => [
      presets.paragraph,
      isIntro && presets.paragraphIntro,
      isLarge && presets.paragraphLarge,
      isSmall && presets.paragraphSmall,
      style,
    ],
    [isIntro, isLarge, isSmall, style],
  );
  return <I18nText style={styles} {...rest} />;
}

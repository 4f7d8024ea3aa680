import type {Locale} from '@/core/configs/configsSlice';
import {IconSet} from '@/ui/IconSet';
import {moderateScale} from '@/ui/theme/scale';

export function LanguageFlag({language}: {language: Locale}) {
  const Flag = IconSet.Flags[language];
  return <Flag style={size} />;
}

const size = {width: moderateScale(24), height: moderateScale(24)};

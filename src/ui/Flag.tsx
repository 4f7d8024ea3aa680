import {View} from 'react-native';
import {SvgXml} from '@/platform/svg';
import {cn} from './cn';
import {flagData} from './flagData';

const flags: Partial<Record<string, string>> = {...flagData, en: flagData.gb};

type Props = {
  /** Of a country or one of the app's languages, in lower case. */
  countryCode: string;
  className?: string;
};

/** A flag, 24 points wide unless `className` says otherwise. */
export function Flag({countryCode, className}: Props) {
  const svg = flags[countryCode];
  if (!svg) return null;
  return (
    <View className={cn('aspect-[3/2] w-6 overflow-hidden rounded-[3px]', className)}>
      <SvgXml xml={svg} width="100%" height="100%" />
      {/* A thin border over the flag, so that white flags have an edge. */}
      <View className="absolute inset-0 rounded-[3px] border-[0.5px] border-black/20" />
    </View>
  );
}

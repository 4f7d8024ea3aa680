import {useColorScheme} from 'react-native';
import {cn} from '../cn';
import type {ChoicesProps} from './types';

/** Replaces the iOS wheel when a browser simulates an iPhone. */
export function Wheel({label, items, selected, onPick}: ChoicesProps) {
  const isDark = useColorScheme() === 'dark';
  return (
    <select
      aria-label={label}
      size={Math.max(2, items.length)}
      value={selected}
      onChange={(event) => onPick(event.target.value)}
      className={cn('w-full p-4 text-center font-radioCanada text-xl', isDark && 'text-white')}
    >
      {items.map((item) => (
        <option key={item.key} value={item.key} className="p-2">
          {item.label}
        </option>
      ))}
    </select>
  );
}

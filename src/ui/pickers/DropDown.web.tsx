import type {DropDownProps} from './types';
import {usePopupKeys} from './usePopupKeys';

/** The browser's own list of choices. Invisible: a press on the box behind it opens the list. */
export function DropDown({label, items, selected, onOpen, onPick}: DropDownProps) {
  const keys = usePopupKeys();
  return (
    <select
      aria-label={label}
      value={selected}
      onPointerUp={onOpen}
      onKeyDown={(event) => {
        keys.onKeyDown(event);
        if (event.key === ' ' || event.key === 'Enter') onOpen?.();
      }}
      onKeyUp={keys.onKeyUp}
      onChange={(event) => onPick(event.target.value)}
      className="absolute inset-x-0 -inset-y-1 cursor-pointer text-base opacity-0"
      style={{colorScheme: 'light dark'}}
    >
      {items.map((item) => (
        <option key={item.key} value={item.key}>
          {item.label}
        </option>
      ))}
    </select>
  );
}

import {cn} from '../cn';
import type {SwitchProps} from './switchProps';

/** Replaces the phone's own switch, which browsers don't have. */
export const Switch = ({label, isOn, onChange}: SwitchProps) => (
  <input
    type="checkbox"
    role="switch"
    aria-label={label}
    checked={isOn}
    onChange={({target}) => onChange(target.checked)}
    className={cn(
      'relative m-0 h-[31px] w-[51px] shrink-0 cursor-pointer appearance-none rounded-full',
      'outline-offset-2 transition-colors duration-200 motion-reduce:transition-none',
      'before:absolute before:top-0.5 before:left-0.5 before:size-[27px] before:rounded-full',
      'before:bg-white before:shadow-sm before:transition-transform before:duration-200',
      // Makes the touch area larger than the visible switch.
      'after:absolute after:-inset-2',
      isOn ? 'bg-brand-tr-green-a11y before:translate-x-5' : 'bg-[#767577]',
    )}
  />
);

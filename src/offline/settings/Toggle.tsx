import {Pressable} from 'react-native';
import {TransitionView} from '@/ui/TransitionView';
import {IconSet} from '@/ui/IconSet';
import {cn} from '@/ui/cn';
import {pressWithSpace} from '@/ui/form/pressWithSpace';

type Props = {
  /** The name for screen readers. */
  label: string;
  isChecked?: boolean;
  isDisabled?: boolean;
  onChange: () => void;
};

/** A switch that shows its state by position and by a check mark, not by colour alone. */
export const Toggle = ({label, isChecked = false, isDisabled = false, onChange}: Props) => (
  <Pressable
    role="switch"
    aria-label={label}
    aria-checked={isChecked}
    disabled={isDisabled}
    hitSlop={12}
    className={cn(
      'h-8 w-13 justify-center rounded-full px-[3px]',
      // Browsers ignore `hitSlop`, so this enlarges the touch area there.
      'web:before:absolute web:before:-inset-2',
      isChecked ? 'bg-[#e8f5e9]' : 'bg-neutral92',
      isDisabled && 'opacity-25',
    )}
    onPress={onChange}
    {...(!isDisabled && pressWithSpace(onChange))}
  >
    <TransitionView
      className={cn(
        'size-[26px] items-center justify-center rounded-full tr-shadow-xs',
        isChecked ? 'bg-brand-tr-basic-green' : 'bg-white',
      )}
      style={isChecked ? right : left}
    >
      {isChecked && <IconSet.UISmall.CheckMark fill="white" />}
    </TransitionView>
  </Pressable>
);

const left = {transform: [{translateX: 0}]};
const right = {transform: [{translateX: 20}]};

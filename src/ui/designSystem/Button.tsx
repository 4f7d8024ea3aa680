import {cva, type VariantProps} from 'class-variance-authority';
import {Touchable, type TouchableProps} from '../buttons/Touchable';
import {cn} from '../cn';

const buttonStyles = cva('flex-row items-center gap-2 text-center', {
  variants: {
    variant: {
      primary: 'bg-ui-secondary text-ui-secondary-on-secondary',
      secondary:
        'relative rounded-xl border-2 border-ui-secondary bg-transparent text-ui-secondary',
      cta: 'bg-ui-primary text-white',
      utility: 'border border-neutral90 bg-white',
    },
    size: {
      sm: 'rounded-lg px-4 py-2 text-xs',
      md: 'rounded-xl px-4 py-3 text-base',
      lg: 'rounded-xl px-5 py-4 text-xl',
    },
    shadow: {true: 'tr-shadow', false: ''},
    rounded: {true: 'rounded-ss-lg rounded-se-lg rounded-ee-[1.5rem] rounded-es-lg', false: ''},
    full: {true: 'w-full justify-center'},
    disabled: {
      true: 'pointer-events-none bg-ui-secondary-opacity30 text-ui-secondary-on-secondary',
    },
    center: {true: 'justify-center'},
  },
  defaultVariants: {variant: 'primary', size: 'md', shadow: false, rounded: false},
});

type Props = Omit<TouchableProps, 'disabled'> & VariantProps<typeof buttonStyles>;

/** A button with any content. Texts in it need their own colour: they don't inherit one. */
export const Button = ({
  variant,
  size,
  shadow,
  rounded,
  full,
  disabled,
  center,
  className,
  ...rest
}: Props) => (
  <Touchable
    // The class keeps only touches away, not the keyboard.
    disabled={disabled ?? false}
    className={cn(
      buttonStyles({variant, size, shadow, rounded, full, disabled, center}),
      className,
    )}
    {...rest}
  />
);

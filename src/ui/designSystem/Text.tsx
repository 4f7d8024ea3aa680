import {Text as NativeText, type TextProps} from 'react-native';
import {cva, type VariantProps} from 'class-variance-authority';
import {cn} from '../cn';

const textStyles = cva('font-radioCanada', {
  variants: {
    color: {
      primary: 'text-ui-text-primary',
      secondary: 'text-ui-text-secondary',
      tertiary: 'text-brand-tr-orange',
      brand: 'text-brand-tr-green',
      neutral10: 'text-neutral10',
      white: 'text-white',
      'brand-green-a11y': 'text-brand-tr-green-a11y',
      textlink: 'text-ui-text-link',
      'ui-primary': 'text-ui-primary',
      'ui-secondary': 'text-ui-secondary',
      'yellow-notice': 'text-ui-semantic-yellow-notice',
      'red-negative': 'text-ui-semantic-red-negative',
      'cta-on-primary': 'text-ui-cta-on-primary',
      disabled: 'text-ui-icon-uidisabled',
    },
    size: {
      footnote: 'text-xs',
      sm: 'text-sm',
      md: 'text-base',
      lg: 'text-lg',
      xl: 'text-xl',
      '2xl': 'text-2xl',
    },
    weight: {
      normal: 'font-normal',
      medium: 'font-medium',
      semibold: 'font-semibold',
      bold: 'font-bold',
    },
    underline: {true: 'underline'},
  },
  defaultVariants: {color: 'primary', size: 'md', weight: 'normal'},
});

type Props = TextProps & VariantProps<typeof textStyles>;

/** Text in sizes of the type scale. Its content is text, not a message id. */
export const Text = ({color, size, weight, underline, className, ...rest}: Props) => (
  <NativeText className={cn(textStyles({color, size, weight, underline}), className)} {...rest} />
);

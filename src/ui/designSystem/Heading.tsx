import {Text, type TextProps} from 'react-native';
import {cva, type VariantProps} from 'class-variance-authority';
import {cn} from '../cn';

const headingStyles = cva('font-radioCanada font-medium', {
  variants: {
    color: {
      primary: 'text-ui-text-primary',
      secondary: 'text-ui-text-secondary',
      tertiary: 'text-brand-tr-orange',
      'ui-primary': 'text-ui-primary',
      'ui-secondary': 'text-ui-secondary',
    },
    size: {
      sm: 'text-base',
      md: 'text-lg',
      lg: 'text-xl',
      xl: 'text-2xl',
      '2xl': 'text-3xl',
      '3xl': 'text-4xl',
    },
  },
  defaultVariants: {color: 'primary', size: 'md'},
});

type Props = TextProps & VariantProps<typeof headingStyles>;

/** A heading in sizes of the type scale. Its content is text, not a message id. */
export const Heading = ({color, size, className, ...rest}: Props) => (
  <Text role="heading" className={cn(headingStyles({color, size}), className)} {...rest} />
);

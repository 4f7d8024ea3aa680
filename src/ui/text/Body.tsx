import {Text, type TextProps} from 'react-native';
import {cva, type VariantProps} from 'class-variance-authority';
import {cn} from '../cn';

const headingStyles = cva('font-radioCanada', {
  variants: {
    size: {sm: 'text-[14px]', md: 'text-[16px]', lg: 'text-[18px]', xl: 'text-3xl'},
    color: {
      primary: 'text-ui-text-primary',
      secondary: 'text-ui-text-secondary',
      tertiary: 'text-brand-tr-orange',
    },
    weight: {normal: 'font-normal', semibold: 'font-semibold', bold: 'font-bold'},
  },
  defaultVariants: {size: 'md', color: 'primary', weight: 'normal'},
});

type Props = TextProps & VariantProps<typeof headingStyles>;

/** Body text. Its content is text, not a message id. */
export const Body = ({size, color, weight, className, ...rest}: Props) => (
  <Text className={cn(headingStyles({size, color, weight}), className)} {...rest} />
);

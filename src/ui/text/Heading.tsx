import {Text, type TextProps} from 'react-native';
import {cva, type VariantProps} from 'class-variance-authority';
import {cn} from '../cn';

const headingStyles = cva('font-radioCanada', {
  variants: {
    size: {
      h1: 'text-[32px]',
      h2: 'text-[28px]',
      h3: 'text-[24px]',
      h4: 'text-[21px]',
      h5: 'text-[18px]',
      h6: 'text-[16px]',
    },
    color: {
      primary: 'text-ui-headline',
      secondary: 'text-base-white',
      tertiary: 'text-brand-tr-orange',
    },
  },
  defaultVariants: {size: 'h2', color: 'primary'},
});

type Props = TextProps & VariantProps<typeof headingStyles>;

/** A heading in pixel sizes. Its content is text, not a message id. */
export const Heading = ({size, color, className, ...rest}: Props) => (
  <Text role="heading" className={cn(headingStyles({size, color}), className)} {...rest} />
);

import {View} from 'react-native';
import {cva, type VariantProps} from 'class-variance-authority';
import {Image} from '@/platform/media';
import {Path, Svg} from '@/platform/svg';
import {cn} from '../cn';
import {Text} from '../designSystem/Text';
import {Icon} from '../Icon';
import {useLoadFailure} from '../media/useLoadFailure';
import {colors} from '../theme/tokens';
import {DefaultAvatarLogo} from './DefaultAvatarLogo';

const avatarStyles = cva('relative flex shrink-0 rounded-full', {
  variants: {
    variant: {primary: 'bg-neutral80 text-base-white', letter: 'bg-brand-tr-green'},
    size: {xs: 'h-6 w-6', sm: 'h-8 w-8', md: 'h-12 w-12', lg: 'h-16 w-16'},
  },
  defaultVariants: {variant: 'primary', size: 'md'},
});

type Props = VariantProps<typeof avatarStyles> & {
  /** The person's name. Its first letter replaces a photo that is missing or can't be loaded. */
  label?: string;
  imageSrc?: string;
  /** Marks the host of a site. */
  showHost?: boolean;
  className?: string;
};

/** A person's photo. Hidden from screen readers, because the name stands beside it. */
export function Avatar({label, size, variant, imageSrc, showHost, className}: Props) {
  const [hasFailed, onError] = useLoadFailure(imageSrc);
  return (
    <View aria-hidden className={cn(avatarStyles({size, variant}), className)}>
      <View className="absolute inset-0 size-full items-center justify-center overflow-hidden rounded-full">
        <Curve />
        {imageSrc?.trim() && !hasFailed ? (
          <Image source={imageSrc} style={photo} onError={onError} />
        ) : label === undefined ? (
          <DefaultAvatarLogo />
        ) : (
          <Text
            // The circle has a fixed size, so the letter must not grow with the system's font size.
            allowFontScaling={false}
            className={cn(
              'text-xl font-semibold text-base-white uppercase',
              size === 'xs' && 'text-md',
            )}
          >
            {/\S/u.exec(label)?.[0]}
          </Text>
        )}
      </View>
      {showHost && (
        <View className="absolute top-0 -right-[2px] rounded-[10px] bg-white">
          <Icon name="badge" fill={colors['ui-purpose-claimed']} />
        </View>
      )}
    </View>
  );
}

const photo = {width: '100%', height: '100%'} as const;

const Curve = () => (
  <View className="absolute top-0 left-0">
    <Svg width={64} height={60} viewBox="0 0 64 60">
      <Path d="M0 0H64V18C38 19 17 36 16 60H0Z" fill="white" fillRule="evenodd" opacity={0.1} />
    </Svg>
  </View>
);

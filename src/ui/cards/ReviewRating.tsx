import {View, type StyleProp, type ViewStyle} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Path, Svg} from '@/platform/svg';
import {AppIcons} from '../Icon';
import {colors} from '../theme/tokens';

type Props = {
  /** 0 to 100, where 100 stands for five full stars. */
  percentage?: number;
  style?: StyleProp<ViewStyle>;
};

/** Five stars, filled as far as the rating says. A star can be filled in part. */
export function ReviewRating({percentage = 0, style}: Props) {
  const {formatNumber} = useIntl();
  return (
    <View
      accessible
      role="img"
      aria-label={`${formatNumber(percentage / 20)} / 5`}
      className="h-4 w-[100px]"
      style={style}
    >
      <Stars icon="starRatingOutline" />
      <View className="absolute inset-y-0 left-0 overflow-hidden" style={{width: `${percentage}%`}}>
        <Stars icon="starRating" />
      </View>
    </View>
  );
}

/** One drawing, not five icons: lists of reviews have many of them. */
const Stars = ({icon}: {icon: 'starRatingOutline' | 'starRating'}) => (
  <Svg
    width={100}
    height={16}
    viewBox="0 0 1600 256"
    fill={starColor}
    // The same outline as `Icon` draws at this size.
    {...(icon === 'starRatingOutline' && {
      stroke: starColor,
      strokeWidth: 8,
      strokeLinejoin: 'round',
    })}
  >
    {[0, 336, 672, 1008, 1344].map((left) => (
      <Path key={left} d={AppIcons[icon]} fillRule="evenodd" transform={`translate(${left})`} />
    ))}
  </Svg>
);

const starColor = colors['ui-purpose-rating'];

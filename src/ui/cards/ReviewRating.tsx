import {View, type StyleProp, type ViewStyle} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Icon, type IconName} from '../Icon';
import {colors} from '../theme/tokens';

type Props = {
  /** Of five stars, 0 to 100. */
  percentage?: number;
  style?: StyleProp<ViewStyle>;
};

/** Five stars, as many of them filled as the rating says, also in part. */
export function ReviewRating({percentage = 0, style}: Props) {
  const {formatNumber} = useIntl();
  return (
    <View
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

const Stars = ({icon}: {icon: IconName}) => (
  <View className="absolute left-0 w-[100px] flex-row gap-[5px]">
    {[1, 2, 3, 4, 5].map((star) => (
      <Icon key={star} name={icon} size={16} fill={colors['ui-purpose-rating']} />
    ))}
  </View>
);

import {Pressable, View} from 'react-native';
import leaf from '@/assets/images/illustrations/eco_friendly.png';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {Picture} from '@/ui/media/Picture';
import {colors} from '@/ui/theme/tokens';

/** Shows that a site has the Green Key eco-label. The button explains the label. */
export function EcoLabel({handleMoreInfoClicked}: {handleMoreInfoClicked?: () => void}) {
  const label = useIntl().formatMessage('poi.details.greenkey.title');
  return (
    <View className="mt-1 flex-row items-center gap-2">
      <View className="size-6">
        <Picture source={leaf} width={24} height={24} />
      </View>
      <Text color="secondary" className="shrink">
        {label}
      </Text>
      <Pressable
        role="button"
        aria-label={label}
        hitSlop={30}
        // Browsers know no `hitSlop`.
        className="active:opacity-20 web:before:absolute web:before:-inset-[30px]"
        onPress={handleMoreInfoClicked}
      >
        <Icon name="info" size={16} fill={colors.neutral40} />
      </Pressable>
    </View>
  );
}

import {Pressable, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useIntl} from '@/i18n/IntlProvider';
import {Icon} from '../Icon';

/** Stands above a web page. */
export const CloseBar = () => (
  <View className="items-end border-b border-brand-tr-steunkleur p-0.5">
    <CloseScreenButton />
  </View>
);

/** Leaves the screen. */
export function CloseScreenButton() {
  const {goBack} = useNavigation();
  const {formatMessage} = useIntl();
  return (
    <Pressable
      role="button"
      aria-label={formatMessage('general.button.close')}
      className="size-11 items-center justify-center"
      onPress={goBack}
    >
      <Icon name="newClose" fill="#244e52" />
    </Pressable>
  );
}

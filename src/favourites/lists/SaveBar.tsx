import type {ComponentProps} from 'react';
import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';

type Props = Pick<ComponentProps<typeof TRButton>, 'variant' | 'disabled' | 'isBusy' | 'onPress'>;

export function SaveBar(button: Props) {
  const {formatMessage} = useIntl();
  const {bottom} = useSafeAreaInsets();
  return (
    <View className="bg-white px-4 pt-3.5 tr-shadow-up" style={{paddingBottom: bottom + 14}}>
      <TRButton
        {...button}
        iconLeading="save"
        iconSize={20}
        title={formatMessage('general.button.save')}
      />
    </View>
  );
}

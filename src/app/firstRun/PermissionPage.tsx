import type {ReactNode} from 'react';
import {ScrollView, StatusBar, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import illustration from '@/assets/images/illustrations/default.png';
import logo from '@/assets/images/illustrations/logo.png';
import {IS_ANDROID} from '@/core/platformFlags';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {TRButton} from '@/ui/buttons/TRButton';
import {Picture} from '@/ui/media/Picture';
import {testProperties} from '@/ui/testProperties';
import {Body} from '@/ui/text/Body';
import {verticalScale} from '@/ui/theme/scale';

type Props = {
  /** For test tools. */
  id: string;
  children: ReactNode;
  onNext: () => void;
};

/**
 * Explains a question before the system asks it. The button stays visible however long the text is.
 */
export function PermissionPage({id, children, onNext}: Props) {
  const {formatMessage} = useIntl();
  const {top, bottom} = useSafeAreaInsets();
  const width = usePictureWidth();
  return (
    <View className="flex-1 bg-white" {...testProperties(id)}>
      <StatusBar barStyle={IS_ANDROID ? 'light-content' : 'dark-content'} />
      {/* Android's white status bar icons need a dark background. */}
      <View className="android:bg-brand-tr-pinegreen" style={{height: top}} />
      <ScrollView
        className="flex-1"
        contentContainerClassName="grow items-center gap-4 px-4 pb-2"
        contentContainerStyle={{paddingTop: verticalScale(20)}}
      >
        <View style={{width, height: width * LOGO_HEIGHT_RATIO}}>
          <Picture source={logo} resizeMode="contain" label="Tarvio" />
        </View>
        {children}
      </ScrollView>
      <View className="px-4 pt-2" style={{paddingBottom: bottom + 16}}>
        <TRButton
          variant="CTA"
          title={formatMessage('app.privacy-consent.button.next')}
          testProperties={{id: 'nextButton'}}
          onPress={onNext}
        />
      </View>
    </View>
  );
}

/** Its height divided by its width. */
const LOGO_HEIGHT_RATIO = 96 / 352;

const usePictureWidth = () => useWindowDimensions().width * 0.6;

/** Shrinks if the text leaves too little height. */
export function Illustration() {
  const width = usePictureWidth();
  return (
    <View className="flex-1 justify-center" style={{minHeight: width / 3}}>
      <View className="h-full" style={{width, maxHeight: width}}>
        <Picture source={illustration} resizeMode="contain" />
      </View>
    </View>
  );
}

/** Shows the text between a message's `b` tags in bold. */
export function Explanation({id}: {id: MessageId}) {
  const {formatMessage} = useIntl();
  return (
    <Body size="lg" className="w-full">
      {formatMessage(id, {
        b: (run) => (
          <Body size="lg" weight="semibold">
            {run}
          </Body>
        ),
      })}
    </Body>
  );
}

import type {ReactNode} from 'react';
import {ScrollView, StatusBar, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {Heading} from '@/ui/designSystem/Heading';
import {Text} from '@/ui/designSystem/Text';
import {Image} from '@/ui/designSystem/Image';
import type {PictureSource} from '@/ui/media/Picture';

type Props = {
  title: MessageId;
  text: MessageId;
  picture: PictureSource;
  /** The button, which stays visible however long the text is. */
  children: ReactNode;
};

/** Tells on a full screen whether the account was created. */
export function ResultPage({title, text, picture, children}: Props) {
  const {formatMessage} = useIntl();
  const {top, bottom} = useSafeAreaInsets();
  return (
    <View className="flex-1 bg-white">
      <StatusBar barStyle="dark-content" />
      <ScrollView
        className="flex-1"
        contentContainerClassName="grow items-center justify-center gap-6 px-4 py-6"
        contentContainerStyle={{paddingTop: top + 24}}
      >
        <Heading size="xl" className="text-center font-semibold">
          {formatMessage(title)}
        </Heading>
        <Image source={picture} width={240} height={240} style="bg-transparent opacity-80" />
        <Text className="text-center">{formatMessage(text)}</Text>
      </ScrollView>
      <View className="px-4 pt-2" style={{paddingBottom: bottom + 16}}>
        {children}
      </View>
    </View>
  );
}

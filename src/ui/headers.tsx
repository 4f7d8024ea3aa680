import {Pressable, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import type {NativeStackNavigationOptions} from '@react-navigation/native-stack';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useGetLocalisedValues} from '@/core/navigation/AppContext';
import type {Routes} from '@/core/navigation/routes';
import {useIntl} from '@/i18n/IntlProvider';
import {dynamicId, type MessageId} from '@/i18n/messageIds';
import {Icon} from './Icon';
import {H3} from './text/H3';
import {fonts} from './theme/palette';
import {scaleDownToFit} from './theme/scale';

/** Gives a screen the app's own header. If `headerTitle` is a text, it replaces the title. */
export const defaultOptions = (titleId?: MessageId): NativeStackNavigationOptions => ({
  headerShown: true,
  header: ({navigation, options: {headerTitle}}) => (
    <CustomHeader
      navigation={navigation}
      title={typeof headerTitle === 'string' ? headerTitle : titleId}
    />
  ),
});

type HeaderProps = {title?: string; navigation: {goBack(): void}};

function CustomHeader({title, navigation}: HeaderProps) {
  const {top} = useSafeAreaInsets();
  const {formatMessage} = useIntl();
  const {textValues} = useGetLocalisedValues();
  return (
    <View className="border-b border-ui-outline bg-white" style={{paddingTop: top}}>
      <View className="h-16 flex-row items-center">
        <Pressable
          role="button"
          aria-label={formatMessage('general.button.back')}
          className="h-full w-14 items-center justify-center"
          onPress={() => navigation.goBack()}
        >
          <Icon name="backLeft" />
        </Pressable>
        <View className="mr-14 flex-1 items-center">
          {title && (
            <H3 numberOfLines={1} maxFontSizeMultiplier={1.3} values={textValues}>
              {dynamicId(title)}
            </H3>
          )}
        </View>
      </View>
    </View>
  );
}

type ButtonProps = {
  type?: 'x' | 'arrow';
  canGoBack?: boolean;
  /** Where to go when there is nothing to go back to. */
  navigateTo?: keyof Routes;
  onPress?: () => void;
};

/** The small button at either end of a header. */
export function CustomNavBackButton({type, canGoBack, navigateTo, onPress}: ButtonProps) {
  const navigation = useNavigation<{goBack(): void; navigate(name: string): void}>();
  const {formatMessage} = useIntl();
  const handlePress = () => {
    if (onPress) onPress();
    else if (canGoBack) navigation.goBack();
    else if (navigateTo) navigation.navigate(navigateTo);
  };
  const isClose = type === 'x';
  return (
    <Pressable
      role="button"
      aria-label={formatMessage(isClose ? 'general.button.close' : 'general.button.back')}
      className="size-11 items-center justify-center rounded-[18px] bg-white tr-shadow"
      onPress={handlePress}
    >
      <Icon name={isClose ? 'newClose' : 'backLeft'} />
    </Pressable>
  );
}

/** For either side of React Navigation's header: pass on the props that it gives, with a `type`. */
export const renderCustomNavBackButton = (props: ButtonProps) => (
  // Native headers have this margin by themselves.
  <View className="web:mx-4">
    <CustomNavBackButton {...props} />
  </View>
);

const titleStyle = {
  fontFamily: fonts.radioCanada,
  fontWeight: '600',
  fontSize: scaleDownToFit(20),
} as const;

/** For stacks whose screens draw their own header, unless their options say otherwise. */
export const stackWithoutHeader: NativeStackNavigationOptions = {
  headerShown: false,
  headerShadowVisible: false,
  headerTitleAlign: 'center',
  headerTitleStyle: titleStyle,
};

type Renderer = NonNullable<NativeStackNavigationOptions['headerRight']>;

export const backButton: Renderer = (props) => renderCustomNavBackButton({...props, type: 'arrow'});
export const closeButton: Renderer = (props) => renderCustomNavBackButton({...props, type: 'x'});

// Keeps a long title clear of the button in browsers. Phones do this by themselves.
const titleStyleBesideButton = {...titleStyle, marginHorizontal: 32};

/** A header with the title of the screen and a button that closes the screen. */
export const headerWithCloseButton: NativeStackNavigationOptions = {
  headerShown: true,
  headerLeft: () => null,
  headerRight: closeButton,
  headerTitleStyle: titleStyleBesideButton,
};

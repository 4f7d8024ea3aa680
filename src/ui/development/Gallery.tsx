import type {ComponentType} from 'react';
import {Pressable, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {LOCALES} from '@/core/configs/configsSlice';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {useIntl} from '@/i18n/IntlProvider';
import {useLocale} from '@/i18n/useLocale';
import {keyboard} from '@/platform/keyboard';
import {Text} from '../designSystem/Text';
import {Icon} from '../Icon';
import {Buttons} from './gallery/Buttons';
import {Cards} from './gallery/Cards';
import {Colours} from './gallery/Colours';
import {Icons} from './gallery/Icons';
import {Forms} from './gallery/Forms';
import {HtmlTexts} from './gallery/HtmlTexts';
import {Media} from './gallery/Media';
import {Overlays} from './gallery/Overlays';
import {Pickers} from './gallery/Pickers';
import {Rows} from './gallery/Rows';
import {Sliders} from './gallery/Sliders';
import {Sorting} from './gallery/Sorting';
import {Status} from './gallery/Status';
import {Tabs} from './gallery/Tabs';
import {Texts} from './gallery/Texts';
import {WebPages} from './gallery/WebPages';

/**
 * One page for each group of components. The imports are static, because the gallery as a whole is
 * loaded only when it is opened: lazy pages would move their shared code into the startup bundle.
 */
const pages: Readonly<Record<string, ComponentType>> = {
  Texts,
  Colours,
  Icons,
  Buttons,
  Status,
  Cards,
  Rows,
  Forms,
  Overlays,
  Pickers,
  Media,
  Sliders,
  Tabs,
  Sorting,
  'HTML texts': HtmlTexts,
  'Web pages': WebPages,
};

/** Shows every component in each state and language, for developers who build screens. */
export function Gallery() {
  const Page = pages[useNavigationParam('page', '')] ?? Contents;
  return (
    <View className="flex-1 bg-neutral96">
      <Languages />
      <keyboard.ScrollView contentContainerClassName="gap-8 px-4 pt-4 pb-16">
        <Page />
      </keyboard.ScrollView>
    </View>
  );
}

function Contents() {
  const navigation = useNavigation<{push(route: string, params: object): void}>();
  return (
    <View className="rounded-[20px] bg-white px-4">
      {Object.keys(pages).map((page) => (
        <Pressable
          key={page}
          role="button"
          className="h-14 flex-row items-center justify-between"
          onPress={() => navigation.push('developmentGalleryScreen', {page})}
        >
          <Text>{page}</Text>
          <Icon name="arrowRight" size={20} />
        </Pressable>
      ))}
    </View>
  );
}

function Languages() {
  const {locale, setLocale} = useLocale();
  const {formatMessage} = useIntl();
  return (
    <View className="flex-row border-b border-ui-outline bg-white px-2">
      {LOCALES.map((code) => (
        <Pressable
          key={code}
          role="button"
          aria-label={formatMessage(`language.${code}`)}
          aria-pressed={code === locale}
          className="h-11 flex-1 items-center justify-center"
          onPress={() => setLocale(code)}
        >
          <Text
            color={code === locale ? 'brand-green-a11y' : 'secondary'}
            weight={code === locale ? 'semibold' : 'normal'}
          >
            {code.toUpperCase()}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

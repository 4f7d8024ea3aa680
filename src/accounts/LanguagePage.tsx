import {Pressable, ScrollView, View} from 'react-native';
import type {Locale} from '@/core/configs/configsSlice';
import {useIntl} from '@/i18n/IntlProvider';
import {locales, supportedLanguages} from '@/i18n/supportedLanguages';
import {useLocale} from '@/i18n/useLocale';
import {Heading} from '@/ui/designSystem/Heading';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';
import {LanguageFlag} from './menu/LanguageFlag';
import {useChooseLanguage} from './menu/useChooseLanguage';

export function LanguagePage() {
  const {formatMessage} = useIntl();
  const chooseLanguage = useChooseLanguage();
  return (
    <ScrollView className="flex-1 bg-white" contentContainerClassName="gap-2 px-4 py-6">
      <Heading size="lg" className="font-semibold">
        {formatMessage('language.title')}
      </Heading>
      <View role="radiogroup">
        {locales.map((language) => (
          <LanguageItem key={language} language={language} onItemPress={chooseLanguage} />
        ))}
      </View>
    </ScrollView>
  );
}

type ItemProps = {language: Locale; onItemPress: (language: Locale) => void};

function LanguageItem({language, onItemPress}: ItemProps) {
  const isChosen = useLocale().locale === language;
  const isLast = language === locales.at(-1);
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      className={`min-h-15 flex-row items-center gap-4 ${isLast ? '' : 'border-b border-ui-outline'}`}
      onPress={() => onItemPress(language)}
    >
      <LanguageFlag language={language} />
      <Text className="flex-1">{supportedLanguages[language].label}</Text>
      {isChosen && <Icon name="check" fill={colors['brand-tr-green-a11y']} />}
    </Pressable>
  );
}

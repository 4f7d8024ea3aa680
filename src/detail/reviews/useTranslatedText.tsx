import {useState} from 'react';
import {LOCALE_MAPPING} from '@/api/localeMapping';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {Text} from '@/ui/designSystem/Text';
import {IconSet} from '@/ui/IconSet';
import {colors} from '@/ui/theme/tokens';

interface TranslatedText {
  text?: string;
  originalText?: string;
  originalLocale?: string | null;
}

/** A translated text, with a button that switches to the original. */
export function useTranslatedText(
  {text, originalText, originalLocale}: TranslatedText = {},
  onSwitch?: () => void,
) {
  const {locale} = useIntl();
  const [isOriginal, setIsOriginal] = useState(false);
  const language = LOCALE_MAPPING[locale].apiV1;
  const isTranslated = !!originalText && !!originalLocale && originalLocale !== language;
  const press = () => {
    onSwitch?.();
    setIsOriginal(!isOriginal);
  };
  return {
    text: isOriginal ? originalText : text,
    languageSwitch: isTranslated && <LanguageSwitch isOriginal={isOriginal} onPress={press} />,
  };
}

function LanguageSwitch({isOriginal, onPress}: {isOriginal: boolean; onPress: () => void}) {
  const {formatMessage} = useIntl();
  return (
    <Touchable className="min-h-6 flex-row gap-1.5 self-start" hitSlop={10} onPress={onPress}>
      <IconSet.UISmall.Translate size={18} fill={colors['ui-icon-primary-variant']} />
      <Text size="sm" color="secondary" className="shrink">
        {isOriginal ? (
          formatMessage('poi.details.reviews.show-in-my-language')
        ) : (
          <>
            {`${formatMessage('poi.details.reviews.translated-by-google')} `}
            <Text size="sm" weight="bold" underline>
              {/* Non-breaking spaces keep it on one line. */}
              {formatMessage('poi.details.reviews.show-original').replaceAll(' ', '\u00a0')}
            </Text>
          </>
        )}
      </Text>
    </Touchable>
  );
}

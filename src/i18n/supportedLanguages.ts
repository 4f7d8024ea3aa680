import {create} from 'zustand';
import {LOCALE_MAPPING} from '@/api/localeMapping';
import type {Locale} from '@/core/configs/configsSlice';
import type {Messages} from './messageIds';

type Language = {
  /** The name in the language itself, such as "Deutsch". */
  label: string;
  /** Loads the texts on the first call. */
  messages: () => Promise<Messages>;
  /** Paths of the website's pages in this language. */
  configs: () => WebsitePaths;
};
type WebsitePaths = Readonly<Record<'url.faq' | 'url.privacy-policy', string>>;
type LoadMessages = () => Promise<{default: Messages}>;

/** The language page lists them in this order. */
export const supportedLanguages: Readonly<Record<Locale, Language>> = {
  nl: language('nl', 'Nederlands', 'help/veelgestelde-vragen', () => import('./messages/nl')),
  en: language('en', 'English', 'help/faq', () => import('./messages/en')),
  de: language('de', 'Deutsch', 'hilfe', () => import('./messages/de')),
  fr: language('fr', 'Français', 'help/faq', () => import('./messages/fr')),
  es: language('es', 'Español', 'ayuda/faq', () => import('./messages/es')),
  it: language('it', 'Italiano', 'aiuto/faq', () => import('./messages/it')),
};
export const locales = Object.keys(supportedLanguages) as Locale[];

/** The texts of the languages that were loaded so far. */
export const useLoadedMessages = create<Partial<Record<Locale, Messages>>>(() => ({}));

function language(locale: Locale, label: string, faqPath: string, load: LoadMessages): Language {
  const contents = `/${LOCALE_MAPPING[locale].website}/content`;
  const paths = {
    'url.faq': `${contents}/${faqPath}`,
    'url.privacy-policy': `${contents}/privacy-statement`,
  };
  return {
    label,
    configs: () => paths,
    async messages() {
      const loaded = useLoadedMessages.getState()[locale];
      if (loaded) return loaded;
      // If two calls load it at the same time, both get the same module.
      const {default: messages} = await load();
      useLoadedMessages.setState({[locale]: messages});
      return messages;
    },
  };
}

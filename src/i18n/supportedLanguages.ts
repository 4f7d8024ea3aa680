import {create} from 'zustand';
import type {Locale} from '@/core/configs/configsSlice';
import type {Messages} from './messageIds';

type Language = {
  /** Its name in the language itself. */
  label: string;
  /** The texts, fetched when somebody first asks. */
  messages: () => Promise<Messages>;
  /** Where the website has its pages in this language. */
  configs: () => WebsitePaths;
};
type WebsitePaths = Readonly<Record<'url.faq' | 'url.privacy-policy', string>>;
type Load = () => Promise<{default: Messages}>;

/** In the order in which the phone's languages are compared and the language page lists them. */
export const supportedLanguages: Readonly<Record<Locale, Language>> = {
  nl: language('nl', 'Nederlands', 'help/veelgestelde-vragen', () => import('./messages/nl')),
  en: language('en', 'English', 'help/faq', () => import('./messages/en')),
  de: language('de', 'Deutsch', 'hilfe', () => import('./messages/de')),
  fr: language('fr', 'Français', 'help/faq', () => import('./messages/fr')),
  es: language('es', 'Español', 'ayuda/faq', () => import('./messages/es')),
  it: language('it', 'Italiano', 'aiuto/faq', () => import('./messages/it')),
};
export const locales = Object.keys(supportedLanguages) as Locale[];

/** The tables fetched so far. */
export const useLoadedMessages = create<Partial<Record<Locale, Messages>>>(() => ({}));

function language(locale: Locale, label: string, faqPath: string, load: Load): Language {
  const paths = {
    'url.faq': `/${locale}/content/${faqPath}`,
    'url.privacy-policy': `/${locale}/content/privacy-statement`,
  };
  return {
    label,
    configs: () => paths,
    async messages() {
      const loaded = useLoadedMessages.getState()[locale];
      if (loaded) return loaded;
      // Asked for twice at once, it is still the same module.
      const {default: messages} = await load();
      useLoadedMessages.setState({[locale]: messages});
      return messages;
    },
  };
}

import type {Locale} from '@/core/configs/configsSlice';
import {createResolvableActionsDomain} from '@/core/store/actions';

const createRequest = createResolvableActionsDomain('i18n');
const reject = (error: unknown) => ({error});

/** Chooses the language when the app starts. */
export const [initialize, initializeSuccess, initializeFail] = createRequest('initialize', {
  init: () => ({}),
  resolve: (language: Locale) => ({language}),
  reject,
});
export const [setLocale, setLocaleSuccess, setLocaleFail] = createRequest('setLocale', {
  init: (locale: Locale) => ({locale}),
  resolve: () => ({}),
  reject,
});

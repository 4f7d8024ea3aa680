import {createResolvableActionsDomain, type ActionOf} from '../store/actions';
import {createDraftReducer, getSlice, type RootState} from '../store/draftReducer';

export const LOCALES = ['en', 'es', 'de', 'fr', 'it', 'nl'] as const;
export type Locale = (typeof LOCALES)[number];

/** Settings that are stored on the device. */
export type Configs = {
  isOnboarded: boolean;
  locale: Locale;
  isFirstLogin: boolean;
  appOpenedCounter: number;
  /** Set when the counter goes back to 0. From then on the counter stays at 0. */
  reachedFiveInCounter?: boolean;
};

export const CONFIGS_FILE_KEY = 'configs';
/** Language of a search if neither the request nor the stored settings have one. */
export const DEFAULT_LOCALE: Locale = 'nl';

export const initialState: Configs = {
  isOnboarded: false,
  locale: 'en',
  isFirstLogin: true,
  appOpenedCounter: 0,
};

const createRequest = createResolvableActionsDomain('configs');
const reject = (error: unknown) => ({error});

export const [initialize, initializeSuccess, initializeFail] = createRequest('initialize', {
  init: () => ({}),
  resolve: (configs: Partial<Configs>) => ({configs}),
  reject,
});
export const [updateConfigs, updateConfigsSuccess, updateConfigsFail] = createRequest('update', {
  init: (configs: Partial<Configs>) => ({configs}),
  resolve: (configs: Partial<Configs>) => ({configs}),
  reject,
});
export const [updateAppOpenedCounter, updateAppOpenedCounterSuccess, updateAppOpenedCounterFail] =
  createRequest('updateAppOpenedCounter', {
    init: () => ({}),
    resolve: (configs: Configs) => ({configs}),
    reject,
  });

type ConfigsAction = ActionOf<typeof updateConfigsSuccess>;
const mergeConfigs = (draft: Configs, {configs}: ConfigsAction) =>
  void Object.assign(draft, configs);

export const reducer = createDraftReducer<Configs>(
  'configs',
  {
    [String(initializeSuccess)]: mergeConfigs,
    [String(updateConfigsSuccess)]: mergeConfigs,
    [String(updateAppOpenedCounterSuccess)]: mergeConfigs,
    [String(initializeFail)]: (draft) => {
      draft.isOnboarded = initialState.isOnboarded;
      draft.locale = initialState.locale;
    },
  },
  initialState,
);

export const getConfigs = getSlice(reducer);
export const getIsOnboarded = (state: RootState) => getConfigs(state).isOnboarded;
export const getLocale = (state: RootState) => getConfigs(state).locale;
export const getIsFirstLogin = (state: RootState) => getConfigs(state).isFirstLogin;
export const getAppOpenedCounter = (state: RootState) => getConfigs(state).appOpenedCounter;

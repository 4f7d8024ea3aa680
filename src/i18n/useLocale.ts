import {getLocale} from '@/core/configs/configsSlice';
import {useBoundDispatch, useSelector} from '@/core/store/hooks';
import {setLocale} from './i18nActions';

export const useLocale = () => ({
  locale: useSelector(getLocale),
  setLocale: useBoundDispatch(setLocale),
});

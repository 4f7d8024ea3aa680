import {useCallback} from 'react';
import {useBoundDispatch, useSelector} from '../store/hooks';
import {
  getAppOpenedCounter,
  getConfigs,
  getIsFirstLogin,
  getIsOnboarded,
  initialize,
  updateAppOpenedCounter,
  updateConfigs,
} from './configsSlice';

export function useConfigs() {
  const update = useBoundDispatch(updateConfigs);
  return {
    initialize: useBoundDispatch(initialize),
    setOnboarded: useCallback((isOnboarded: boolean) => update({isOnboarded}), [update]),
    setIsFirstLogin: useCallback((isFirstLogin: boolean) => update({isFirstLogin}), [update]),
    setAppOpenCounter: useBoundDispatch(updateAppOpenedCounter),
  };
}

export const useIsOnboarded = () => useSelector(getIsOnboarded);
export const useIsFirstLogin = () => useSelector(getIsFirstLogin);
export const useAppOpenCounter = () => useSelector(getAppOpenedCounter);
export const useReachedMaxCount = () =>
  useSelector((state) => getConfigs(state).reachedFiveInCounter);
export const useUpdateAppOpenCounter = () => ({
  updateAppOpencounter: useBoundDispatch(updateAppOpenedCounter),
});

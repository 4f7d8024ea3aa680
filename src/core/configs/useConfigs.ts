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

/** @unused */
export const useIsOnboarded = () => useSelector(getIsOnboarded);
/** @unused */
export const useIsFirstLogin = () => useSelector(getIsFirstLogin);
export const useAppOpenCounter = () => useSelector(getAppOpenedCounter);
/** @unused */
export const useReachedMaxCount = () =>
  useSelector((state) => getConfigs(state).reachedFiveInCounter);
/** @unused so far: `appWorkflow` counts the starts. */
export const useUpdateAppOpenCounter = () => ({
  updateAppOpencounter: useBoundDispatch(updateAppOpenedCounter),
});

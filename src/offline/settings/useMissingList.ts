import {useCallback, useState} from 'react';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useStored} from '@/core/store/useStored';
import {initialize} from '../offlineSlice';
import {isListed} from '../packageState';
import {usePackages} from '../usePackages';

/** Fetches the list of available countries if it couldn't be loaded when the app started. */
export function useMissingList() {
  const {mode} = useNetworkInfo();
  const packages = usePackages();
  const isMissing = mode === NetworkMode.ONLINE && !packages.some(isListed);
  const [attempt, setAttempt] = useState(0);
  const question = {isMissing, request: initialize, about: [attempt]};
  const [, isAsking] = useStored(packages, question);
  return {isMissing, isAsking, ask: useCallback(() => setAttempt((count) => count + 1), [])};
}

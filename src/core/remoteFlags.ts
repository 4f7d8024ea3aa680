import {useEffect, useMemo, useState} from 'react';
import {device} from '@/platform/device';
import {externalServices} from '@/platform/externalServices';
import type {RemoteValue} from '@/platform/externalServices/types';
import {log} from './log';

/** The camper routes to offer if the service sends no list. */
const ROUTE_IDS = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '10', '11', '12'];
const TWO_HOURS_MS = 7_200_000;

export const useShowMicroCampings = () => useRemoteConfigValue('showMicroCampings', false);
export const useMinimalAppVersion = () =>
  useRemoteConfigValue('minimalAppVersion', device.appVersion(), 'string');
export const useIsUpdateButtonEnabled = () => useRemoteConfigValue('showUpdateButton', true);
export const useShowJourneys = () => useRemoteConfigValue('showJourneys', false);
export function useSupportedRouteIds(): string[] {
  const ids = useRemoteConfigValue('supportedRouteIdsNew', ROUTE_IDS, 'json');
  return useMemo(() => (Array.isArray(ids) ? ids.map(String) : ROUTE_IDS), [ids]);
}

/** Not a hook, despite its name: a workflow calls it. Limits fetches to one in two hours. */
export const useSetupRemoteConfig = () =>
  externalServices.remoteConfig.setMinimumFetchInterval(TWO_HOURS_MS);

type FlagTypes = {boolean: boolean; string: string; number: number; json: unknown};
type FlagType = keyof FlagTypes;

const readAs: {[Type in FlagType]: (value: RemoteValue) => FlagTypes[Type]} = {
  boolean: (value) => value.asBoolean(),
  string: (value) => value.asString(),
  number: (value) => value.asNumber(),
  json: (value) => JSON.parse(value.asString()),
};

/**
 * Returns the default until the service has responded, and if the request fails. The default needs
 * a stable identity, or the value is read again after every render.
 */
export function useRemoteConfigValue<Type extends FlagType = 'boolean'>(
  key: string,
  defaultValue: FlagTypes[Type],
  type: Type = 'boolean' as Type,
): FlagTypes[Type] {
  const [value, setValue] = useState(defaultValue);
  useEffect(() => {
    let isCurrent = true;
    void fetchValue(key, defaultValue, type).then((next) => isCurrent && setValue(next));
    return () => {
      isCurrent = false;
    };
  }, [key, defaultValue, type]);
  return value;
}

async function fetchValue<Type extends FlagType>(
  key: string,
  defaultValue: FlagTypes[Type],
  type: Type,
) {
  try {
    await externalServices.remoteConfig.fetchAndActivate();
    const value = readAs[type](externalServices.remoteConfig.value(key));
    const isEmpty = type === 'string' && !String(value).trim();
    if (!isEmpty) return value;
    log.warn(`Remote config value for ${key} is empty`);
  } catch (error) {
    log.error(`Error getting remote config value for ${key}:`, error);
  }
  return defaultValue;
}

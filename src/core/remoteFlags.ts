import {useEffect, useMemo} from 'react';
import {create} from 'zustand';
import {device} from '@/platform/device';
import {externalServices} from '@/platform/externalServices';
import type {RemoteValue} from '@/platform/externalServices/types';
import {log} from './log';
import {getItemorDefault, setItem} from './storage';

/** The camper routes to offer if the service sends no list. */
const ROUTE_IDS = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '10', '11', '12'];
const TWO_HOURS_MS = 7_200_000;

export const useShowMicroCampings = () => useRemoteConfigValue('showMicroCampings', false);
export const useMinimalAppVersion = () =>
  useRemoteConfigValue('minimalAppVersion', device.appVersion(), 'string');
export const useIsUpdateButtonEnabled = () => useRemoteConfigValue('showUpdateButton', true);
/** @unused so far: journeys are always shown. */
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
 * The values that the service sent last, by flag. All components share them, so that two of them
 * never send different requests.
 */
export const useFetchedFlags = create<Record<string, unknown>>(() => ({}));
const STORAGE_KEY = 'REMOTE_FLAGS';

/** For the start of the app: without a connection, the flags keep the values of the last start. */
export async function restoreFetchedFlags() {
  try {
    const stored = await getItemorDefault<Record<string, unknown>>(STORAGE_KEY, {});
    useFetchedFlags.setState((fetched) => ({...stored, ...fetched}));
  } catch (error) {
    log.warn('restoreFetchedFlags', error);
  }
}

/** Returns the default if the service has never sent a usable value. */
function useRemoteConfigValue<Type extends FlagType = 'boolean'>(
  key: string,
  defaultValue: FlagTypes[Type],
  type: Type = 'boolean' as Type,
): FlagTypes[Type] {
  const value = useFetchedFlags((flags) => flags[key]) as FlagTypes[Type] | undefined;
  useEffect(() => void fetchFlag(key, type), [key, type]);
  return value ?? defaultValue;
}

async function fetchFlag(key: string, type: FlagType) {
  try {
    await externalServices.remoteConfig.fetchAndActivate();
    const value = readValue(key, type);
    if (JSON.stringify(value) === JSON.stringify(useFetchedFlags.getState()[key])) return;
    useFetchedFlags.setState({[key]: value});
    // Without a connection nobody can update the app, so a start must not demand that.
    await setItem(STORAGE_KEY, {...useFetchedFlags.getState(), minimalAppVersion: undefined});
  } catch (error) {
    log.error(`Error getting remote config value for ${key}:`, error);
  }
}

/** Returns undefined for a value that can't be used. */
function readValue(key: string, type: FlagType) {
  try {
    const value = readAs[type](externalServices.remoteConfig.value(key));
    if (type !== 'string' || String(value).trim()) return value;
    log.warn(`Remote config value for ${key} is empty`);
  } catch (error) {
    log.error(`Error getting remote config value for ${key}:`, error);
  }
  return undefined;
}

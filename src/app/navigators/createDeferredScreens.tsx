import {useEffect, type ComponentType} from 'react';
import {View} from 'react-native';
import {create} from 'zustand';
import {log} from '@/core/log';
import type {ScreenTable} from '@/core/navigation/screenTable';
import {LoadingScreen} from '@/core/navigation/LoadingScreen';
import {firstMapReady} from '@/map/firstMapReady';
import {preloadImages} from '@/platform/media';
import {RetryNotice} from '@/ui/RetryNotice';
import {preloadedPictures} from './preloadedPictures';

/** In ms. Until then, nothing else slows the first screen down. */
const LOADING_DELAY_MS = 1000;

const useDeferredScreens = create<{screens?: ScreenTable; hasFailed?: boolean}>(() => ({}));

/** Creates a component for each route. It shows the route's screen once that has loaded. */
export const createDeferredScreens = (names: readonly (keyof ScreenTable)[]): ScreenTable =>
  Object.fromEntries(
    names.map((name) => [name, (props: object) => <DeferredScreen name={name} props={props} />]),
  );

/** Loads the deferred screens after the start. From then on, they open at once, also offline. */
export function useLoadDeferredScreens(hasStarted: boolean) {
  useEffect(() => {
    if (!hasStarted) return undefined;
    const timer = setTimeout(load, LOADING_DELAY_MS);
    return () => clearTimeout(timer);
  }, [hasStarted]);
}

/** Background work, which begins when the deferred screens are loaded. */
export function DeferredWork() {
  const {screens} = useDeferredScreens();
  const UnsentEdits = screens?.unsentEdits;
  return UnsentEdits && <UnsentEdits />;
}

function DeferredScreen({name, props}: {name: keyof ScreenTable; props: object}) {
  const {screens, hasFailed} = useDeferredScreens();
  useEffect(() => {
    if (!screens) void load();
  }, [screens]);
  const Screen = screens?.[name] as ComponentType<object> | undefined;
  if (Screen) return <Screen {...props} />;
  if (!hasFailed) return <LoadingScreen />;
  return (
    <View className="flex-1 bg-white">
      <RetryNotice onRetry={load} />
    </View>
  );
}

async function load() {
  useDeferredScreens.setState({hasFailed: false});
  try {
    const {deferredScreens} = await import('./deferredScreens');
    useDeferredScreens.setState({screens: deferredScreens});
    void firstMapReady.then(() => preloadImages(preloadedPictures));
  } catch (error) {
    log.warn('The deferred screens could not be loaded', error);
    useDeferredScreens.setState({hasFailed: true});
  }
}

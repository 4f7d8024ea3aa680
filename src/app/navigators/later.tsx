import {useEffect, type ComponentType} from 'react';
import {View} from 'react-native';
import {create} from 'zustand';
import {log} from '@/core/log';
import type {ScreenTable} from '@/core/navigation/screenTable';
import {Waiting} from '@/core/navigation/Waiting';
import {firstMap} from '@/map/firstMap';
import {fetchPictures} from '@/platform/media';
import {RetryNotice} from '@/ui/RetryNotice';
import {laterPictures} from './laterPictures';

/** In ms. Until then, nothing else slows the first screen down. */
const HEAD_START = 1000;

const useLoading = create<{screens?: ScreenTable; hasFailed?: boolean}>(() => ({}));

/** Creates a component for each route, which shows the screen of `laterScreens.ts` once loaded. */
export const later = (names: readonly (keyof ScreenTable)[]): ScreenTable =>
  Object.fromEntries(
    names.map((name) => [name, (props: object) => <LaterScreen name={name} props={props} />]),
  );

/** Loads the later screens after the start. From then on, they open at once, also offline. */
export function useLaterScreens(hasStarted: boolean) {
  useEffect(() => {
    if (!hasStarted) return undefined;
    const timer = setTimeout(load, HEAD_START);
    return () => clearTimeout(timer);
  }, [hasStarted]);
}

/** Background work, which begins when the later screens are loaded. */
export function LaterWork() {
  const {screens} = useLoading();
  const UnsentEdits = screens?.unsentEdits;
  return UnsentEdits && <UnsentEdits />;
}

function LaterScreen({name, props}: {name: keyof ScreenTable; props: object}) {
  const {screens, hasFailed} = useLoading();
  useEffect(() => {
    if (!screens) void load();
  }, [screens]);
  const Screen = screens?.[name] as ComponentType<object> | undefined;
  if (Screen) return <Screen {...props} />;
  if (!hasFailed) return <Waiting />;
  return (
    <View className="flex-1 bg-white">
      <RetryNotice onRetry={load} />
    </View>
  );
}

async function load() {
  useLoading.setState({hasFailed: false});
  try {
    const {laterScreens} = await import('./laterScreens');
    useLoading.setState({screens: laterScreens});
    void firstMap.then(() => fetchPictures(laterPictures));
  } catch (error) {
    log.warn('The later screens could not be loaded', error);
    useLoading.setState({hasFailed: true});
  }
}

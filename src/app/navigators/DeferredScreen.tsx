import {useEffect, type ComponentType} from 'react';
import {View} from 'react-native';
import {create} from 'zustand';
import type {LazyComponents} from '@/core/lazyComponents';
import {log} from '@/core/log';
import {LoadingScreen} from '@/core/navigation/LoadingScreen';
import {RetryNotice} from '@/ui/RetryNotice';
import type {deferredScreens} from './deferredScreens';

type Screens = typeof deferredScreens;

/** In ms. Until then, nothing else slows the first screen down. */
const LOADING_DELAY_MS = 1000;

const useDeferredScreens = create<{screens?: Screens; hasFailed?: boolean}>(() => ({}));

/**
 * The `component` for each route in `deferredScreens`. It shows the route's screen once that has
 * loaded. The compiler reports routes that are missing there.
 */
export const DeferredScreen = ({route}: {route: {name: keyof Screens}}) => (
  <DeferredComponent name={route.name} />
);

export const lazyComponents: LazyComponents = {
  travelDataFilterCard: (props) => <DeferredComponent name="travelDataFilterCard" {...props} />,
  typedActivityRow: (props) => <DeferredComponent name="typedActivityRow" {...props} />,
};

/** Shows a component of `deferredScreens` once it has loaded. */
function DeferredComponent({name, ...props}: {name: keyof Screens}) {
  const {screens, hasFailed} = useDeferredScreens();
  useEffect(() => {
    if (!screens) void load();
  }, [screens]);
  const Component = screens?.[name] as ComponentType | undefined;
  if (Component) return <Component {...props} />;
  if (!hasFailed) return <LoadingScreen />;
  return (
    <View className="flex-1 bg-white">
      <RetryNotice onRetry={load} />
    </View>
  );
}

/** Loads the deferred screens after the start. From then on, they open at once, also offline. */
export function useLoadDeferredScreens(hasStarted: boolean) {
  useEffect(() => {
    if (!hasStarted) return undefined;
    const timer = setTimeout(load, LOADING_DELAY_MS);
    return () => clearTimeout(timer);
  }, [hasStarted]);
}

/** Starts the background work once the deferred screens have loaded. */
export function DeferredWork() {
  const BackgroundWork = useDeferredScreens().screens?.backgroundWork;
  return BackgroundWork && <BackgroundWork />;
}

async function load() {
  useDeferredScreens.setState({hasFailed: false});
  try {
    const {deferredScreens: screens} = await import('./deferredScreens');
    useDeferredScreens.setState({screens});
  } catch (error) {
    log.warn('The deferred screens could not be loaded', error);
    useDeferredScreens.setState({hasFailed: true});
  }
}

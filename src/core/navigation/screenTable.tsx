import {createContext, useContext, type ComponentProps, type ComponentType} from 'react';
import type {Routes} from './routes';
import {Stack} from './Stack';

/**
 * Components that aren't screens, but are also loaded after the first screen. Other code finds them
 * by name. Each is declared by the feature that it belongs to.
 */
// oxlint-disable-next-line typescript/no-empty-object-type -- filled by the features
export interface LazyComponents {}

/** The component of each route, and the lazy components. Routes without a component aren't registered. */
export type ScreenTable = Partial<Record<keyof Routes, ComponentType> & LazyComponents>;

const Context = createContext<ScreenTable>({});

export const ScreenTableProvider = Context.Provider;
export const useScreenTable = () => useContext(Context);

type Options = ComponentProps<typeof Stack.Screen>['options'];

/**
 * For the navigators in `app/`, whose screens come from all features. Returns a function that
 * renders the `<Stack.Screen>` of a route, or nothing if the table has no component for it.
 */
export function useStackScreens() {
  const table = useScreenTable();
  return (name: keyof Routes, options?: Options, initialParams?: object) => {
    const component = table[name];
    return (
      component && (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          options={options}
          initialParams={initialParams}
        />
      )
    );
  };
}

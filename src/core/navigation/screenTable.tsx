import {createContext, useContext, type ComponentProps, type ComponentType} from 'react';
import type {Routes} from './routes';
import {Stack} from './Stack';

/**
 * Parts of the first screen that only a press opens: by name they can come after it. The feature of
 * each declares it here.
 */
// oxlint-disable-next-line typescript/no-empty-object-type -- filled by the features
export interface Parts {}

/** The component behind each route and part. A route that is not listed is registered nowhere yet. */
export type ScreenTable = Partial<Record<keyof Routes, ComponentType> & Parts>;

const Context = createContext<ScreenTable>({});

export const ScreenTableProvider = Context.Provider;
export const useScreenTable = () => useContext(Context);

type Options = ComponentProps<typeof Stack.Screen>['options'];

/**
 * For the roof's stacks, whose screens come from all features: gives a function that registers one
 * by its name, and leaves out what the table lacks.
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

import {createContext, useContext, type ComponentProps, type ComponentType} from 'react';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import type {Routes} from './routes';
import {slideIn} from './slideIn';

/** The component behind each route. A route that is not listed is registered nowhere yet. */
export type ScreenTable = Partial<Record<keyof Routes, ComponentType>>;

const Context = createContext<ScreenTable>({});

export const ScreenTableProvider = Context.Provider;
export const useScreenTable = () => useContext(Context);

export const Stack = createNativeStackNavigator<Routes>();

type Options = ComponentProps<typeof Stack.Screen>['options'];

/**
 * Gives a function that registers one screen of a stack by its name, and leaves out what the table lacks.
 * So a navigator lists all its routes with their options, and names no component.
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
          layout={slideIn}
          initialParams={initialParams}
        />
      )
    );
  };
}

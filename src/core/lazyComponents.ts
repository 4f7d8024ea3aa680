import {createContext, useContext} from 'react';

/**
 * Components that a feature shows without importing them, because they are loaded after the first
 * screen or belong to a higher layer. Each is declared next to its code. `app/` provides them all.
 */
export interface LazyComponents {}

const Context = createContext<Partial<LazyComponents>>({});

export const LazyComponentsProvider = Context.Provider;
export const useLazyComponents = () => useContext(Context);

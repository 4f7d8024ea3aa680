import {
  createContext,
  useContext,
  useMemo,
  useState,
  type Dispatch,
  type ReactNode,
  type SetStateAction,
} from 'react';

/** What some hooks share outside the store; it is gone when the app ends. */
export type AppData = {
  /** The first-time flags already seen. */
  firstTimeArrayValues?: readonly string[];
  /** Placeholder values for the title of the default header. */
  textValues?: Readonly<Record<string, string | number>>;
};

const noData: AppData = {};
const noValues = {};

export const AppContext = createContext({
  appData: noData,
  /** Replaces the whole record. Give it a function that copies what shall stay: others change it too. */
  setAppData: ((_appData) => {}) as Dispatch<SetStateAction<AppData>>,
});

export function AppContextProvider({children}: {children: ReactNode}) {
  const [appData, setAppData] = useState(noData);
  const value = useMemo(() => ({appData, setAppData}), [appData]);
  return <AppContext value={value}>{children}</AppContext>;
}

/** The placeholder values of header titles, and how a screen changes them. */
export function useGetLocalisedValues() {
  const {appData, setAppData} = useContext(AppContext);
  return {
    textValues: appData.textValues ?? noValues,
    changeTextValues: (textValues: AppData['textValues']) =>
      setAppData((known) => ({...known, textValues})),
  };
}

import {
  createContext,
  useContext,
  useMemo,
  useState,
  type Dispatch,
  type ReactNode,
  type SetStateAction,
} from 'react';

/** Data that some hooks share outside the store. It is lost when the app closes. */
export type AppData = {
  /** The introductions that the traveller has already closed. */
  firstTimeArrayValues?: readonly string[];
  /** Placeholder values for the title of the default header. */
  textValues?: Readonly<Record<string, string | number>>;
};

const noData: AppData = {};
const noValues = {};

export const AppContext = createContext({
  appData: noData,
  /** Replaces all data. Pass a function that copies the other fields, which other hooks change. */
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
      setAppData((previous) => ({...previous, textValues})),
  };
}

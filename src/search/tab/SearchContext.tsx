import {createContext, useContext, useState, type ReactNode} from 'react';

/** The two views of one search. */
export const SearchVisualType = {Map: 'map', List: 'list'} as const;
export type SearchVisualType = (typeof SearchVisualType)[keyof typeof SearchVisualType];

type SearchContextValue = {
  showSearchVisualType: SearchVisualType;
  setSearchVisualType: (type: SearchVisualType) => void;
};

const SearchContext = createContext<SearchContextValue>({
  showSearchVisualType: SearchVisualType.Map,
  setSearchVisualType: () => {},
});

/** Which view of the search shows. Outside the search tab always the map. */
export const useSearchContext = () => useContext(SearchContext);

export function SearchContextProvider({children}: {children: ReactNode}) {
  const [showSearchVisualType, setSearchVisualType] = useState<SearchVisualType>(
    SearchVisualType.Map,
  );
  return (
    <SearchContext value={{showSearchVisualType, setSearchVisualType}}>{children}</SearchContext>
  );
}

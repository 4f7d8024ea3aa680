import {useState, type ReactElement} from 'react';
import type {LocationDetailed} from '@/api/search/types.gen';
import {CARD_HEIGHT} from '@/map/CardOverMap';
import {ResultFiltersProvider} from '@/search/ResultFiltersProvider';
import {FavoriteDetailListView} from './FavoriteDetailListView';
import {FavoriteListViewSwitchButton} from './FavoriteListViewSwitchButton';
import {FavoritesListDetailsMap} from './FavoritesListDetailsMap';
import type {useListView} from './useListView';

type Props = {
  view: ReturnType<typeof useListView>;
  /** Slug of a shared list, or id of an own one. */
  slug?: string;
  locations?: readonly LocationDetailed[];
  isLoading: boolean;
  /** Above the cards. */
  intro?: ReactElement;
  empty?: ReactElement;
  /** Runs after the page of a location has begun to open. */
  onLocationPressed?: () => void;
  onSwitch: (mapIsActive: boolean) => void;
};

/** The locations of a list, as cards or on a map. */
export function ListContents({
  view,
  slug,
  locations,
  isLoading,
  intro,
  empty,
  onLocationPressed,
  onSwitch,
}: Props) {
  const {mapIsActive, cards, rowHeights, onScroll} = view;
  const [cardHeight, setCardHeight] = useState(CARD_HEIGHT);
  return (
    <ResultFiltersProvider>
      {mapIsActive ? (
        <FavoritesListDetailsMap
          sitesList={locations ?? noLocations}
          slug={slug}
          onLocationPress={onLocationPressed}
          onCardHeightChange={setCardHeight}
        />
      ) : (
        <FavoriteDetailListView
          ref={cards}
          rowHeights={rowHeights}
          locations={locations ?? noLocations}
          isLoading={isLoading}
          onLocationPressed={onLocationPressed}
          header={intro}
          empty={empty}
          onScroll={onScroll}
        />
      )}
      <FavoriteListViewSwitchButton
        mapIsActive={mapIsActive}
        cardHeight={cardHeight}
        setMapIsActive={onSwitch}
        locations={locations}
        slug={slug}
      />
    </ResultFiltersProvider>
  );
}

const noLocations: readonly LocationDetailed[] = [];

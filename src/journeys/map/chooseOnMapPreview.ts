import {create} from 'zustand';
import type {Coordinate} from '@/map/mapState';
import type {JourneyItem} from '../data/journeyItem';

type ChooseOnMapPreview = {
  journeyItems: readonly JourneyItem[];
  routeCoordinates: readonly Coordinate[] | null;
};

type PreviewStore = {
  preview: ChooseOnMapPreview | null;
  setPreview: (preview: ChooseOnMapPreview) => void;
  clearPreview: () => void;
};

/** The current stops and route, for the map on which the next stop is chosen. */
export const useChooseOnMapPreviewStore = create<PreviewStore>((set) => ({
  preview: null,
  setPreview: (preview) => set({preview}),
  clearPreview: () => set({preview: null}),
}));

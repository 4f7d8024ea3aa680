import {create} from 'zustand';

/** An activity that the search or the map has just added. The screens below them react to it. */
type PendingActivity = {
  destinationId: string;
  item: {id: string; destinationId: string; title: string; latitude?: number; longitude?: number};
};

type PendingActivityStore = {
  pendingActivity: PendingActivity | null;
  setPendingActivity: (pendingActivity: PendingActivity | null) => void;
  /** Returns the activity and removes it from the store. */
  consumePendingActivity: () => PendingActivity | null;
};

export const usePendingActivityStore = create<PendingActivityStore>((set, get) => ({
  pendingActivity: null,
  setPendingActivity: (pendingActivity) => set({pendingActivity}),
  consumePendingActivity: () => {
    const {pendingActivity} = get();
    set({pendingActivity: null});
    return pendingActivity;
  },
}));

import {create} from 'zustand';

/** An activity that was just made for a destination, on its way back to the journey's screens. */
export type PendingActivity = {
  destinationId: string;
  item: {id: string; destinationId: string; title: string; latitude?: number; longitude?: number};
};

type PendingActivityStore = {
  pendingActivity: PendingActivity | null;
  setPendingActivity: (pendingActivity: PendingActivity | null) => void;
  /** Whoever takes it is the only one. */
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

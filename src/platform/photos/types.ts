export type Photo = {
  uri: string;
  width: number;
  height: number;
  mime: string;
  size: number;
  base64?: string;
};
/** With the texts of the buttons, which iPhones would show in English. */
export type Crop = {width: number; height: number; done: string; cancel: string};
export type PhotoOptions = {crop?: Crop; base64?: boolean};

/** Undefined: the traveller backed out. Rejects with `NoAccess` if the phone's settings forbid it. */
export interface Photos {
  take: (options?: PhotoOptions) => Promise<Photo | undefined>;
  pick: (options?: PhotoOptions) => Promise<Photo | undefined>;
}

export type Photo = {
  uri: string;
  width: number;
  height: number;
  mime: string;
  size: number;
  base64?: string;
};
export type PhotoOptions = {crop?: {width: number; height: number}; base64?: boolean};

/** Undefined: the traveller backed out. */
export interface Photos {
  take: (options?: PhotoOptions) => Promise<Photo | undefined>;
  pick: (options?: PhotoOptions) => Promise<Photo | undefined>;
}

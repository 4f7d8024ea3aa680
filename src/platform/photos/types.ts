export type Photo = {
  uri: string;
  width: number;
  height: number;
  mime: string;
  size: number;
  base64?: string;
};
/** `done` and `cancel` are the texts of the buttons, which iPhones would show in English. */
export type Crop = {width: number; height: number; done: string; cancel: string};
export type PhotoOptions = {crop?: Crop; base64?: boolean};

/**
 * Resolves with undefined if the traveller cancels. Rejects with `PermissionDeniedError` if they have denied the
 * permission.
 */
export interface Photos {
  take: (options?: PhotoOptions) => Promise<Photo | undefined>;
  pick: (options?: PhotoOptions) => Promise<Photo | undefined>;
}

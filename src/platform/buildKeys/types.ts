/** Build settings that are nobody else's business. Whatever a browser loads everybody can read, so it gets none. */
export interface BuildKeys {
  bexora: string | undefined;
}

export interface Sharing {
  /** Where there is no share sheet, the text is copied. */
  share(message: string): Promise<'shared' | 'dismissed' | 'copied'>;
  copy(text: string): Promise<void>;
}

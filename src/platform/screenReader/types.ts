/** Screen readers say the text when they have finished what they are saying. Nothing is shown. */
export type Announce = (text: string) => void;

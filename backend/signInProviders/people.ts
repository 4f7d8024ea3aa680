export interface Person {
  id: string;
  name: string;
  email: string;
  /** The address is an alias from Apple, which hides the real one from the app. */
  isPrivate?: true;
}

/** The Google and Apple accounts on this phone. The first of each also has one with the app. */
export const people = {
  google: [
    {id: 'google-anna', name: 'Anna', email: 'anna@tarvio.example'},
    {id: 'google-gina', name: 'Gina', email: 'gina@tarvio.example'},
  ],
  apple: [
    {id: 'apple-ben', name: 'Ben', email: 'ben@tarvio.example'},
    {id: 'apple-adam', name: 'Adam', email: 'adam@tarvio.example'},
    {id: 'apple-eva', name: 'Eva', email: 'k7m2x9@relay.tarvio.example', isPrivate: true},
  ],
} satisfies Record<string, Person[]>;

export type Provider = keyof typeof people;

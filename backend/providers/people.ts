export interface Person {
  id: string;
  name: string;
  email: string;
  /** Apple made up the address, so that the app never learns the real one. */
  isPrivate?: true;
}

/** Who has an account with Google or Apple on this phone. The first of each also has one with us. */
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

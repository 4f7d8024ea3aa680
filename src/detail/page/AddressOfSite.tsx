/** Phones show no addresses, and giving the page one would draw all of it anew. */
export const AddressOfSite = () => null;

/** Phones show no URL, and setting one would re-render the whole page. */
export const SiteTitleAndUrl = () => null;

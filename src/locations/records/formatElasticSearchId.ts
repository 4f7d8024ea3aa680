/** Removes the prefix that only search ids have: "poi-123" becomes "123". */
export const formatElasticSearchId = (id: string) => id.slice(id.indexOf('-') + 1);

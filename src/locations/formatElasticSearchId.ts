/** The id that services other than the search know: "123" of "poi-123". */
export const formatElasticSearchId = (id: string) => id.slice(id.indexOf('-') + 1);

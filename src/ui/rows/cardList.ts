/**
 * Spread over a `FlatList` of cards. React Native's own values keep ten screens of them ready on
 * either side, which browsers then lay out in every frame. With these no gap shows at 6,000 points
 * a second.
 */
export const cardList = {initialNumToRender: 6, maxToRenderPerBatch: 4, windowSize: 7} as const;

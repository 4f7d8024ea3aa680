/** The result of each function that subscribes. Ends the subscription. */
export type Unsubscribe = () => void;

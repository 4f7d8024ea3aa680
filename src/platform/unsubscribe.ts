/** Every subscription gives one back; calling it ends the subscription. */
export type Unsubscribe = () => void;

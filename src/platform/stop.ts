/** Every subscription gives one back; calling it ends the subscription. */
export type Stop = () => void;

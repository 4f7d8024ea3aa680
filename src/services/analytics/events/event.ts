export type EventParams = Readonly<Record<string, unknown>>;
export type NoParams = Readonly<Record<string, never>>;

declare const params: unique symbol;
/** The name of an event. Its type also contains the event's parameters. */
export type AnalyticsEvent<Params extends EventParams = NoParams> = string & {
  readonly [params]: Params;
};

/** The reports depend on these exact names. Don't change them, not even to correct a typo. */
export const event = <Params extends EventParams = NoParams>(name: string) =>
  name as AnalyticsEvent<Params>;

export type Id = string | number;
export type AtSite = {sitecode: Id};

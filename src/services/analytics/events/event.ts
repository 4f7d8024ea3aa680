export type EventParams = Readonly<Record<string, unknown>>;
export type NoParams = Readonly<Record<string, never>>;

declare const params: unique symbol;
/** The name of an event, which knows what goes with it. */
export type AnalyticsEvent<Params extends EventParams = NoParams> = string & {
  readonly [params]: Params;
};

/** Names and parameters are part of the reports, slips included: they go out exactly as written. */
export const event = <Params extends EventParams = NoParams>(name: string) =>
  name as AnalyticsEvent<Params>;

export type Id = string | number;
export type AtSite = {sitecode: Id};

/** The name of an event, which knows what the event tells: at run time it is a plain text. */
export type EventName<Values extends unknown[] = unknown[]> = string & { readonly tells: Values };

/** Declares an event beside its name: `SHOW_GOODS: eventOf<[cells: BagCell[], page: number]>('SHOW_GOODS')`. */
export const eventOf = <Values extends unknown[] = []>(name: string) => name as EventName<Values>;

/** A listener gets exactly the values that were sent, and may take fewer. */
export type Hears<Event extends EventName> = (...values: Event['tells']) => void;

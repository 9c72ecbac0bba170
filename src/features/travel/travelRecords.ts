import type { Received } from '../../net/received';

export type TravelState = Received<30201>;
/** `finish_time` is 0 until somebody leaves for it. */
export type TravelEvent = TravelState['event_list'][number];
export type Dispatch = Received<30202>;

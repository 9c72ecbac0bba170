import type { NetEvent } from './NetEvent';
import { GProtoRecvMsg, type Payload, type RecvSchemas } from './schema';

/** What message `Id` brings: `scmd30701Handler({ tax_list }: Received<30701>)`. */
export type Received<Id extends keyof RecvSchemas> = Payload<RecvSchemas[Id]>;

/** A listener that is called with the message's data, and not when it was cut short. */
export const whole =
  <Id extends keyof RecvSchemas>(id: Id, handler: (data: Received<Id>) => void) =>
  ({ netData }: NetEvent<Id>): void => {
    if (netData || GProtoRecvMsg.get(id)?.length === 0) handler((netData ?? {}) as Received<Id>);
  };

import { BaseEvent } from '../engine/events/BaseEvent';
import type { Payload, RecvSchemas } from './schema';

/** What a handler of message `Id` reads. */
export type NetDataOf<Id> = Id extends keyof RecvSchemas ? Payload<RecvSchemas[Id]> : Record<string, unknown>;

/**
 * A message from the server: `scmd10006Handler(event: NetEvent<10006>)`. The data is absent when the message carries
 * none or was cut short; all listeners share one record.
 */
export class NetEvent<Id extends number = number> extends BaseEvent {
  constructor(
    id: Id,
    private readonly m_netData: object | undefined,
    bubbles = false,
    cancelable = false,
  ) {
    super(String(id), bubbles, cancelable);
  }

  get netData(): NetDataOf<Id> | undefined {
    return this.m_netData as NetDataOf<Id> | undefined;
  }
}

import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** The levies that are left, and levying. */
export const taxesMessages = messages({
  ask: {
    /** How many levies of each tier are left. */
    30701: {},
  },
  take: {
    /** Levies once. `type` is the tier: 1 is free, 2 and 3 cost gold. */
    30702: { type: 'int8' },
  },
  recv: {
    /** Also comes when the levies are renewed. `left_refresh_time` is when they are next, in Unix seconds. */
    30701: { left_refresh_time: 'int32', tax_list: [{ type: 'uint8', left_times: 'int16' }] },
    /** What is left of the tier now. */
    30702: { res: 'int8', msg: 'string', type: 'uint8', left_times: 'int16' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof taxesMessages> {}
  interface RecvSchemas extends RecvOf<typeof taxesMessages> {}
}

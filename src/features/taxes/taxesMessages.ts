import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** The levies that are left, and levying. */
export const taxesMessages = messages({
  ask: { 30701: {} },
  do: { 30702: { type: 'int8' } },
  recv: {
    30701: { left_refresh_time: 'int32', tax_list: [{ type: 'uint8', left_times: 'int16' }] },
    30702: { res: 'int8', msg: 'string', type: 'uint8', left_times: 'int16' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof taxesMessages> {}
  interface RecvSchemas extends RecvOf<typeof taxesMessages> {}
}

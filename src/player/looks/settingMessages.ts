import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { lookSchema } from '../../net/sharedSchemas';

const byId = { id: 'int32' } as const;
const answer = { res: 'int8', msg: 'string' } as const;
const wearing = { res: 'uint8', msg: 'string', id: 'int32' } as const;
/** Something owned for a time, 0 for ever; one of state 1 is worn. */
const timedLooks = { arr: [{ id: 'int32', time: 'int32', state: 'int8' }] } as const;
/** Something that is owned once its two conditions are met. */
const earnedLooks = { cur_id: 'int32', arr: [{ id: 'int32', cond1: 'int8', cond2: 'int8' }] } as const;
const newLook = { id: 'int32', time: 'int32' } as const;

/** The player's settings, the looks that he may wear, his city, gift codes and reports. */
export const settingMessages = messages({
  ask: { 11101: {}, 12211: {}, 12221: {}, 12231: {}, 12241: {}, 12251: {} },
  do: {
    11102: { content: 'string' },
    11130: { type: 'int8', title: 'string', content: 'string' },
    11131: { no: 'string' },
    12076: { cid: 'int32' },
    12213: byId,
    12223: byId,
    12232: byId,
    12242: byId,
    12253: byId,
  },
  recv: {
    11101: { content: 'string' },
    11102: { res: 'int8', code: 'int32' },
    11130: answer,
    11131: answer,
    12076: answer,
    12201: { list: [lookSchema] },
    12202: { list: [lookSchema] },
    12211: timedLooks,
    12212: wearing,
    12213: wearing,
    12214: newLook,
    12221: timedLooks,
    12222: wearing,
    12223: wearing,
    12224: newLook,
    12231: earnedLooks,
    12232: wearing,
    12241: earnedLooks,
    12242: wearing,
    12251: { wear_id: 'int32', arr: [newLook] },
    12252: newLook,
    12253: wearing,
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof settingMessages> {}
  interface RecvSchemas extends RecvOf<typeof settingMessages> {}
}

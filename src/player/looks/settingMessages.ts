import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { lookSchema } from '../../net/sharedSchemas';

const byId = { id: 'int32' } as const;
const answer = { res: 'int8', msg: 'string' } as const;
const wearing = { res: 'uint8', msg: 'string', id: 'int32' } as const;
/** Something owned until `time`, in Unix seconds, 0 for ever; the one with `state` 1 is worn. */
const timedLooks = { arr: [{ id: 'int32', time: 'int32', state: 'int8' }] } as const;
/** Something that is owned once both its conditions are 1; `cur_id` is worn. */
const earnedLooks = { cur_id: 'int32', arr: [{ id: 'int32', cond1: 'int8', cond2: 'int8' }] } as const;
/** Until when, in Unix seconds; 0 for ever. */
const newLook = { id: 'int32', time: 'int32' } as const;

/** The player's settings, the looks that he may wear, his city, gift codes and reports. */
export const settingMessages = messages({
  ask: {
    /** The settings as this client last stored them. */
    11101: {},
    /** Which titles the player has. */
    12211: {},
    /** Which borders for his head. */
    12221: {},
    /** Which heads. */
    12231: {},
    /** Which figures. */
    12241: {},
    /** Which grounds for his words in the chat. */
    12251: {},
  },
  do: {
    /** Stores the settings: one text, in which the server reads nothing. Nobody waits for its answer. */
    11102: { content: 'string' },
    /** Reports a problem (`type` 2) or an idea (3); which device it is stands at the end of `content`. */
    11130: { type: 'int8', title: 'string', content: 'string' },
    /** Tells in which city the player lives, by its number in `city_data`. */
    12076: { cid: 'int32' },
    /** Puts on a title. What the player then looks like comes before the answer, in a 12201; so with the others. */
    12213: byId,
    /** Puts on a border. */
    12223: byId,
    /** Puts on a head. */
    12232: byId,
    /** Puts on a figure. */
    12242: byId,
    /** Puts on a ground for the chat. */
    12253: byId,
  },
  take: {
    /** Exchanges a gift code. */
    11131: { no: 'string' },
  },
  agreeWith1: [12253],
  recv: {
    11101: { content: 'string' },
    11102: { res: 'int8', code: 'int32' },
    /** `msg` is shown whatever `res` says, as with 11131. */
    11130: answer,
    11131: answer,
    12076: answer,
    /** The player looks different now: only what has changed. */
    12201: { list: [lookSchema] },
    /** The same: the client makes no difference. */
    12202: { list: [lookSchema] },
    12211: timedLooks,
    /** A title has been taken off. */
    12212: wearing,
    12213: wearing,
    /** He has a new title, or one for longer. */
    12214: newLook,
    12221: timedLooks,
    /** A border has been taken off. */
    12222: wearing,
    12223: wearing,
    /** He has a new border, or one for longer. */
    12224: newLook,
    12231: earnedLooks,
    12232: wearing,
    12241: earnedLooks,
    12242: wearing,
    /** 0: he wears none. */
    12251: { wear_id: 'int32', arr: [newLook] },
    /** He has a new ground, or one for longer. */
    12252: newLook,
    12253: wearing,
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof settingMessages> {}
  interface RecvSchemas extends RecvOf<typeof settingMessages> {}
}

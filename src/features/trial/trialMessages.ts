import { assistSchema } from '../../battle/formation/formationMessages';
import { woundedHeroSchema } from '../../net/sharedSchemas';
import { messages, type RecvOf, type SendOf } from '../../net/schema';

const stage = { id: 'int32' } as const;
const reply = { res: 'uint8', msg: 'string' } as const;
/** Whose hero helps, and where he stands; zeros for nobody. */
const helper = { assist_role_id: 'int64', assist_pos: 'int8' } as const;
const lending = { type: 'uint8', role_id: 'int64' } as const;
const lent = { res: 'int8', msg: 'string' } as const;

/** The endless trial, and heroes lent for it and for the expedition. */
export const trialMessages = messages({
  ask: { 11030: { sign: 'int8' }, 14020: { type: 'uint8' } },
  do: {
    11031: { ...helper, buff_id: 'int32' },
    11032: stage,
    11033: helper,
    11034: stage,
    11035: {},
    14021: { type: 'uint8', hero_id: 'int32' },
    14022: lending,
    14023: lending,
  },
  recv: {
    11030: {
      /** As in the question: 0 opens the window that fits, 1 is only news. */
      sign: 'int8',
      max_id: 'int32',
      start_id: 'int32',
      status: 'int8',
      today_max_count: 'int16',
      first_award_ids: [stage],
      today_pass_ids: [stage],
    },
    11031: { ...reply, is_win: 'uint8', buff_id: 'int32', ids: [stage] },
    11032: { ...reply, ...stage },
    11033: {
      /** The stage that comes next; 0 when there is no run. */
      enter_id: 'int32',
      buff_list: [stage],
      hero_list: [woundedHeroSchema],
    },
    11034: { ...reply, ...stage },
    11035: reply,
    14020: { type: 'uint8', select_list: [assistSchema], friend_list: [assistSchema], public_list: [assistSchema] },
    14021: { ...lent, type: 'uint8', hero_id: 'int32' },
    14022: { ...lent, ...lending },
    14023: { ...lent, ...lending },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof trialMessages> {}
  interface RecvSchemas extends RecvOf<typeof trialMessages> {}
}

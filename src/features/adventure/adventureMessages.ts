import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { woundedHeroSchema } from '../../net/sharedSchemas';

const reply = { res: 'uint8', msg: 'string' } as const;
const slab = { grid_id: 'int8' } as const;
const hero = { hero_id: 'int32' } as const;
const slabSchema = {
  id: 'int8',
  is_open: 'int8',
  eid: 'int32',
  is_fin: 'int32',
  etype: 'int32',
  icon: 'int32',
  auto_open: 'int8',
  unit_id: 'int32',
} as const;
const chestSchema = { num: 'int16', status: 'int8' } as const;
const buffSchema = { buff_id: 'int32', num: 'int16' } as const;
const suppliesSchema = {
  life_potion: 'uint16',
  soul_potion: 'uint16',
  call_shop: 'uint16',
  left_life_potion: 'uint16',
  left_soul_potion: 'uint16',
} as const;

/** The tomb. */
export const adventureMessages = messages({
  ask: { 11060: { sign: 'uint8' }, 11077: slab },
  do: {
    11063: slab,
    11065: { list: [{ id: 'int32' }] },
    11066: { ...slab, ...hero, is_skip: 'int8' },
    11075: hero,
    11078: hero,
    11079: slab,
    11084: { num: 'int8' },
    11089: { is_skip: 'int8' },
  },
  recv: {
    11060: {
      /** As in the question: 1 enters, 2 is only news. */
      sign: 'uint8',
      end_time: 'uint32',
      cur_layer: 'uint16',
      grid_list: [slabSchema],
      kill_num: 'uint16',
      kill_process_list: [chestSchema],
      ...suppliesSchema,
      buff_list: [buffSchema],
      hero_list: [woundedHeroSchema],
      select_hero_id: 'int32',
      is_skip: 'int8',
      status: 'int8',
    },
    11063: { ...reply, ...slab },
    11064: { grid_list: [slabSchema] },
    11065: reply,
    11066: { ...reply, ...slab },
    11075: { ...reply, ...hero },
    11077: { ...slab, hero_list: [woundedHeroSchema] },
    11078: { ...reply, ...hero },
    11079: { ...reply, ...slab },
    11081: { list: [{ base_id: 'int32', num: 'int32' }] },
    11084: reply,
    11085: { kill_process_list: [chestSchema], kill_num: 'uint16' },
    11086: suppliesSchema,
    11087: { buff_list: [buffSchema] },
    11088: { msg: 'string' },
    11089: reply,
    11090: { msg: 'string' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof adventureMessages> {}
  interface RecvSchemas extends RecvOf<typeof adventureMessages> {}
}

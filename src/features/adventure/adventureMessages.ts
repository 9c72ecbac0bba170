import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { woundedHeroSchema } from '../../net/sharedSchemas';

const reply = { res: 'uint8', msg: 'string' } as const;
const slab = { grid_id: 'int8' } as const;
/** One of the player's team, by the hero's id. */
const hero = { hero_id: 'int32' } as const;
const slabSchema = {
  /** From 1 to 25, row by row; the leader stands on 13. */
  id: 'int8',
  /** 1 when it can be reached; a guard keeps the slabs around him shut. */
  is_open: 'int8',
  /** The event: 99999, here and in `etype`, is the way down. */
  eid: 'int32',
  /** 1 when nothing is left to do there. */
  is_fin: 'int32',
  /** What lies there, as in `AdventureConst`. */
  etype: 'int32',
  /** Its picture in `icon/adventure`, 0 for none. */
  icon: 'int32',
  /** 1 for what the client asks for by itself (11063). */
  auto_open: 'int8',
  /** The guard, 0 for nobody. */
  unit_id: 'int32',
} as const;
/** A chest for so many kills: 0 not reached, 1 waits, 2 opened. */
const chestSchema = { num: 'int16', status: 'int8' } as const;
/** What strengthens the team, and how often it was found. */
const buffSchema = { buff_id: 'int32', num: 'int16' } as const;
const suppliesSchema = {
  /** Potions that heal, potions that kill a guard, and tokens that call a merchant. */
  life_potion: 'uint16',
  soul_potion: 'uint16',
  call_shop: 'uint16',
  /** How many potions can still be used in this round. */
  left_life_potion: 'uint16',
  left_soul_potion: 'uint16',
} as const;

/** The tomb: a board of slabs (`grid_id`, from 1 to 25), and a team that keeps its wounds for a round of two days. */
export const adventureMessages = messages({
  ask: {
    /** The whole board. `sign` 1 wants to go in, 2 only asks for news. */
    11060: { sign: 'uint8' },
    /** Who stands on a slab, before a duel. */
    11077: slab,
  },
  do: {
    /** Uncovers a slab: takes what lies there, opens the chest for a key, or goes down a layer. 11064 tells what has changed. */
    11063: slab,
    /** Chooses the team for this round. */
    11065: { list: [{ id: 'int32' }] },
    /** Sends a hero into a duel. `is_skip` 1 when its end may be shown at once. */
    11066: { ...slab, ...hero, is_skip: 'int8' },
    /** Chooses who fights next. */
    11075: hero,
    /** Heals a hero with a potion. */
    11078: hero,
    /** Kills a guard with a potion. */
    11079: slab,
    /** Keeps the player's choice for later duels: 1 skips them. */
    11089: { is_skip: 'int8' },
  },
  take: {
    /** Opens the chest for so many kills. */
    11084: { num: 'int8' },
  },
  recv: {
    /**
     * Also comes when a potion was used, when the team has gone down a layer, and when a round begins. Without heroes in
     * `hero_list` no team has been chosen for this round.
     */
    11060: {
      /** As in the question: 1 enters, 2 is only news. Unasked it is 2. */
      sign: 'uint8',
      /** When the round ends, in Unix seconds. */
      end_time: 'uint32',
      cur_layer: 'uint16',
      grid_list: [slabSchema],
      /** Guards killed in this round, and chests for them. */
      kill_num: 'uint16',
      kill_process_list: [chestSchema],
      ...suppliesSchema,
      buff_list: [buffSchema],
      hero_list: [woundedHeroSchema],
      /** Who fights next; 0 for nobody yet. */
      select_hero_id: 'int32',
      /** As the player has chosen by 11089. */
      is_skip: 'int8',
      /** 1 while a festival is held in the tomb. */
      status: 'int8',
    },
    11063: { ...reply, ...slab },
    /** Slabs that have changed. */
    11064: { grid_list: [slabSchema] },
    11065: reply,
    /** The fight itself follows (14002). */
    11066: { ...reply, ...slab },
    11075: { ...reply, ...hero },
    /** The guard alone. */
    11077: { ...slab, hero_list: [woundedHeroSchema] },
    11078: { ...reply, ...hero },
    11079: { ...reply, ...slab },
    /** What the player has found: all that comes at once stands in one of these. */
    11081: { list: [{ base_id: 'int32', num: 'int32' }] },
    11084: reply,
    /** A guard was killed or a chest opened: as in 11060. */
    11085: { kill_process_list: [chestSchema], kill_num: 'uint16' },
    /** Potions or tokens have come or gone. */
    11086: suppliesSchema,
    /** Something more strengthens the team. */
    11087: { buff_list: [buffSchema] },
    /** Why something in the tomb was refused that has no answer of its own. */
    11088: { msg: 'string' },
    11089: reply,
    /** The same, in a window that the player has to close. */
    11090: { msg: 'string' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof adventureMessages> {}
  interface RecvSchemas extends RecvOf<typeof adventureMessages> {}
}

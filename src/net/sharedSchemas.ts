/**
 * Part of what a player looks like. `key` is a `lookType`, `val` a row of its table: `image_data` has the heads, `image_frame_data`
 * their borders, `figure_data`, `designation_data` the titles, `bubble_data`. `str` isn't read.
 */
export const lookSchema = { key: 'int32', val: 'int32', str: 'string' } as const;
/** How something differs from others of its kind: `type` as in `IEquipAttrType`, `value` its level. An end isn't read. */
export const exattrSchema = { type: 'int16', target: 'int32', value: 'int32', desc: 'string' } as const;
/** Something that a hero wears: `id` is its own, `base_id` that of its kind, `pos` its place, counted from 1. */
export const gearSchema = { id: 'int32', base_id: 'int32', pos: 'uint8', exattr: [exattrSchema] } as const;
/** Goods in a storage: `id` is their own, `base_id` that of their kind. */
export const itemSchema = {
  id: 'int32',
  /** Not read, nor is `pos`. */
  old_id: 'int32',
  pos: 'int16',
  base_id: 'int32',
  bind: 'int8',
  quantity: 'int32',
  lev: 'int16',
  /** Their quality, as `item_data` has it for their kind. */
  color: 'int8',
  exattr: [exattrSchema],
} as const;
/** A hero in a few words. */
export const briefHeroSchema = {
  id: 'int32',
  base_id: 'int32',
  /** The kingdom: 1 魏, 2 蜀, 3 吴, 4 群. */
  realm: 'uint8',
  /** 1 strikes, 2 controls, 3 protects, 4 supports. */
  career: 'uint8',
  name: 'string',
  lev: 'int16',
  stage: 'uint8',
  star: 'uint8',
  /** Combat power. */
  fc: 'uint32',
} as const;
/** Another player's hero. */
export const heroSchema = {
  ...briefHeroSchema,
  attr_list: [{ key: 'int16', value: 'int32' }],
  eqm_list: [gearSchema],
  weapon_list: [gearSchema],
  jinnang_list: [gearSchema],
  seal_list: [gearSchema],
} as const;
/** The same with the life that it has left. */
export const woundedHeroSchema = { ...briefHeroSchema, hp: 'uint32', hp_max: 'uint32' } as const;

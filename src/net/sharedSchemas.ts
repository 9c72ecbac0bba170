/** Records that many messages carry. */
export const lookSchema = { key: 'int32', val: 'int32', str: 'string' } as const;
/** How something differs from others of its kind. */
export const exattrSchema = { type: 'int16', target: 'int32', value: 'int32', desc: 'string' } as const;
/** Something that a hero wears. */
export const gearSchema = { id: 'int32', base_id: 'int32', pos: 'uint8', exattr: [exattrSchema] } as const;
/** Goods in a storage. */
export const itemSchema = {
  id: 'int32',
  old_id: 'int32',
  pos: 'int16',
  base_id: 'int32',
  bind: 'int8',
  quantity: 'int32',
  lev: 'int16',
  color: 'int8',
  exattr: [exattrSchema],
} as const;
/** A hero in a few words. */
export const briefHeroSchema = {
  id: 'int32',
  base_id: 'int32',
  realm: 'uint8',
  career: 'uint8',
  name: 'string',
  lev: 'int16',
  stage: 'uint8',
  star: 'uint8',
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

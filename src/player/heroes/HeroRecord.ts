import type { int64 } from '../../net/int64';
import type { Payload } from '../../net/schema';
import type { ItemExattr } from '../bag/ItemShowData';
import type { AttrEntry } from '../../common/global/AttrNameConst';
import type { heroSchema } from '../../net/sharedSchemas';

/** Something that a hero wears. */
export interface HeroGearEntry {
  base_id: number;
  exattr: ItemExattr[];
  id: number;
  hero_id: number;
  pos: number;
}

/** A hero that somebody owns. */
export interface HeroRecord {
  id: number;
  base_id: number;
  /** The kingdom, 1 to 4. */
  realm: number;
  /** 1 damage, 2 control, 3 tank, 4 support. */
  career: number;
  name: string;
  lev: number;
  stage: number;
  star: number;
  fc: number;
  role_id: int64;
  attr_list: AttrEntry[];
  eqm_list: HeroGearEntry[];
  weapon_list: HeroGearEntry[];
  jinnang_list: HeroGearEntry[];
  seal_list: HeroGearEntry[];
}

type HeroMessage = Payload<typeof heroSchema>;

const wornBy = (heroId: number, gear: HeroMessage['eqm_list']): HeroGearEntry[] =>
  gear.map(({ base_id, exattr, id, pos }) => ({
    base_id,
    exattr: exattr.map((extra) => ({ ...extra })),
    id,
    hero_id: heroId,
    pos,
  }));

/** A hero as the server describes it, with attributes that it doesn't count itself. Shares nothing with the message. */
export function heroRecord(hero: HeroMessage, roleId: int64, extraAttrs: AttrEntry[] = []): HeroRecord {
  const { id, base_id, realm, career, name, lev, stage, star, fc } = hero;
  return {
    id,
    base_id,
    realm,
    career,
    name,
    lev,
    stage,
    star,
    fc,
    role_id: roleId,
    attr_list: [...hero.attr_list.map((attr) => ({ ...attr })), ...extraAttrs],
    eqm_list: wornBy(id, hero.eqm_list),
    weapon_list: wornBy(id, hero.weapon_list),
    jinnang_list: wornBy(id, hero.jinnang_list),
    seal_list: wornBy(id, hero.seal_list),
  };
}

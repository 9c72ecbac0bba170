import type { int64 } from '../../net/int64';
import type { Payload } from '../../net/schema';
import type { ItemExattr } from '../bag/ItemShowData';
import type { AttrEntry } from '../../common/global/AttrNameConst';
import type { heroSchema } from '../../net/sharedSchemas';
import type { ownHeroSchema } from './heroMessages';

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
  /** 1: locked by the player, in an exchange, on the arena's platform. */
  lock_status: number;
  replace_status: number;
  arena_status: number;
  role_id: int64;
  attr_list: AttrEntry[];
  eqm_list: HeroGearEntry[];
  /** The line-ups in which the hero stands, by their type. */
  field_list: number[];
  weapon_list: HeroGearEntry[];
  jinnang_list: HeroGearEntry[];
  seal_list: HeroGearEntry[];
}

/** Messages about other players leave out what only an owner needs. */
type HeroMessage = Payload<typeof heroSchema> & Partial<Payload<typeof ownHeroSchema>>;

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
  const { lock_status = 0, replace_status = 0, arena_status = 0, field_list = [] } = hero;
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
    lock_status,
    replace_status,
    arena_status,
    role_id: roleId,
    attr_list: [...hero.attr_list.map((attr) => ({ ...attr })), ...extraAttrs],
    eqm_list: wornBy(id, hero.eqm_list),
    field_list: field_list.map(({ type }) => type),
    weapon_list: wornBy(id, hero.weapon_list),
    jinnang_list: wornBy(id, hero.jinnang_list),
    seal_list: wornBy(id, hero.seal_list),
  };
}

/** A hero that nobody owns: in the handbook, as a reward, in a line-up that is recommended. */
export interface HeroInfoData {
  base_id: number;
  star?: number;
  stage?: number;
  lev?: number;
  career?: number;
}

/** A hero in the handbook, as it would be at that star. */
export interface HandBookEntry extends Required<HeroInfoData> {
  /** The player has had it. */
  isActivate: boolean;
}

/** What the window of the handbook shows. */
export interface HandBookHero extends Required<HeroInfoData> {
  attr_list: AttrEntry[];
  fc: number;
}

/** One line of what a step of growth has changed; `key` is an attribute, 999 for the power or 888 for the highest level. */
export interface AttrResultRow {
  key: number;
  /** Its place among the lines that slide in. */
  index: number;
  cur_value: number;
  last_value: number;
  /** Its place among the four base attributes. */
  keyIndex?: number;
}

/** A hero before and after a step of growth. */
export interface AttrResultData {
  uitype: number;
  lastHeroData: HeroRecord;
  curHeroData: HeroRecord;
  list: AttrResultRow[];
  /** The talent that the step has brought. */
  tianfuLabel?: string;
}

/** The attributes of a hero in three groups; the last are the guild's skills. */
export interface AttrShowData {
  list: { titleName: string; attrList: AttrEntry[]; type: 0 | 1 | 2 }[];
}

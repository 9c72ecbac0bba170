/*
 * Turns a received 12064 message into the record that the profile panel draws. Plain fields are
 * passed on, some under a new name, while heroes are set on their places and given the bonus of
 * the guild skill for their career. The relation is read from FriendCtrl at the moment of
 * conversion, so a later change does not reach a record already made.
 */
import { heroesByPlace } from '../../../battle/formation/heroesByPlace';
import { type HeroRecord, heroRecord } from '../../../player/heroes/HeroRecord';
import { int64 } from '../../../net/int64';
import type { NetDataOf } from '../../../net/NetEvent';
import type { friendRelationType } from '../FriendConst';
import { FriendCtrl } from '../FriendCtrl';
import { AttrNameConst } from '../../../common/global/AttrNameConst';
import type { LookEntry } from '../../../common/global/RoleInfo';

/** Another player's public profile. */
export interface RoleInfoHeadData {
  id: int64;
  platform: string;
  zone_id: number;
  name: string;
  sex: number;
  lev: number;
  fc: number;
  /** Empty without a guild. */
  guild: string;
  vip_lev: number;
  /** Who stands on the places 1 to 6 of the line-up. */
  hero_list: (HeroRecord | undefined)[];
  looks: LookEntry[];
  friendType: friendRelationType;
  pos_list: { pos: number; id: number }[];
  /** Levels of the guild's skills for damage, control, tank and support. */
  shuchuLev: number;
  kongzhiLev: number;
  roudunLev: number;
  fuzhuLev: number;
  godAnimalList: { base_id: number; lev: number; star: number }[];
}

export function roleProfile(message: NonNullable<NetDataOf<12064>>, viewerId = new int64()): RoleInfoHeadData {
  const { rid, platform, zone_id, name, sex, lev, fc, guild_name, vip, hero_list, looks, pos_list, guild_skill_list, ga_list } =
    message;
  // With several entries for one career the last one counts; without an entry the level is 0.
  const skillLevel = (career: number) => guild_skill_list.findLast((skill) => skill.career === career)?.lev ?? 0;
  const recordOf = (hero: (typeof hero_list)[number]): HeroRecord => {
    // Careers count from 1 and the attribute list from 0, so a hero of career 3 takes entry 2,
    // with the level of the guild's skill for career 3.
    const bonus = { key: AttrNameConst.ADDITION_ATTR_LIST[hero.career - 1], value: skillLevel(hero.career) };
    return heroRecord(hero, viewerId, [bonus]);
  };
  return {
    id: rid,
    platform,
    zone_id,
    name,
    sex,
    lev,
    fc,
    guild: guild_name,
    vip_lev: vip,
    hero_list: heroesByPlace(pos_list, hero_list).map((hero) => hero && recordOf(hero)),
    looks,
    friendType: FriendCtrl.getInstance().getFriendType(rid),
    pos_list,
    shuchuLev: skillLevel(1),
    kongzhiLev: skillLevel(2),
    roudunLev: skillLevel(3),
    fuzhuLev: skillLevel(4),
    godAnimalList: ga_list.map(({ base_id, lev, star }) => ({ base_id, lev, star })),
  };
}

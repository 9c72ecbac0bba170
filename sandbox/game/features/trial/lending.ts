import { embattleHelpType, type embattleType } from '../../../../src/battle/formation/EmbattleConst';
import type { LentHero } from '../../../../src/battle/formation/formationMessages';
import { int64 } from '../../../../src/net/int64';
import { PropsConst } from '../../../../src/player/items/PropsConst';
import type { Refusal } from '../../answers';
import { dayOf } from '../../Clock';
import { sendMail } from '../../mail';
import { nameOf, peopleOn, type Profile, profileOf } from '../../people';
import { partOf, type Player } from '../../Player';
import type { World } from '../../World';
import { friendsOf } from '../friends';
import { rosterOf } from '../heroes/roster';

/** A hero as anybody may see it. */
export type SeenHero = Profile['hero_list'][number];

/** A hero in a few words. */
export const inBrief = ({ id, base_id, realm, career, name, lev, stage, star, fc }: SeenHero) => ({
  id,
  base_id,
  realm,
  career,
  name,
  lev,
  stage,
  star,
  fc,
});

const { emdless, expedition } = embattleHelpType;
/** Another player's hero gets a number that no hero of one's own has. */
const LENT = 1_000_000;
const PLACES = [1, 2, 3, 4, 5, 6];

/** Nobody is helped by a hero who is so much stronger than his own strongest one. */
const CAP = 1.2;
/** Heroes that can be borrowed for the expedition a day. */
const FOR_EXPEDITION = 3;
/** People who lend heroes to whoever has no friends; the last one's is too strong for him. */
const STAND_INS = 5;
/** Friendship points from each who has used the player's hero, how likely one does, and how many the letter names. */
const THANKS = { points: 10, chance: 0.25, named: 3 };

/** For each mode the player's own hero that he lends, and whose heroes he has chosen. */
const lendings = partOf(() => {
  const nothing = () => ({ own: 0, chosen: new Set<number>() });
  return { [emdless]: nothing(), [expedition]: nothing() };
});
/** For which modes he has changed his hero today, and whom he has asked for the expedition. */
const today = partOf(() => ({ changed: new Set<number>(), asked: new Set<number>() }), dayOf);
/** Players who have used his hero since the last letter. */
const usersOf = partOf(() => new Set<number>());

/** Other people's heroes, the strongest first. */
const others = new Map<number, readonly SeenHero[]>();
function heroesOf(id: number, world: World): readonly SeenHero[] {
  let heroes = others.get(id);
  if (!heroes) others.set(id, (heroes = [...(profileOf(id, world)?.hero_list ?? [])].sort((a, b) => b.fc - a.fc)));
  return heroes;
}

/** Whom somebody lends; other people lend their strongest hero, and the next one for the expedition. */
export function lentHero(id: number, type: embattleHelpType, world: World): SeenHero | undefined {
  const player = world.findById(id);
  return player ? rosterOf(player).find(lendings(player)[type].own) : heroesOf(id, world)[type - 1];
}

const calledIn = (world: World, id: number): string => world.findById(id)?.role.name ?? nameOf(id);

const capOf = (player: Player): number => CAP * Math.max(...rosterOf(player).heroes.map(({ fc }) => fc));

const standIns = partOf((player) => {
  const strength = (id: number) => heroesOf(id, player.world)[0].fc;
  const people = peopleOn(player.role.zone_id).sort((a, b) => strength(a) - strength(b));
  const stronger = people.filter((id) => strength(id) > capOf(player)).length;
  const end = people.length - stronger + 1;
  return people.slice(Math.max(end - STAND_INS, 0), end);
}, dayOf);

function lendersTo(player: Player): readonly number[] {
  const friends = friendsOf(player);
  return friends.length ? friends : standIns(player);
}

export function tellLendings(player: Player, type: embattleHelpType): void {
  const { world } = player;
  const lending = lendings(player)[type];
  if (!lending) return;
  const entry = (owner: number): LentHero[] => {
    const hero = lentHero(owner, type, world);
    if (!hero) return [];
    return [{ role_id: int64.from(owner), role_name: calledIn(world, owner), ...inBrief(hero) }];
  };
  const { chosen } = lending;
  const lenders = lendersTo(player);
  const select_list = lenders.filter((id) => chosen.has(id)).flatMap(entry);
  const friend_list = lenders.filter((id) => !chosen.has(id)).flatMap(entry);
  player.send(14020, { type, select_list, friend_list, public_list: entry(player.id) }, type);
}

/** The player's hero stays lent until another one takes his place. */
export function lend(player: Player, type: embattleHelpType, heroId: number): Refusal {
  const lending = lendings(player)[type];
  if (!lending) return '支援类型不存在';
  if (!rosterOf(player).find(heroId)) return '武将不存在';
  if (heroId === lending.own) return undefined;
  if (lentHero(player.id, type, player.world)) {
    if (today(player).changed.has(type)) return '每天只能更换一次支援武将';
    today(player).changed.add(type);
  }
  lending.own = heroId;
  return undefined;
}

export function choose(player: Player, type: embattleHelpType, owner: number): Refusal {
  const lending = lendings(player)[type];
  const hero = lending && lendersTo(player).includes(owner) ? lentHero(owner, type, player.world) : undefined;
  if (!hero) return '该好友没有派出支援武将';
  if (lending.chosen.has(owner)) return undefined;
  if (hero.fc > capOf(player)) return '该武将战力过高，无法借用';
  if (type === expedition) {
    const { asked } = today(player);
    if (!asked.has(owner) && asked.size >= FOR_EXPEDITION) return '今日借用次数已用完';
    asked.add(owner);
  }
  lending.chosen.add(owner);
  return undefined;
}

export function giveUp(player: Player, type: embattleHelpType, owner: number): Refusal {
  const lending = lendings(player)[type];
  lending?.chosen.delete(owner);
  return lending ? undefined : '支援类型不存在';
}

/** The hero that somebody lends this player, if he has chosen it. */
export function helperFrom(player: Player, type: embattleHelpType, owner: number): SeenHero | undefined {
  const isChosen = lendings(player)[type].chosen.has(owner) && lendersTo(player).includes(owner);
  return isChosen ? lentHero(owner, type, player.world) : undefined;
}

/** The player's own heroes in a line-up, and the one that he has borrowed from `owner`, 0 for none. */
export function teamWith(
  player: Player,
  lineUp: embattleType,
  type: embattleHelpType,
  owner: number,
  place: number,
): Profile | Refusal {
  const own = profileOf(player.id, player.world, lineUp)!;
  if (!rosterOf(player).lineUp(lineUp).length) return '至少上阵一名武将';
  if (!owner) return own;
  const hero = helperFrom(player, type, owner);
  if (!hero) return '请先选择要借用的武将';
  if (!PLACES.includes(place) || own.pos_list.some(({ pos }) => pos === place)) return '站位有误';
  if (own.hero_list.some(({ base_id }) => base_id === hero.base_id)) return '不能上阵2个同样的武将';
  const id = LENT + hero.id;
  return { ...own, hero_list: [...own.hero_list, { ...hero, id }], pos_list: [...own.pos_list, { pos: place, id }] };
}

/** A lent hero goes to war for somebody else. */
export function noteUse(owner: number, user: Player): void {
  const player = user.world.findById(owner);
  if (player) usersOf(player).add(user.id);
}

/** In the morning the player reads who has used his hero, and finds their thanks. */
export function thank(player: Player): void {
  const { world } = player;
  const users = [...usersOf(player)];
  usersOf(player).clear();
  if (![emdless, expedition].some((type) => lentHero(player.id, type, world))) return;
  const people = lendersTo(player).filter((id) => !world.findById(id) && player.chance('thanks') < THANKS.chance);
  const names = [...users, ...people].map((id) => calledIn(world, id));
  if (!names.length) return;
  const who = names.slice(0, THANKS.named).join('、') + (names.length > THANKS.named ? `等${names.length}位好友` : '');
  const thanks = [{ base_id: PropsConst.BASE_ID_ENERGY, num: names.length * THANKS.points }];
  sendMail(player, '好友支援感谢信', `${who}昨日借用了主公派出的武将，特送上友情点以表谢意。`, thanks);
}

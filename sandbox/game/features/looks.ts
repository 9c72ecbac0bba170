import { AttrNameConst } from '../../../src/common/global/AttrNameConst';
import { lookType } from '../../../src/player/looks/SettingConst';
import { HEROES } from '../../world/heroes';
import { titleTable } from '../../world/items/titles';
import { bordersFor, BUBBLE_IDS, bubbleTime, figureTable } from '../../world/looks';
import { answerTo, type CodedRefusal, type Refusal } from '../answers';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { bonusWith, countPower, rosterOf } from './heroes/roster';

const { head, headBorder, figure, title, bubble } = lookType;

const MINUTE = 60;
const DAY = 86_400;
const FOR_EVER = 0;

const TITLES = titleTable()['1'];
const FIGURES = Object.values(figureTable()['1']);

/** What may end, by its id: when it does. */
type Timed = Map<number, number>;

const wornBy = ({ role }: Player, kind: lookType): number => role.looks.find(({ key }) => key === kind)!.val;

/** Titles and grounds of the chat. All else that a player may wear follows from his heroes, his level and his recharges. */
const wardrobe = partOf((player) => {
  const now = player.world.now();
  const titles: Timed = new Map();
  const bubbles: Timed = new Map([[BUBBLE_IDS[0], FOR_EVER]]);
  if (!player.isNewcomer) {
    for (const id of [3000003, wornBy(player, title)]) titles.set(id, FOR_EVER);
    titles.set(3000011, now + 7 * DAY).set(3000025, now + 40 * MINUTE);
    bubbles.set(BUBBLE_IDS[1], now + 3 * DAY);
  }
  return { titles, bubbles };
});

/** Those that aren't over. */
const lasting = ({ world }: Player, looks: Timed) =>
  [...looks].filter(([, end]) => end === FOR_EVER || end > world.now()).map(([id, time]) => ({ id, time }));

/** The client learns of the player's looks by this alone. */
function show(player: Player, kind: lookType, val: number): void {
  const look = player.role.looks.find(({ key }) => key === kind)!;
  look.val = val;
  player.send(12201, { list: [{ ...look }] }, kind);
  if (kind === title) countPower(player);
}

/** What is worn is taken off when its time is over; meanwhile it may have got more. */
function watchEnd(player: Player, kind: lookType, id: number, looks: Timed): void {
  const end = looks.get(id);
  if (!end) return;
  player.world.clock.at(end, () => {
    if (wornBy(player, kind) !== id) return;
    if (looks.get(id) === end) show(player, kind, 0);
    else watchEnd(player, kind, id, looks);
  });
}

/** The player wants to wear something: the answer to it, after he does if it is his. */
function wear(player: Player, kind: lookType, id: number, refusal: Refusal, done?: string) {
  if (!refusal) show(player, kind, id);
  return { ...answerTo(refusal, done), id };
}

/** The same for what may end. */
function wearTimed(player: Player, kind: lookType, id: number, looks: Timed, refusal: string, done?: string) {
  const isHis = lasting(player, looks).some((look) => look.id === id);
  if (isHis) watchEnd(player, kind, id, looks);
  return wear(player, kind, id, isHis ? undefined : refusal, done);
}

const isWorn = (player: Player, kind: lookType) => (look: { id: number; time: number }) => ({
  ...look,
  state: look.id === wornBy(player, kind) ? 1 : 0,
});

const hadHero = (player: Player, heroId: number) => (rosterOf(player).reached.has(heroId) ? 1 : 0);
const headsOf = (player: Player) => HEROES.map(({ id }) => ({ id, cond1: hadHero(player, id), cond2: 1 }));
const figuresOf = (player: Player) =>
  FIGURES.map(({ id, base_id, cond2 }) => {
    const isHighEnough = cond2 && player.role.lev >= Number(cond2['0'].target_value);
    return { id, cond1: hadHero(player, base_id), cond2: isHighEnough ? 1 : 0 };
  });

/** A new title, or more time for one. */
export function gainTitle(player: Player, id: number): CodedRefusal {
  const { titles } = wardrobe(player);
  const before = titles.get(id);
  if (before === FOR_EVER) return '该称号已永久拥有';
  const now = player.world.now();
  const time = TITLES[id].time && Math.max(before ?? now, now) + TITLES[id].time;
  titles.set(id, time);
  player.send(12214, { id, time }, id);
  return undefined;
}

/** The ground of the player's words, or more time for it. */
export function gainBubble(player: Player, id: number): void {
  const { bubbles } = wardrobe(player);
  const now = player.world.now();
  const time = Math.max(bubbles.get(id) ?? now, now) + bubbleTime(id);
  bubbles.set(id, time);
  player.send(12252, { id, time }, id);
}

/** The player has recharged: so much in total until now. */
export function gainBorders(player: Player, before: number): void {
  for (const id of bordersFor(player.role.money).slice(bordersFor(before).length)) player.send(12224, { id, time: FOR_EVER }, id);
}

/** What players show themselves with: what they may wear, and what they do. */
export const feature: ServerFeature = {
  replies: {
    12211: (player) => player.send(12211, { arr: lasting(player, wardrobe(player).titles).map(isWorn(player, title)) }),
    12221(player) {
      const borders = bordersFor(player.role.money).map((id) => ({ id, time: FOR_EVER }));
      player.send(12221, { arr: borders.map(isWorn(player, headBorder)) });
    },
    12231: (player) => player.send(12231, { cur_id: wornBy(player, head), arr: headsOf(player) }),
    12241: (player) => player.send(12241, { cur_id: wornBy(player, figure), arr: figuresOf(player) }),
    12251: (player) => player.send(12251, { wear_id: wornBy(player, bubble), arr: lasting(player, wardrobe(player).bubbles) }),

    12213(player, { id }) {
      const { titles } = wardrobe(player);
      player.send(12213, wearTimed(player, title, id, titles, titles.has(id) ? '称号已过期' : '称号尚未获得', '称号已佩戴'));
    },
    12223(player, { id }) {
      player.send(12223, wear(player, headBorder, id, bordersFor(player.role.money).includes(id) ? undefined : '头像框尚未获得'));
    },
    12232(player, { id }) {
      const isHis = headsOf(player).some((one) => one.id === id && one.cond1);
      player.send(12232, wear(player, head, id, isHis ? undefined : '头像尚未获得'));
    },
    12242(player, { id }) {
      const isHis = figuresOf(player).some((one) => one.id === id && one.cond1 && one.cond2);
      player.send(12242, wear(player, figure, id, isHis ? undefined : '形象尚未获得'));
    },
    12253: (player, { id }) => player.send(12253, wearTimed(player, bubble, id, wardrobe(player).bubbles, '聊天气泡尚未获得')),
  },
  /** Of the title that is worn. */
  lineUpBonus: (player) => bonusWith(player, AttrNameConst.GETATTRLISTBYATTR(TITLES[wornBy(player, title)]?.attr, true)),
};

import type { SendSchemas } from '../../../src/net/schema';
import { FIRST_CHARGE_GUIDE } from '../../../src/features/guide/GuideConst';
import { ERecruitType } from '../../../src/features/recruit/RecruitConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { GUIDE_CHAIN } from '../../world/guides';
import { answerTo } from '../answers';
import { type Change, ETold } from '../Outbox';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { campaignOf } from './campaign';
import { MAIN_LINE_UP, rosterOf } from './heroes/roster';
import { hasDrawn } from './recruit';

const GUAN_YU = 205040;

/** What the client has reported, and when; and the guide that it was told of last. */
const progress = partOf(() => ({ reported: new Map<number, number>(), told: 0 }));

/** So many seconds a deed may take that has been reported when it began: a march on a city is the longest. */
const UNDER_WAY = 60;

const hasGuanYu = (player: Player) => rosterOf(player).reached.has(GUAN_YU);

/** What these guides teach the player may have done without them, and a broken line may undo it although it was reported. */
const TAUGHT: Readonly<Record<number, (player: Player) => boolean>> = {
  100010: (player) => hasDrawn(player, ERecruitType.war),
  100020: (player) => campaignOf(player).hasBeaten(1),
  100240: (player) => campaignOf(player).claimed.has(1),
  100030: hasGuanYu,
  100050: (player) => campaignOf(player).hasBeaten(2),
  100070: (player) => hasDrawn(player, ERecruitType.famous),
  100100: (player) => rosterOf(player).lineUp(MAIN_LINE_UP).length > 3 || campaignOf(player).hasBeaten(6),
  100120: (player) => campaignOf(player).hasBeaten(8),
};

/** What these guides speak of may have been skipped: they pass him by until he has it. */
const NEEDED: Readonly<Record<number, (player: Player) => boolean>> = {
  100030: (player) => campaignOf(player).claimed.has(1),
  100050: hasGuanYu,
  100130: hasGuanYu,
};

/** What the client sends at the goal of other guides: whoever has found his way there by himself needs none. */
const GOALS: Readonly<Record<number, keyof SendSchemas>> = {
  100250: 30111,
  100140: 14103,
  100180: 14202,
  100080: 14105,
  100160: 30802,
  100190: 30202,
  100110: 12403,
  100060: 12111,
  100150: 30503,
  100170: 30102,
  100090: 15006,
};

/** The same for guides whose goal shares its message with others: the deed that tells. */
const DEEDS: Readonly<Record<number, EAchieveType>> = {
  100200: EAchieveType.dailyTimes,
  [FIRST_CHARGE_GUIDE]: EAchieveType.totalCharge,
  100230: EAchieveType.trainFloor,
};

function isDone(player: Player, id: number): boolean {
  const hasFound = player.asked.has(GOALS[id]) || player.deeds.sum(DEEDS[id]) > 0;
  return progress(player).reported.has(id) || hasFound || TAUGHT[id]?.(player) === true;
}

/** Whoever asks anew has lost the line: what was under way then has come to nothing. */
function forgetUndone(player: Player): void {
  const { reported } = progress(player);
  for (const [id, time] of reported) {
    if (TAUGHT[id]?.(player) === false && player.world.now() < time + UNDER_WAY) reported.delete(id);
  }
}

/** The first one that isn't done, once the player has come so far; 0 for none. Only newcomers are led. */
function dueGuide(player: Player): number {
  if (!player.isNewcomer || !player.role.rename_cnt) return 0;
  const next = GUIDE_CHAIN.find(({ id }) => !isDone(player, id) && NEEDED[id]?.(player) !== false);
  return next && player.role.lev >= next.lev && campaignOf(player).hasBeaten(next.cities ?? 0) ? next.id : 0;
}

/** Behind the new level that it came with, which would end it. */
const GUIDE: Change<'due', number> = {
  order: ETold.guides,
  tell: (guide, client) => client.send(11201, { id: guide.get('due')! }),
};

function tellNext(player: Player): void {
  const id = dueGuide(player);
  if (id && id !== progress(player).told) player.outbox.changed(GUIDE).set('due', id);
  progress(player).told = id;
}

/** Leads newcomers on, one guide after the other. */
export const feature: ServerFeature = {
  replies: {
    11201(player) {
      forgetUndone(player);
      const id = dueGuide(player);
      progress(player).told = id;
      player.send(11201, { id });
    },

    11202(player, { id }) {
      progress(player).reported.set(id, player.world.now());
      player.send(11202, { ...answerTo(), id });
      tellNext(player);
    },
  },
  deed: tellNext,
  words: {
    引导(player, id) {
      if (!GUIDE_CHAIN.some((guide) => guide.id === id)) return undefined;
      player.send(11201, { id });
      return `引导${id}`;
    },
  },
};

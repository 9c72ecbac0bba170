import { EFunOpenLevel } from '../../../src/common/global/GlobalConst';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { generalData, type GeneralTable, type SummonRow } from '../../../src/features/office/generalTables';
import { weaponId } from '../../world/divineWeapons';
import { HEROES } from '../../world/heroes';
import { contentOf } from '../../world/tables';
import { answerTo, type Refusal } from '../answers';
import { rewardsOf } from '../goodsRules';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge, give } from '../wealth';
import { mayLeave } from './heroes/materials';
import { type Hero, heroesChanged, rosterOf } from './heroes/roster';
import { SHEETS } from './heroes/worth';

const { 1: SUMMONS, 5: DRAWS, 6: EXCHANGES } = contentOf(generalData) as GeneralTable;

const TOKEN = 1_000_120;
const EXCHANGE_JADE = 1_000_130;

/** The hero whom a player may exchange now, and who is proposed in its place. */
const proposal = partOf(() => ({ id: 0, base_id: 0 }));

/** One of the kingdom's rows by their weights; `chance` runs from 0 up to 1. */
export function drawSummon(realm: number, chance: number): SummonRow {
  const rows = Object.values(DRAWS).filter((row) => row.realm === realm);
  let left = chance * rows.reduce((sum, { tex }) => sum + tex, 0);
  return rows.find(({ tex }) => (left -= tex) < 0)!;
}

function summon(player: Player, realm: number): Refusal {
  const terms = SUMMONS[realm];
  if (!terms) return '请先选择一个国家';
  if (player.role.lev < EFunOpenLevel.jiangjunfu) return `角色${EFunOpenLevel.jiangjunfu}级开启`;
  const refusal = charge(player, rewardsOf(terms.loss));
  if (refusal) return refusal;
  const { item_id, number } = drawSummon(realm, player.chance('summons'));
  give(player, [{ base_id: item_id, num: number }, ...rewardsOf(terms.award)], ERewardKind.summon);
  player.did(EAchieveType.generalCall);
  return undefined;
}

/** Proposes another hero for this one. */
function propose(player: Player, hero: Hero | undefined): Refusal {
  const open = proposal(player);
  if (open.id) return '请先保存或者取消当前置换的武将信息';
  const price = hero && mayLeave(hero) ? EXCHANGES[hero.star] : undefined;
  if (!hero || !price) return '该武将无法置换';
  const refusal = charge(player, rewardsOf(price.loss));
  if (refusal) return refusal;
  const { star } = SHEETS.get(hero.base_id)!;
  const others = HEROES.filter((one) => one.realm === hero.realm && one.star === star && one.id !== hero.base_id);
  Object.assign(open, { id: hero.id, base_id: player.pick('exchanges', others).id });
  hero.replace_status = 1;
  heroesChanged(player, [hero]);
  return undefined;
}

/** Everything that the hero has gained goes over to the new one. */
function become(hero: Hero, base_id: number): void {
  const { name, career } = SHEETS.get(base_id)!;
  const weapon_list = hero.weapon_list.map((weapon) => ({ ...weapon, base_id: weaponId(base_id) }));
  Object.assign(hero, { base_id, name, career, weapon_list });
}

/** The player keeps the proposed hero or the old one. */
function decide(player: Player, id: number, isKept: boolean): Refusal {
  const open = proposal(player);
  const hero = rosterOf(player).find(id);
  if (!hero || open.id !== id) return '没有可以保存的置换';
  if (isKept) become(hero, open.base_id);
  hero.replace_status = 0;
  Object.assign(open, { id: 0, base_id: 0 });
  heroesChanged(player, [hero]);
  return undefined;
}

function tellProposal(player: Player): void {
  const open = proposal(player);
  player.send(30302, { ...answerTo(undefined), change_list: open.id ? [{ ...open }] : [] });
}

/** Summons by kingdom, and exchanges of heroes. */
export const feature: ServerFeature = {
  replies: {
    30301: (player, { realm_id }) => player.send(30301, answerTo(summon(player, realm_id))),

    30302: tellProposal,

    30303(player, { id }) {
      const refusal = propose(player, rosterOf(player).find(id));
      player.send(30303, { ...answerTo(refusal), id, base_id: refusal ? 0 : proposal(player).base_id });
    },

    30304: (player, { id }) => player.send(30304, { ...answerTo(decide(player, id, true)), id }),
    30305: (player, { id }) => player.send(30305, { ...answerTo(decide(player, id, false)), id }),
  },
  begins(player) {
    give(player, [{ base_id: TOKEN, num: player.isNewcomer ? 1 : 21 }]);
    if (!player.isNewcomer) give(player, [{ base_id: EXCHANGE_JADE, num: 34 }]);
  },
};

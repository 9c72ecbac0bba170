import { ERoundFightType } from '../../../src/battle/FightConst';
import { int64 } from '../../../src/net/int64';
import { FIGHT_SCENES, sceneFor } from '../../world/fightScenes';
import { levelLimit, topStage } from '../../world/heroGrowth';
import { ITEMS } from '../../world/items';
import { GROUP } from '../../world/items/goods';
import { answerTo } from '../answers';
import { peopleOn, type Profile, profileOf } from '../people';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { type FightStart, recordOf, seedFrom } from './fights/records';
import { SHOWPIECES, storedFights } from './fights/stored';
import { newHero } from './heroes/roster';

const ownProfile = (player: Player): Profile => profileOf(player.id, player.world)!;

/** Shows the player a fight of his own with somebody. The record is the last that he is told. */
function spar(player: Player, defender: Profile, type: ERoundFightType, seed: number, recordType = 0): void {
  const scene = sceneFor(seed);
  const start = { type, scene, attacker: ownProfile(player), defender, seed, startTime: player.world.now() };
  player.send(14030, { ...answerTo(), record_id: int64.from(storedFights(player.world).store(start)) });
  player.send(14002, recordOf(start, recordType));
}

/** Shows what a hero or an artifact can do. */
function showpiece(player: Player, base_id: number): FightStart {
  const [, other] = peopleOn(player.role.zone_id);
  const defender = { ...profileOf(other, player.world)!, ga_list: [] };
  const start = { type: ERoundFightType.chanllage, scene: FIGHT_SCENES[0], seed: 1, startTime: player.world.now() };
  const { group, name } = ITEMS[base_id];
  const attacker =
    group === GROUP.artifact ? { ...defender, name, ...withArtifact(base_id) } : { ...defender, ...alone(base_id) };
  return { ...start, attacker, defender };
}

/** With ten stars he beats a whole team by himself. */
function alone(base_id: number) {
  const hero = newHero(1, { base_id, lev: levelLimit(10, topStage(10)), stage: topStage(10), star: 10 });
  return { name: hero.name, hero_list: [hero], pos_list: [{ pos: 2, id: hero.id }] };
}

/** It makes the difference between two teams that are alike. */
const withArtifact = (base_id: number) => ({ ga_list: [{ base_id, lev: 100, star: 5 }] });

/** Fights between players. Everything about them is decided here; the client only shows it. */
export const feature: ServerFeature = {
  replies: {
    14009(player, { record_id }) {
      const id = record_id.dataNum;
      const start = id in SHOWPIECES ? showpiece(player, SHOWPIECES[id]) : storedFights(player.world).find(id);
      player.send(14009, answerTo(start ? undefined : '录像已过期'));
      if (start) player.send(14002, recordOf(start, 1));
    },

    14030(player, { id }) {
      const other = id.dataNum === player.id ? undefined : profileOf(id.dataNum, player.world);
      if (other) spar(player, other, ERoundFightType.chanllage, seedFrom(player.chance('spar')));
      else player.send(14030, { ...answerTo('找不到该玩家'), record_id: new int64() });
    },
  },
  words: {
    /** Somebody of the player's own server, by his number there. */
    玩家(player, number) {
      const id = peopleOn(player.role.zone_id)[number - 1];
      const profile = id === undefined ? undefined : profileOf(id, player.world);
      if (profile) player.send(12064, profile);
      return profile?.name;
    },
    /** A fight of any type; a third number makes it one that is seen again. */
    战斗(player, type = ERoundFightType.chanllage, seed = 1, recordType = 0) {
      const people = peopleOn(player.role.zone_id);
      const other = profileOf(people[seed % people.length], player.world);
      if (!other) return undefined;
      spar(player, other, type, seed, recordType);
      return other.name;
    },
  },
};

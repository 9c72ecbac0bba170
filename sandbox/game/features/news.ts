import { NoticeType } from '../../../src/player/chat/MsgEumn';
import { HEROES } from '../../world/heroes';
import { nameOf } from '../people';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import type { World } from '../World';
import { leaderFor } from './arena';

const PAUSE = 180;

const ORANGE = '#ffba00';
const BLUE = '#67b6ff';

const heroes = HEROES.filter(({ star }) => star >= 5);

/** What happens in the world, over and over. */
const NEWS: ((turn: number, player: Player) => string)[] = [
  (turn) =>
    `{str_1,${nameOf(turn)},${BLUE}}在酒肆招募到五星武将{str_1,${heroes[turn % heroes.length].name},${ORANGE}}，可喜可贺！`,
  (_, player) => `{str_1,${leaderFor(player)},${BLUE}}登上擂台榜首，请诸位主公前来挑战！`,
  () => '乱世风云起，群雄逐鹿时。祝诸位主公旗开得胜！',
];

/** Says the same to everybody, or to each what he should know. */
export function announce(world: World, news: string | ((player: Player) => string), type = NoticeType.RollNotice): void {
  for (const player of world.players) {
    player.send(10410, { type, msg: typeof news === 'string' ? news : news(player), limit: [] }, type);
  }
}

/** Tells everybody something from time to time. */
export const feature: ServerFeature = {
  words: {
    公告(player, type = NoticeType.RollNotice) {
      announce(player.world, '诸位主公，{str_1,营中擂鼓三通,#ffba00}，请速来听令！', type);
      return '公告已发布';
    },
  },
  start(world) {
    let turn = 0;
    world.clock.repeat(
      (now) => now + PAUSE,
      () => {
        const tell = NEWS[turn % NEWS.length];
        if (!world.clock.isBehind) announce(world, (player) => tell(turn, player));
        turn++;
      },
    );
  },
};

/*
 * Sends notices to the sessions that have a player. spreadNews goes through NEWS in turn, one line
 * every 45 seconds, the first after a full pause.
 */
import type { Server } from 'node:http';
import { NoticeType } from '../../src/player/chat/MsgEumn';
import { HEROES } from '../world/heroes';
import type { GameServer } from './GameServer';
import { strangerName } from './strangers';

const PAUSE = 45_000;

const ORANGE = '#ffba00';
const BLUE = '#67b6ff';

const heroes = HEROES.filter(({ star }) => star >= 5);

/** What happens in the world, over and over. */
const NEWS = [
  (turn: number) =>
    `{str_1,${strangerName(turn)},${BLUE}}在酒馆招募到五星武将{str_1,${heroes[turn % heroes.length].name},${ORANGE}}，可喜可贺！`,
  (turn: number) => `{str_1,${strangerName(turn)},${BLUE}}登上擂台榜首，请诸位主公前来挑战！`,
  () => '乱世风云起，群雄逐鹿时。祝诸位主公旗开得胜！',
];

export function announce({ sessions }: GameServer, msg: string, type = NoticeType.RollNotice): void {
  for (const session of sessions) if (session.player) session.send(10410, { type, msg, limit: [] });
}

/** Tells everybody something from time to time, as long as the server runs. */
export function spreadNews(game: GameServer, http: Server): void {
  let turn = 0;
  const timer = setInterval(() => announce(game, NEWS[turn % NEWS.length](turn++)), PAUSE);
  // A running interval would keep the Node process alive.
  http.on('close', () => clearInterval(timer));
}

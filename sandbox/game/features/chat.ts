import { friendRelationType } from '../../../src/features/friends/FriendConst';
import { MOST_LETTERS, WAIT, WORLD_LEVEL } from '../../../src/features/chat/ChatConst';
import type { Payload, RecvSchemas } from '../../../src/net/schema';
import { ChatChannel } from '../../../src/player/chat/MsgEumn';
import { answerTo, type CodedRefusal, codeOf } from '../answers';
import { isHere } from '../people';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { canHear, isBlack, listen, roomOf, roomsOf, say, tell } from './chat/rooms';
import { harmless, holdShown, shownHeroes } from './chat/shown';
import { speakerOf } from './chat/speakers';
import { friendsAnswer, keepTalking, listenTo } from './chat/talk';
import { circleOf } from './friends/circle';
import { rosterOf } from './heroes/roster';

export { say };

/** Letters in one line, what it shows included. */
const LONGEST = MOST_LETTERS + 90;
/** The player's countdown may be ahead by so many seconds. */
const EARLY = 1;
const TICK = 5;
/** Private lines that reach a client in one go. */
const PRIVATE_NUMBERS = 50;

type PrivateLine = Payload<RecvSchemas[10402]>;

/** What a player has said last on each channel, and all private lines that are his. */
const memoryOf = partOf(() => ({
  last: new Map<number, { time: number; msg: string }>(),
  talks: [] as { line: PrivateLine; time: number; forget: () => void }[],
  count: 0,
}));

function refusalOf(player: Player, channel: number, msg: string): CodedRefusal {
  if (msg.length > LONGEST) return '内容过长';
  if (channel === ChatChannel.World && player.role.lev < WORLD_LEVEL) return '等级不足，无法发言';
  if (!canHear(player, channel)) return '等级不足，无法发言';
  if (!roomOf(speakerOf(player.id, player.world), channel, player.world)) return '该频道尚未开启';
  const last = memoryOf(player).last.get(channel);
  if (!last || !WAIT.channels.includes(channel)) return undefined;
  return player.world.now() - last.time < WAIT.seconds - EARLY ? '发言过于频繁' : undefined;
}

const refuse = (player: Player, refusal: CodedRefusal) => player.send(10499, { code: codeOf(refusal) });

/** Friends hear each other wherever they are. */
function whisper(from: number, to: number, msg: string, player: Player): void {
  const { world } = player;
  const [speaker, other] = [from, to].map((id) => speakerOf(id, world));
  const { rid, platform, zone_id, name, sex, classes, lev, guild_name: guild, looks } = speaker;
  const receiver = { t_id: other.rid, t_platform: other.platform, t_zone_id: other.zone_id };
  const line = { ...receiver, rid, platform, zone_id, name, face: 0, sex, lev, classes, guild, msg, looks };
  for (const one of [from, to].flatMap((id) => world.findById(id) ?? [])) {
    const memory = memoryOf(one);
    memory.talks.push({ line, time: world.now(), forget: holdShown(world, msg) });
    tell(one, 10402, line, memory.count++ % PRIVATE_NUMBERS);
  }
}

/** The chat: players hear each other, and people of all servers who talk, ask and answer. */
export const feature: ServerFeature = {
  replies: {
    10400(player, { channel, msg }) {
      const refusal = refusalOf(player, channel, msg);
      if (refusal) {
        refuse(player, refusal);
        return;
      }
      const { world } = player;
      memoryOf(player).last.set(channel, { time: world.now(), msg });
      say(world, player.id, channel, harmless(msg));
      listenTo(player, roomOf(speakerOf(player.id, world), channel, world)!, msg);
    },

    10402(player, { id: { dataNum: to }, msg }) {
      const { world } = player;
      if (!circleOf(player).is(to, friendRelationType.friend)) refuse(player, '对方拒绝接收消息');
      else if (msg.length > LONGEST) refuse(player, '内容过长');
      else {
        whisper(player.id, to, harmless(msg), player);
        if (world.findById(to) || !isHere(to, world)) return;
        const { after, text } = friendsAnswer(world, msg);
        world.clock.at(world.now() + after, () => {
          if (circleOf(player).is(to, friendRelationType.friend)) whisper(to, player.id, text, player);
        });
      }
    },

    10411(player, { hero_id, sign }) {
      const hero = rosterOf(player).find(hero_id);
      const id = hero ? shownHeroes(player.world).store({ ...hero }) : 0;
      player.send(10411, { ...answerTo(hero ? undefined : '该武将不存在'), hero_id, id, sign });
    },

    10413(player) {
      const { world } = player;
      listen(player, true);
      const lines = roomsOf(player).flatMap((room) => room.lines);
      player.send(10413, {
        arr1: lines
          .filter(({ line }) => !isBlack(player, line.rid.dataNum))
          .map(({ line, time }) => ({ ...line, sendtime: time })),
        arr2: memoryOf(player).talks.map(({ line, time }) => ({ ...line, sendtime: time })),
      });
      keepTalking(world);
    },

    10414(player, { rid }) {
      const memory = memoryOf(player);
      const isHis = ({ line }: { line: PrivateLine }) => line.rid.isEqual(rid) || line.t_id.isEqual(rid);
      for (const { forget } of memory.talks.filter(isHis)) forget();
      memory.talks = memory.talks.filter((said) => !isHis(said));
    },

    12091(player, { query_id }) {
      const hero = shownHeroes(player.world).find(query_id);
      player.send(12091, {
        ...answerTo(hero ? undefined : '分享内容不存在'),
        hero_list: hero ? [hero] : [],
        guild_skill_list: [],
      });
    },
  },
  start(world) {
    world.clock.repeat(
      (now) => now + TICK,
      () => keepTalking(world),
    );
  },
  welcome: (player) => listen(player),
};

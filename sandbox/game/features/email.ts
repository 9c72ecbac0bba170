import { EmailConst } from '../../../src/features/email/EmailConst';
import { int64 } from '../../../src/net/int64';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { ITEMS } from '../../world/items';
import { type CodedRefusal, codeOf } from '../answers';
import { gold } from '../goodsRules';
import { lettersOf, mailOf, sendMail } from '../mail';
import { nameOf } from '../people';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give } from '../wealth';
import { friendsOf } from './friends';

const DAY = 86_400;
const HOUR = 3600;
const WAR_TOKEN = 1_000_070;
const SILVER_CHEST = 2_000_002;

type Ids = readonly { id: int64 }[];
type Letter = ReturnType<typeof lettersOf>[number];

const named = (player: Player, ids: Ids) => lettersOf(player).filter((letter) => ids.some(({ id }) => id.dataNum === letter.id));
const idsOf = (letters: readonly Letter[]) => letters.map(({ id }) => ({ id: int64.from(id) }));
const isFull = ({ goods, isEmptied }: Letter) => goods.length > 0 && !isEmptied;

/** The newest comes first. */
const tellLetters = (player: Player) => player.send(16000, { sign: 0, mails: lettersOf(player).map(mailOf).reverse() });

/** The player takes what lies in these letters, all of it in one popup. */
function empty(player: Player, letters: readonly Letter[]): void {
  give(
    player,
    letters.flatMap(({ goods }) => goods),
    ENoticeKind.popup,
  );
  for (const letter of letters) Object.assign(letter, { isRead: true, isEmptied: true });
}

const LONG_TEXT = [
  '主公：',
  '许都以南三十里，有一处渡口，老船夫姓陈，年轻时替孙家运过粮，也替曹家送过信。他说，天下的仗打来打去，渡口的水却从来只往一个方向流。',
  '前日夜里起了大雾，对岸有人喊船。老陈撑过去一看，是个背着长枪的少年，枪尖上还挂着露水。少年说要去投军，问他投哪一家好。',
  '老陈想了半晌，说：<font color=#b32a1e>哪家的将军记得住小兵的名字，就投哪家。</font>少年听了，朝他作了一揖，上岸往南去了。',
  '末将听完这个故事，连夜把营中将士的名册抄了一遍，附在信后。人太多，信封装不下，只好改日当面呈上。',
  '愿主公也记得他们。',
].join('\n');

/** What the sample player finds: letters of every kind. */
function fillMailbox(player: Player): void {
  const now = player.world.now();
  const friend = friendsOf(player)[0];
  const eight = [1000070, 1000050, 1000180, 1001020, 1000110].map((base_id, i) => ({ base_id, num: i + 1 }));
  sendMail(player, '粮草先行', '十四日前送出的军粮，再不查收就要发霉了。', gold(50), {
    from: '军需官',
    sentAt: now - EmailConst.LASTS + DAY,
  });
  sendMail(player, '新服犒赏', '恭贺主公开府建牙，些许薄礼，已为主公送到库中。', gold(100), {
    sentAt: now - 5 * DAY,
    isRead: true,
    isEmptied: true,
  });
  sendMail(player, '渡口夜谈', LONG_TEXT, [], { from: '参军', sentAt: now - 3 * DAY });
  sendMail(player, '改日一起喝酒', '上次切磋输得痛快！哪天你得空，咱们再打一场，输的人请酒。', [], {
    from: friend === undefined ? '故人' : nameOf(friend),
    sentAt: now - 26 * HOUR,
  });
  sendMail(
    player,
    '开仓放赏',
    '边关大捷，府库充盈。诸般物资各取一份，请主公过目。',
    [
      ...gold(88),
      { base_id: PropsConst.BASE_ID_ICON, num: 50_000 },
      { base_id: PropsConst.BASE_ID_HERO_EXP, num: 20_000 },
      ...eight,
    ],
    { from: '主簿', sentAt: now - 5 * HOUR },
  );
}

/** The mailbox. */
export const feature: ServerFeature = {
  replies: {
    16000: tellLetters,

    16001(player, { ids }) {
      const letters = named(player, ids);
      const refusal: CodedRefusal = letters.some(isFull) ? '请先领取附件' : letters.length ? undefined : '没有可删除的邮件';
      if (refusal) player.send(16099, { code: codeOf(refusal) });
      else {
        const all = lettersOf(player);
        for (const letter of letters) all.splice(all.indexOf(letter), 1);
        player.send(16003, { ids: idsOf(letters) });
      }
      player.send(16001, { code: codeOf(refusal) });
    },

    16002(player, { ids }) {
      const letters = named(player, ids);
      for (const letter of letters) letter.isRead = true;
      player.send(16006, { ids: idsOf(letters) });
      player.send(16002, { code: 0 });
    },

    16004(player, { id }) {
      const [letter] = named(player, [{ id }]);
      const refusal: CodedRefusal = !letter ? '邮件不存在' : isFull(letter) ? undefined : '附件已领取';
      if (refusal) player.send(16099, { code: codeOf(refusal) });
      else {
        empty(player, [letter]);
        player.send(16005, { id });
      }
      player.send(16004, { code: codeOf(refusal) });
    },

    16007(player) {
      const letters = lettersOf(player).filter(isFull);
      if (letters.length) empty(player, letters);
      player.send(16007, { error_code: letters.length ? 1 : codeOf('没有可领取的邮件') });
    },
  },
  words: {
    邮件(player, base_id, num = 1) {
      const name = ITEMS[base_id]?.name;
      if (name && num > 0) sendMail(player, `送来${name}`, `${name}×${num}，请主公查收。`, [{ base_id, num }]);
      return name && `${name}已寄出`;
    },
  },
  begins(player) {
    if (!player.isNewcomer) fillMailbox(player);
    const welcome = [...gold(100), { base_id: WAR_TOKEN, num: 5 }, { base_id: SILVER_CHEST, num: 1 }];
    sendMail(player, '欢迎主公', '天下大势，分久必合。愿主公广纳贤才，早日一统三国！\n随信奉上薄礼，请主公笑纳。', welcome);
  },
};

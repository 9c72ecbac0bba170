/*
 * Keeps a text of settings for each player, takes in reports and redeems gift codes. Reports are
 * checked for kind, length and frequency and then written to the console. Codes are looked up in a
 * fixed table and remembered per player, so each works once for everybody.
 */
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import type { Payload, SendSchemas } from '../../../src/net/schema';
import { PropsConst } from '../../../src/player/items/PropsConst';
import type { Reward } from '../goodsRules';
import { answerTo, type Refusal } from '../answers';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give } from '../wealth';

const { BASE_ID_GOLD, BASE_ID_ICON } = PropsConst;
const MINUTE = 60;

const REPORTS: Readonly<Record<number, string>> = { 2: 'A problem', 3: 'An idea' };
/** With what the client says of itself. */
const LONGEST = { title: 20, content: 1000 };

/** What each gift code brings, once for everybody. */
const GIFTS: Readonly<Record<string, readonly Reward[]>> = {
  SANGUO666: [
    { base_id: BASE_ID_GOLD, num: 666 },
    { base_id: 1000070, num: 6 },
  ],
  TAOYUAN: [
    { base_id: 1000290, num: 3 },
    { base_id: BASE_ID_ICON, num: 200_000 },
  ],
  CHIBI: [
    { base_id: 1000080, num: 1 },
    { base_id: 1003030, num: 2 },
  ],
};

/** The text in which a client keeps its settings, the gift codes that were used, and when the last report came. */
const settingsOf = partOf(() => ({ text: '{}', codes: new Set<string>(), reported: 0 }));

function refusalOf(player: Player, { type, title, content }: Payload<SendSchemas[11130]>): Refusal {
  // A kind that is missing from REPORTS is refused here, so the log line below has a label for
  // every report.
  if (!REPORTS[type] || !title || !content) return '请求内容无效';
  if (title.length > LONGEST.title || content.length > LONGEST.content) return '内容过长';
  // After a report at second 1000 the next is taken from 1060 on. The initial 0 lets the first one
  // through.
  return player.world.now() < settingsOf(player).reported + MINUTE ? '请求过于频繁' : undefined;
}

/** The player's settings, gift codes and reports. */
export const feature: ServerFeature = {
  replies: {
    11101: (player) => player.send(11101, { content: settingsOf(player).text }),
    11102(player, { content }) {
      // Replaces the whole text as it came; nothing is parsed or merged.
      settingsOf(player).text = content;
      player.send(11102, { res: 1, code: 0 });
    },

    11130(player, report) {
      const refusal = refusalOf(player, report);
      if (!refusal) {
        // Set only for accepted reports, so a refused attempt doesn't lengthen the wait.
        settingsOf(player).reported = player.world.now();
        console.log(`${REPORTS[report.type]} from ${player.role.name}: ${report.title}\n${report.content}`);
      }
      player.send(11130, answerTo(refusal, '已收到，感谢主公的反馈！'));
    },

    11131(player, { no }) {
      const { codes } = settingsOf(player);
      // Looks at the table's own keys only, since a word like "constructor" would otherwise find
      // something inherited. Codes must match in upper and lower case.
      const gift = Object.hasOwn(GIFTS, no) ? GIFTS[no] : undefined;
      const refusal = !gift ? '兑换码无效' : codes.has(no) ? '兑换码已使用' : undefined;
      if (gift && !refusal) {
        codes.add(no);
        give(player, gift, ENoticeKind.popup);
      }
      player.send(11131, answerTo(refusal));
    },
  },
};

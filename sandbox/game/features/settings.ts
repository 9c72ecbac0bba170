import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { PropsConst } from '../../../src/player/items/PropsConst';
import type { Reward } from '../goodsRules';
import { partOf } from '../Player';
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

/** The player's settings, gift codes and reports. */
export const feature: ServerFeature = {
  replies: {
    11101: (player) => player.send(11101, { content: settingsOf(player).text }),
    11102(player, { content }) {
      settingsOf(player).text = content;
      player.send(11102, { res: 1, code: 0 });
    },

    11130(player, { type, title, content }) {
      const settings = settingsOf(player);
      const now = player.world.now();
      const answer = (msg: string) => player.send(11130, { res: 0, msg });
      if (!REPORTS[type] || !title || !content || title.length > LONGEST.title || content.length > LONGEST.content) {
        return answer('反馈内容无效');
      }
      if (now < settings.reported + MINUTE) return answer('提交过于频繁，请稍后再试');
      settings.reported = now;
      console.log(`${REPORTS[type]} from ${player.role.name}: ${title}\n${content}`);
      player.send(11130, { res: 1, msg: '已收到，感谢主公的反馈！' });
    },

    11131(player, { no }) {
      const { codes } = settingsOf(player);
      const gift = Object.hasOwn(GIFTS, no) ? GIFTS[no] : undefined;
      const refusal = !gift ? '兑换码无效' : codes.has(no) ? '兑换码已使用' : '';
      if (gift && !refusal) {
        codes.add(no);
        give(player, gift, ENoticeKind.popup);
      }
      player.send(11131, { res: refusal ? 0 : 1, msg: refusal || '兑换成功' });
    },
  },
};

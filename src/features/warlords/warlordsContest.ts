/*
 * Describes the server's own tournament as one Contest object: message ids, award table, windows,
 * days and player-facing wording. Almost all of it is fixed data. Only daysToShow computes
 * something, from the time it is given and a flag read from GlobalCtrl at each call.
 */
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { EActivityId } from '../../player/main/NCityConst';
import { lines } from '../../player/tips/rules';
import type { Contest } from './contest';
import { warlordsIds } from './warlordsMessages';
import { warlordsData } from './warlordsTables';

/**
 * Numbered as Date.getDay counts, with Sunday as 0.
 */
const [TUESDAY, THURSDAY, FRIDAY, SATURDAY] = [2, 4, 5, 6];

/**
 * Plain text for the player; nothing here is computed from days or firstDay, so a change to either
 * needs the wording here and in schedule changed too.
 */
const RULES = [
  {
    title: '基础规则',
    desc: lines(
      '群雄逐鹿活动由选拔赛和三十二强赛组成',
      '开服三天后的每周二和周四开启活动，竞技场的排名前128名玩家自动参赛',
      '比赛形式为1V1的单阵容对抗模式',
      '比赛回合数为20回合，若比赛战斗超时，则先出手的一方失败',
    ),
  },
  {
    title: '选拔赛规则',
    desc: lines(
      '选拔赛在当天21：00当天开启，共7场比赛。每场比赛分为竞猜阶段和战斗阶段',
      '每场比赛胜利可以获得选拔赛积分，失败不得分',
      '最后积分前32名的玩家将参加32强比赛，积分相同的战力越高排名越前',
    ),
  },
  {
    title: '三十二强赛',
    desc: lines(
      '三十二强赛在选拔赛结束后开启，分四组进行，赛制为淘汰赛，最终决出冠军，亚军，季军',
      '三十二强赛每场比赛为3战2胜制',
      '名次相同的玩家首先比积分再比战力来确定排名，例如首轮被淘汰的16名玩家，以积分和战力来排名',
    ),
  },
  {
    title: '竞猜规则',
    desc: lines(
      '每轮比赛将对一场指定赛事发起竞猜，可在竞猜阶段进行下注，每轮只能下注一次，无法更改',
      '比赛开始时会获得100金币用于竞猜，低于100金币时会补足100金币',
      '竞猜正确获得1.5倍的金币赔率返还，错误则扣除下注的金币',
      '活动结束后金币会折算成威望邮件发送给玩家，用于比武商城兑换道具',
    ),
  },
  { title: '奖励发放', desc: lines('活动结束后按照最终排名通过邮件发放奖励', '金币换算成威望通过邮件发放') },
];

/** On Tuesdays and Thursdays, for the best of the server. */
export const warlordsContest: Contest = {
  ids: warlordsIds,
  table: warlordsData,
  icon: EActivityId.warlords,
  views: {
    main: ViewConst.warlordsMainUi,
    bet: ViewConst.warlordsContestSelectUi,
    awards: ViewConst.warlordsAwardRankUi,
    games: ViewConst.warlordsContestVedioUi,
    result: ViewConst.warlordslatelyInfoUi,
    start: ViewConst.warlordsStartTipsUi,
    end: ViewConst.warlordsEndTipsUi,
  },
  days: [TUESDAY, THURSDAY],
  firstDay: 3,
  // Weekends belong to all servers together, also where none of that is known.
  daysToShow(now) {
    const day = new Date(now * 1000).getDay();
    // With crossWarlords other than 1, Friday (5) gives 1 and Saturday (6) gives 0. Sunday is 0 in
    // getDay, so it gives undefined like Monday to Thursday.
    return day >= FRIDAY && GlobalCtrl.getInstance().crossWarlords !== 1 ? SATURDAY - day : undefined;
  },
  schedule: '活动时间：开服三天后每周2、4开启',
  runningWords: '活动时间',
  nextWords: '下次冠军赛',
  dayWord: '号',
  titles: [3000005, 3000011, 3000012, 3000012],
  notQualified: '你竞技场未进入128名，无资格参赛',
  name: '群雄逐鹿',
  rules: RULES,
};

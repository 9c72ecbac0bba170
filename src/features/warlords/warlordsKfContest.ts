/*
 * Describes the tournament between servers in the same Contest shape as the server's own one, with
 * its own message ids, award table, windows and texts. It is held on one weekday, has a firstDay
 * of 0 and leaves out daysToShow. The object is constant data without state.
 */
import { ViewConst } from '../../core/views/ViewConst';
import { EActivityId } from '../../player/main/NCityConst';
import { lines } from '../../player/tips/rules';
import type { Contest } from './contest';
import { warlordsKfIds } from './warlordsKfMessages';
import { kfwarlordsData } from './warlordsTables';

const SATURDAY = 6;

/**
 * The two tournaments differ in substance, so their texts can't be shared. When a fight runs out
 * of rounds, the higher total damage wins here, while in the server's own tournament the side that
 * moved first loses. Equal ranks go by combat power here, there by points first.
 */
const RULES = [
  {
    title: '基础规则',
    desc: lines(
      '满足跨服条件的服务器会在每周六开启活动，每个服务器在本周四群雄逐鹿中决出的四强自动参赛',
      '比赛形式为1V1的单阵容对抗模式',
    ),
  },
  {
    title: '比赛规则',
    desc: lines(
      '比赛赛制为淘汰赛，分四组进行，每组决出冠军参加冠军赛，最终决出冠军、亚军、四强',
      '每轮比赛为3战2胜制，先胜出2场的一方获胜',
      '每场比赛回合数为20回合，若比赛超时，则总伤害量高的一方获胜',
      '名次相同的玩家以战力来确定最终排名，例如首轮被淘汰的16名玩家，以战力来排名',
    ),
  },
  {
    title: '排名竞猜规则',
    desc: lines(
      '满足跨服逐鹿开启条件的服务器，可在周四22点确定参赛名单开始，至周六21点比赛开始前，进行竞猜',
      '跨服逐鹿比赛开始后，将停止竞猜',
      '选择的竞猜一旦确认，将无法修改',
    ),
  },
  {
    title: '胜负竞猜规则',
    desc: lines(
      '每轮比赛将对一场指定赛事发起胜负竞猜，可在竞猜阶段进行下注，每轮只能下注一次，无法更改',
      '比赛开始时会获得100金币用于竞猜，竞猜结算后若金币数量少于100，会自动补发至100金币',
      '竞猜正确会获得1.5倍金币的赔率返还，错误则扣除所有下注的金币',
    ),
  },
  {
    title: '奖励发放',
    desc: lines(
      '排名奖励会在活动结束以邮件的形式发送',
      '排名竞猜奖励会在活动结束后以邮件形式发送',
      '胜负竞猜奖励会在活动结束后将金币按一定比例折算成逐鹿积分以邮件形式发送',
    ),
  },
];

/** On Saturdays, for the best four of each server. */
export const warlordsKfContest: Contest = {
  ids: warlordsKfIds,
  table: kfwarlordsData,
  icon: EActivityId.crossWarlords,
  views: {
    main: ViewConst.warlordsKfMainUi,
    bet: ViewConst.warlordsKfContestSelectUi,
    awards: ViewConst.warlordsKfAwardRankUi,
    games: ViewConst.warlordsKfContestVedioUi,
    result: ViewConst.warlordsKflatelyInfoUi,
    start: ViewConst.warlordsKfStartTipsUi,
    end: ViewConst.warlordsKfEndTipsUi,
  },
  days: [SATURDAY],
  firstDay: 0,
  schedule: '活动时间：每周六21点开启',
  runningWords: '赛季时间',
  nextWords: '下次开启',
  dayWord: '日',
  titles: [3000016, 3000017, 3000018, 3000018],
  notQualified: '您未进入群雄逐鹿四强，无法参赛',
  name: '跨服逐鹿',
  rules: RULES,
};

import { skillData } from '../common/tables/battleTables';
import { heroData } from '../common/tables/heroTables';
import { itemData, unitData } from '../common/tables/playerTables';
import { ResMgr } from '../core/resources/ResMgr';

/** Longer names consist of several words. */
const LONGEST_NAME = 4;

/** Words that browsers divide and no table names. */
const OWN_WORDS = [
  // What players do.
  '挂机 通关 扫荡 献祭 解锁 进阶 升星 升阶 重置 寻宝 探宝 竞猜 充值 首充 累充 冲级 签到 补领 佩戴 布阵 上阵 出战 参战 再战 攻城 守城 入陵 征税 集齐 攒够 限购 点赞 拉黑 举报 私聊 绑定 借用 锻造 清空 跳过 返还 附赠 自选 任选 手动 重试',
  // What they meet and own.
  '武将 主公 友军 敌军 军团 副本 关卡 元宝 铜币 锦囊 神兵 神器 宝器 宝匣 战令 战鼓 战船 战力 战绩 瑞兽 信物 商城 商店 集市 庆典 竞技场 试练塔 铜雀台 将军府 聚贤楼 招贤 招贤榜 主城 皇陵 守陵 秘境 图鉴 称号 头像框 活跃度 探索度 积分 兑换码 大礼包 薄礼 重礼 特惠 限时 一键 录像',
  // Rules and numbers.
  '生命 攻击 法防 物防 双防 暴击 暴伤 增伤 减伤 怒气 眩晕 治疗量 回合 阵位 站位 阵容 星级 层数 时长 赛季 赛场 胜场 胜败 轮空 半决赛 排名 无尽 冷却 满血 满级 满员 首通 首周 次日 后开启 离线 在线 开服 全服 跨服 本服 区服 账号 客服 敏感词 更新包 收件箱 加载',
  // The land and its people.
  '江东 荆州 荆襄 樊城 长坂 虎牢 汜水 下邳 濮阳 麦城 雁门 隆中 定军山 逍遥津 赤兔 白马 木牛 流马 五虎 虎豹骑 铁骑 单骑 小霸王 辕门 连营 煮酒 斩将 山贼 商贩 神医 良将 同袍 护主 酒馆 说书人',
].flatMap((words) => words.split(' '));

/** Lines don't break within these: the game's own words, and the names of its goods, heroes, foes and skills. */
export function gameWords(): string[] {
  const res = ResMgr.getInstance();
  const named: Record<string, { name: string }>[] = [
    res.getTable(itemData)?.get_data ?? {},
    res.getTable(heroData)?.heroBase ?? {},
    res.getTable(unitData)?.unit ?? {},
    res.getTable(skillData)?.skillData ?? {},
  ];
  const names = named.flatMap((rows) => Object.values(rows).map(({ name }) => name));
  return [...OWN_WORDS, ...names.filter(({ length }) => length > 1 && length <= LONGEST_NAME)];
}

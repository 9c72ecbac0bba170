import { skillData } from '../common/tables/battleTables';
import { heroData } from '../common/tables/heroTables';
import { itemData, unitData } from '../common/tables/playerTables';
import { ResMgr } from '../core/resources/ResMgr';

/** Longer names consist of several words. */
const LONGEST_NAME = 4;

/** Words that browsers divide and no table names. */
const OWN_WORDS = [
  // What players do.
  '挂机 通关 扫荡 献祭 解锁 进阶 升星 升阶 重置 寻宝 探宝 竞猜 充值 首充 累充 冲级 签到 补领 佩戴 布阵 上阵 出战 参战 再战 攻城 守城 入陵 征税 集齐 攒够 限购 点赞 拉黑 举报 私聊 绑定 借用 锻造 清空 跳过 返还 附赠 自选 任选 手动 重试 预览 接取 答题 犒赏 封停',
  // What they meet and own.
  '武将 主公 友军 敌军 军团 副本 关卡 锦囊 神兵 神器 宝器 宝匣 战令 战鼓 战船 战力 战绩 瑞兽 信物 商城 商店 集市 庆典 竞技场 试练塔 铜雀台 将军府 招贤 主城 皇陵 守陵 秘境 图鉴 称号 头像框 探索度 积分 兑换码 大礼包 薄礼 重礼 特惠 限时 一键 后开启 录像 头像 问卷 灯谜 春宴 佳节 铜钱 原价 秒钟 客户端 服务器 银印 传国玺 夔牛鼓 惊雷鼓',
  // Rules and numbers.
  '生命 攻击 法防 物防 双防 暴击 暴伤 增伤 减伤 怒气 眩晕 治疗量 回合 阵位 站位 阵容 星级 层数 时长 赛季 赛场 胜场 胜败 轮空 半决赛 排名 保底 本轮 我方 两人 之和 使其 嘲讽 护盾 溅射 格挡 狙杀 近身 怒气技 肉盾 奶妈 战局 无尽 冷却 满血 满级 满员 首通 首周 次日 离线 在线 开服 全服 跨服 本服 区服 账号 客服 敏感词 更新包 收件箱 加载',
  // The land and its people.
  '江东 荆州 荆襄 樊城 长坂 虎牢 汜水 下邳 濮阳 麦城 雁门 隆中 定军山 逍遥津 赤兔 白马 木牛 流马 五虎 铁骑 单骑 小霸王 辕门 连营 煮酒 斩将 山贼 商贩 神医 良将 同袍 护主 大魏 茅庐 郿坞 涿郡 葭萌关 子午谷 白门楼 神亭岭 五丈 燕云 铜雀 陷阵 虎贲 乡勇 虎豹 龙骧 凤翎 苍龙 白毦 锦帆 赤霄 青釭',
  // Stories and chapters.
  '结义 讨董 扬威 救主 射戟 授首 鏖兵 割须 弃袍 称王 妙计 突围 奔袭 威震 喝断 厮杀 营垒 敢谏 善忍 善谋 巧变 广纳 止啼 天下 竿头 铁鞋 近邻 虎女 虎痴 屠户 侍婢 渔村 亲朋 贺岁 土产 老窖 红枣 红绸 纸笔 素笺 碧伞 竹杖 枪缨 枪尖 灯芯 门匾 笛声 考题 褴褛 聪慧 皱眉 掩嘴 硌牙 咔嗒 馋嘴 赐教 搭把手 亮出来 便宜货 秋风 骁锐 抬棺 糊粥 纯熟 一句话 这句话 一席话 怎么办 分道扬镳 十二 还没 别忘 垫底',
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

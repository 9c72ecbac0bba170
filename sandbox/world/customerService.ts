/** What the help panel tells: how to reach the service of each channel, and what players ask most. */
import { type ServiceRow, serviceTipsData, type ServiceTable } from '../../src/player/looks/lookTables';
import { byKey } from './awards';
import { sample } from './sample';

const row = (name: string, desc1: string, desc2: string, desc3 = ''): ServiceRow => ({ name, desc1, desc2, desc3 });

/** By the id that each of the sandbox's platforms has. */
const CHANNELS: Record<string, ServiceRow> = {
  '': row('内部测试', '三国传令官', 'sanguo_kefu', 'www.sanguo.example'),
  '0': row('开发平台', '三国传令官', 'sanguo_kefu0'),
  qv0: row('渠道小游戏', '三国小驿站', ''),
  '73_0': row('测试平台', '三国试炼场', 'sanguo_test'),
};

const QUESTIONS: [question: string, answer: string][] = [
  ['武将怎样才能升星？', '在武将界面点开“升星”，用同名或同阵营的武将作材料。材料会被消耗，锁定的武将不会被选中。'],
  ['抽到重复的武将有什么用？', '重复的武将是升星的好材料，也可以在太庙献祭，换回将魂和培养时花去的资源。'],
  ['铜币总是不够，从哪里来？', '挂机收益、税金征收和出售背包中用不上的装备都能得到铜币。点顶部铜币旁的加号可以直接去征税。'],
  ['下线以后队伍还会战斗吗？', '会。队伍离线后继续征战，最多累积若干小时的收益，记得按时回来领取。'],
  ['为什么打不过这一关？', '看看阵容：同国武将越多，光环越强。再检查装备、宝器和锦囊是否都已佩戴。'],
  ['友情点有什么用？', '好友每天可以互赠友情点，攒够以后到酒肆进行友情招募，也能请来四星武将。'],
  ['怎样更换头像和称号？', '点左上角的头像打开主公名帖，再点头像、形象或称号即可更换。新获得的会有红点提示。'],
  ['换手机后角色还在吗？', '角色保存在服务器上。用同一个账号登录，选择原来的区服，就能继续游戏。'],
  ['兑换码提示无效怎么办？', '请核对大小写和有效期。每个兑换码每个角色只能使用一次，有的只适用于指定区服。'],
  ['遇到问题该怎样反馈？', '在“联系客服”中点“问题反馈”，写下出现问题的时间和经过，我们会尽快查看。'],
];

const serviceTable = (): ServiceTable => ({
  service: CHANNELS,
  fqa: byKey(
    QUESTIONS.map(([question, answer], i) => ({ id: i + 1, question: `问：${question}`, answer: `答：${answer}` })),
    ({ id }) => id,
    ({ question, answer }) => ({ question, answer }),
  ),
});

export const tables = [sample(serviceTipsData, serviceTable)];

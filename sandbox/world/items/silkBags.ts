import { heroJinnangData, type SilkBagTable } from '../../../src/common/tables/heroTables';
import { type AttrName, attrs, awards, byKey, money, range } from '../awards';
import { HEROES, type Role } from '../heroes';
import { sample } from '../sample';
import { COLOUR, from, GROUP, type Goods } from './goods';

/** What a plan improves, as players read it. The strength follows from the quality. */
const EFFECTS: Partial<Record<AttrName, string>> = {
  attackPercent: '攻击',
  lifePercent: '生命',
  physicalPercent: '双防',
  crit: '暴击几率',
  critDamage: '暴伤',
  damageUp: '伤害加成',
  damageDown: '伤害减免',
  evasion: '闪避几率',
  cure: '治疗几率',
};

/** Both defences rise alike: a hero's page shows one value for both. */
const gains = (effect: AttrName, value: number) =>
  attrs({ [effect]: value, ...(effect === 'physicalPercent' && { spellPercent: value }) });

const ROLE_NAMES: Record<Role, string> = { damage: '输出', control: '控制', tank: '肉盾', support: '辅助' };
/** A plan made for one role is lost on lesser heroes. */
const LEAST_STARS = 4;
/** Role level that opens each of a hero's places for plans. */
const POSITION_LEVELS = [56, 56, 70, 90, 110, 130, 145, 160, 175, 190];

interface Plan {
  name: string;
  /** The letter on the pouch. */
  sign: string;
  effect: AttrName;
  tale: string;
  /** Only these heroes can make anything of it. */
  role?: Role;
}

const plan = (name: string, sign: string, effect: AttrName, tale: string, role?: Role): Plan => ({
  name,
  sign,
  effect,
  tale,
  ...(role && { role }),
});

/**
 * By quality: the first figures of the ids, what the plan is sold for, the power that its wearer gains, its strength in
 * percent, its dye. What else makes heroes stronger, and how much, stands in growth.test.ts.
 */
const GRADES: { color: number; base: number; price: number; power: number; percent: number; dye: string; plans: Plan[] }[] = [
  {
    color: COLOUR.purple,
    base: 9030000,
    price: 100,
    power: 2700,
    percent: 4,
    dye: '#2f6a9a',
    plans: [
      plan('瞒天过海', '海', 'evasion', '天都没看见，何况敌军。'),
      plan('围魏救赵', '围', 'damageDown', '人没来救，敌却退了。'),
      plan('借刀杀人', '刀', 'attackPercent', '用完记得还。'),
      plan('以逸待劳', '逸', 'lifePercent', '躺着也是兵法。'),
      plan('趁火打劫', '火', 'critDamage', '火不是我放的。'),
      plan('声东击西', '东', 'crit', '往东看！好，打完了。'),
      plan('无中生有', '有', 'physicalPercent', '刚才还没有的。'),
      plan('暗度陈仓', '仓', 'damageUp', '栈道修了一半，人已经到了。'),
      plan('隔岸观火', '岸', 'physicalPercent', '风景不错。'),
      plan('笑里藏刀', '笑', 'critDamage', '笑容可掬，刀也可掬。'),
      plan('李代桃僵', '桃', 'damageDown', '桃树表示感谢。', 'tank'),
      plan('顺手牵羊', '羊', 'attackPercent', '路过而已，它自己跟来的。'),
      plan('打草惊蛇', '蛇', 'crit', '蛇没出来，出来三个斥候。'),
      plan('借尸还魂', '魂', 'lifePercent', '名号旧，兵是新的。'),
      plan('调虎离山', '虎', 'physicalPercent', '山里没老虎，来当大王。'),
    ],
  },
  {
    color: COLOUR.orange,
    base: 9040000,
    price: 333,
    power: 6000,
    percent: 8,
    dye: '#7a3ab0',
    plans: [
      plan('欲擒故纵', '纵', 'damageUp', '跑吧，跑快点。'),
      plan('抛砖引玉', '玉', 'crit', '砖也不是白扔的。'),
      plan('擒贼擒王', '王', 'critDamage', '擒住那个披红袍的！', 'damage'),
      plan('釜底抽薪', '薪', 'physicalPercent', '饭没熟，仗也不用打了。'),
      plan('浑水摸鱼', '鱼', 'evasion', '水越浑，鱼越多。'),
      plan('金蝉脱壳', '蝉', 'evasion', '壳还在那里站岗。'),
      plan('关门捉贼', '门', 'damageUp', '门闩备好。'),
      plan('远交近攻', '远', 'attackPercent', '远亲不如近邻，近邻先打一顿。'),
      plan('假道伐虢', '道', 'damageUp', '借个路，很快就还。'),
      plan('偷梁换柱', '柱', 'physicalPercent', '房子没塌，主人换了。', 'tank'),
      plan('指桑骂槐', '桑', 'physicalPercent', '槐树至今不知道自己做错了什么。', 'control'),
      plan('假痴不癫', '痴', 'damageDown', '装到最后，赢了天下。', 'control'),
      plan('上屋抽梯', '梯', 'crit', '先生请赐教，不然下不来。'),
      plan('树上开花', '花', 'lifePercent', '五百人，扎出五万人的营。'),
      plan('反客为主', '主', 'attackPercent', '请坐，请上坐，请让座。'),
      plan('草船借箭', '箭', 'critDamage', '谢丞相箭！'),
    ],
  },
  {
    color: COLOUR.red,
    base: 9050000,
    price: 1000,
    power: 13_000,
    percent: 15,
    dye: '#1f4a6a',
    plans: [
      plan('美人计', '美', 'damageDown', '英雄难过的那一关。', 'support'),
      plan('空城计', '城', 'damageDown', '城门大开，琴声不乱。手心有汗。', 'control'),
      plan('反间计', '间', 'damageUp', '书信没封口，是故意的。', 'control'),
      plan('苦肉计', '苦', 'lifePercent', '疼是真的疼。', 'tank'),
      plan('连环计', '环', 'attackPercent', '船连得稳稳当当，一个也跑不掉。'),
      plan('走为上', '走', 'evasion', '留得青山在，明天接着打。'),
      plan('火烧赤壁', '赤', 'critDamage', '万事俱备，东风也到了。', 'damage'),
      plan('八阵图', '阵', 'damageDown', '进去容易。'),
      plan('水淹七军', '水', 'damageUp', '秋雨连绵，正好钓鱼。', 'damage'),
      plan('望梅止渴', '梅', 'lifePercent', '前面有梅林！真的有。'),
      plan('七擒七纵', '七', 'attackPercent', '第八次就不用绳子了。'),
      plan('二虎竞食', '食', 'crit', '一块肉，两只虎，三方看戏。'),
      plan('驱虎吞狼', '狼', 'critDamage', '虎吞完狼，就该看你了。', 'damage'),
      plan('十面埋伏', '伏', 'damageUp', '第十一面是河。'),
      plan('隆中对', '隆', 'cure', '一席话，说了三次门才开。', 'support'),
      plan('白衣渡江', '白', 'evasion', '各位客官，小本买卖。'),
    ],
  },
  {
    color: COLOUR.gold,
    base: 9060000,
    price: 3000,
    power: 27_000,
    percent: 25,
    dye: '#8d1d16',
    plans: [
      plan('三分天下', '三', 'damageUp', '天下大势，分久必合。'),
      plan('卧龙遗策', '龙', 'damageDown', '若遇危难，可拆此囊。'),
      plan('天命所归', '命', 'attackPercent', '不在天，在人。'),
      plan('山河一统', '统', 'lifePercent', '合久必分——那是后人的事了。'),
    ],
  },
];

const BAGS = GRADES.flatMap(({ plans, ...grade }, i) =>
  plans.map((entry, n) => {
    const effect = `${EFFECTS[entry.effect]}提高${grade.percent}%`;
    return {
      ...grade,
      ...entry,
      id: grade.base + (n + 1) * 10,
      type: i + 1,
      attr: gains(entry.effect, grade.percent * 100),
      effect: entry.role ? `${effect}，仅${ROLE_NAMES[entry.role]}武将可用` : effect,
    };
  }),
);

export const SILK_BAGS: Goods[] = BAGS.map(({ id, name, color, type, effect, tale, sign, dye, price }) => ({
  id,
  name,
  group: GROUP.silkBag,
  type,
  color,
  overlap: 1,
  desc: `${effect}。${tale}`,
  ...(color === COLOUR.gold ? from(340) : from(340, 90)),
  can_sell: 1,
  sell_prize: awards(money('gain', 'strategy', price)),
  look: { motif: 'silkBag', tier: Math.min(6, color + 1), dye, sign },
}));

/** What a plan gives to its wearer, and the power that the wearer gains. */
export const PLANS = new Map(BAGS.map(({ id, attr, power }) => [id, { attr, power }]));

/** Plans that certain heroes know to use better than anyone, and what they make of them. */
const MASTERS: [plan: string, hero: number, effect: string][] = [
  ['空城计', 205020, '开战时额外获得30%伤害减免，持续2回合'],
  ['八阵图', 205020, '沉默的持续时间延长1回合'],
  ['草船借箭', 205020, '受到远程攻击时获得1点怒气'],
  ['卧龙遗策', 205020, '首次阵亡时保留1点生命'],
  ['卧龙遗策', 205090, '怒气技伤害提高20%'],
  ['火烧赤壁', 305020, '灼烧伤害提高50%'],
  ['反间计', 305020, '敌人攻击降低10%'],
  ['苦肉计', 305110, '生命低于一半时反弹30%伤害'],
  ['连环计', 205100, '灼烧蔓延至相邻敌人'],
  ['连环计', 405060, '敌人伤害降低10%'],
  ['美人计', 405060, '首回合敌方攻击最高者无法行动'],
  ['白衣渡江', 305090, '首回合免疫控制'],
  ['水淹七军', 205040, '眩晕几率提高20%'],
  ['七擒七纵', 405080, '每次受到控制后攻击提高10%'],
  ['望梅止渴', 105010, '开战时全体友军获得1点怒气'],
  ['驱虎吞狼', 105050, '友军暴伤提高10%'],
  ['二虎竞食', 105050, '敌人防御降低10%'],
  ['隆中对', 205030, '治疗量提高20%'],
  ['隆中对', 204010, '战斗开始时怒气+1'],
  ['十面埋伏', 103030, '敌人攻击再降低10%'],
  ['假痴不癫', 105030, '前两回合受到的伤害降低25%'],
  ['声东击西', 204020, '减少敌人怒气的效果提高1点'],
  ['擒贼擒王', 205070, '对攻击最高的敌人伤害提高25%'],
  ['借刀杀人', 105070, '敌人相邻友军受到20%溅射伤害'],
  ['三分天下', 205030, '全体友军生命提高5%'],
  ['三分天下', 305040, '全体友军攻击提高5%'],
  ['天命所归', 105010, '全体友军伤害提高8%'],
  ['天命所归', 405040, '首回合怒气全满'],
  ['山河一统', 105030, '战斗每持续一回合，攻击提高5%'],
  ['瞒天过海', 305080, '开战首回合闪避提高30%'],
];

const wearers = (role: Role) => HEROES.filter((hero) => hero.role === role && hero.star >= LEAST_STARS);

const silkBagTable = (): SilkBagTable => ({
  infoBase: byKey(
    BAGS,
    ({ id }) => id,
    ({ role, power, effect, tale }) => ({
      limit: role ? Object.fromEntries(wearers(role).map(({ id }, i) => [i, String(id)])) : {},
      fc: power,
      desc: `${effect}。${tale}`,
      desc2: effect,
    }),
  ),
  pos: Object.fromEntries(POSITION_LEVELS.map((need_role_lev, i) => [i + 1, { need_role_lev }])),
  desc: byKey(
    range(1, MASTERS.length),
    (row) => row,
    (row) => {
      const [name, hero, desc] = MASTERS[row - 1];
      const bag = BAGS.find((entry) => entry.name === name);
      if (!bag) throw new Error(`no plan ${name}`);
      return { item_id: bag.id, hero: { '0': String(hero) }, desc };
    },
  ),
});

export const tables = [sample(heroJinnangData, silkBagTable)];

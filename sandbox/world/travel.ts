/** Trips for heroes without an errand: what happens where, whom it takes, and what it brings. */
import {
  travelData,
  type TravelConditionRow,
  type TravelEventRow,
  type TravelRareRow,
  type TravelSpeedUpRow,
  type TravelTable,
} from '../../src/features/travel/travelTables';
import { PropsConst } from '../../src/player/items/PropsConst';
import { byKey } from './awards';
import { HEROES } from './heroes';
import { sample } from './sample';

const KINGDOM = '{6,25};{7,25};{8,25};{9,25}';
/** Minutes, heroes, and the condition that asks for stars; all others ask for kingdoms. */
const RARITIES: [name: string, time: number, heroes: number, stars: number][] = [
  ['普通', 120, 2, 1],
  ['精良', 240, 2, 1],
  ['稀有', 360, 3, 2],
  ['史诗', 480, 3, 3],
  ['传说', 720, 4, 4],
  ['不朽', 960, 4, 5],
];

/** How likely each rarity is. */
export const RARITY_ODDS = [30, 27, 20, 14, 7, 2].map((odds, i) => ({ rarity: i + 1, odds }));

const rarities: TravelRareRow[] = RARITIES.map(([rare_name, time, number, stars], i) => ({
  rare_id: i + 1,
  rare_name,
  travel_value: 2000,
  time,
  number,
  first_condition: `{${stars},100}`,
  second_condition: KINGDOM,
  third_condition: number > 2 ? KINGDOM : '',
  fourth_condition: number > 3 ? KINGDOM : '',
  award: '',
}));

const STORIES: [title: string, story: string][] = [
  ['遗失荷包', '街口捡到一只荷包，里面有三枚铜钱和一张欠条。失主找得着，债主可别惊动。'],
  ['迷路孩童', '小娃娃说家在“有大树的地方”。全城的大树，今天都得走一遍。'],
  ['天价草鞋', '有人把草鞋卖出了宝马的价，还说是皇叔亲手编的。去问问，皇叔本人知不知道。'],
  ['馋嘴小兽', '军营的馒头夜夜少一笼，脚印只有铜钱大。带上半块饼，它自己会来投案。'],
  ['黄巾毛贼', '几个毛贼裹着黄布拦路，黄布是刚从窗帘上剪的。先揍一顿，再赔人家窗帘。'],
  ['锦铃宵小', '贼人腰系铜铃，还自称来去无声。循着响动走，闭着眼都抓得到。'],

  ['海盗之危', '海盗占了渔村的码头，却没人会晒网。趁他们晕船，把码头讨回来。'],
  ['梅林之望', '三军口干舌燥，前方据说有片梅林。先派人去看看，这回是不是真的。'],
  ['信笺传情', '书生写了三年情书，一封也没敢寄。替他跑一趟，记得别偷看。'],
  ['倭国来使', '使者远渡重洋，一见面就鞠了十八个躬。派个腰好的人去还礼。'],
  ['寻药老翁', '老翁上山采药，篓子满了，人却下不来。背他回家，药归你，唠叨也归你。'],
  ['六韬三略', '旧书摊上有半部兵书，摊主拿它垫着桌脚。买书之前，先备好一块砖。'],

  ['山野精怪', '樵夫说山里有妖，会唱歌，还会赊账。去会会它，顺便把酒钱要回来。'],
  ['东城画饼', '东城有人画饼充饥，画得太香，引来半城的人。请他画点别的，比如军粮。'],
  ['游子家书', '一封家书走了五年，信封比字还旧。送到门口，替他喊一声“娘”。'],
  ['塞北风光', '塞北的雪大如席，正好缺几个扫雪的。看完风景，把路也开出来。'],
  ['七星宝刀', '宝刀失窃，贼人留话说“只借来献给太师”。这个借口，听着有些耳熟。'],
  ['千里良驹', '此马日行千里，脾气也大得出奇。追不上没关系，等它饿了就会回头。'],

  ['南蛮火神', '南方有位女将，飞刀百发百中，嗓门更准。去说亲的人，请自备盾牌。'],
  ['白马骁骑', '一队白马踏雪而来，雪地上谁也看不见。跟紧了，别把自己人跟丢。'],
  ['青梅煮酒', '亭中有人煮酒，要与天下英雄论一论。打雷的时候，千万拿稳筷子。'],
  ['江东英杰', '江东少年比武，输的人要下江摸鱼。带条干裤子去，总有人用得上。'],
  ['隆中先生', '先生又在午睡，童子说不便打扰。这是第三趟了，多带几件厚衣裳。'],
  ['木牛流马', '木牛不吃草，可是钥匙拧反了会往回跑。把它追回来，粮还在背上。'],

  ['湖边洛神', '有人在洛水边见到仙子，回家写了一夜的赋。去看个究竟，纸笔带足。'],
  ['粉黛佳人', '一曲琵琶，两位将军，三天没上朝。劝架的人，最好谁也不认识。'],
  ['惑众妖道', '道人说符水包治百病，自己却在咳嗽。请他先干为敬。'],
  ['水镜新语', '先生逢人便说“好好好”，今日忽然说了个“妙”。此中必有大事，速去。'],
  ['杜康美酒', '百年老窖重见天日，闻一闻就能醉倒一匹马。押车的人，须得滴酒不沾。'],
  ['铜雀金乌', '铜雀台上的金乌夜里飞走了，守卫坚称自己没睡。先找鸟，再找枕头。'],

  ['传国玉玺', '井底有光，打水的人吓得丢了桶。捞上来的若是玉玺，请先假装没看见。'],
  ['海外蓬莱', '船队说望见了仙山，靠近时山却挪了位置。去试试，也许它只是害羞。'],
  ['南华仙人', '老仙骑鹤而来，要把三卷天书传给有缘人。有缘的标准，是听完他讲一天一夜。'],
  ['顾曲周郎', '军中奏乐，错了一个音，都督便回头看一眼。如今乐师们个个都故意弹错。'],
  ['世外桃源', '溪水尽头有个村子，不知道如今是谁的天下。坐下吃顿饭，别急着解释。'],
  ['济世神医', '神医云游至此，想找个头疼的人试试新斧子。主公的名帖，他已经收下了。'],
];
const EVENTS_A_RARITY = 6;

export const EVENTS: TravelEventRow[] = STORIES.map(([event_name, event_intro], i) => ({
  base_id: 100_001 + i,
  rare_id: Math.floor(i / EVENTS_A_RARITY) + 1,
  event_name,
  event_intro,
}));

const speedUps: TravelSpeedUpRow[] = [
  [0, 60, 0],
  [60, 120, 20],
  [120, 240, 30],
  [240, 360, 40],
  [360, 480, 50],
  [480, 960, 60],
].map(([min_time, max_time, expend], i) => ({ id: i + 1, min_time, max_time, expend }));

const conditions: TravelConditionRow[] = [
  ...[2, 3, 4, 5, 6].map((star) => ({ realm: 0, star, remarks: `任意阵营${star}星` })),
  ...['魏', '蜀', '吴', '群'].map((name, i) => ({ realm: i + 1, star: 0, remarks: `任意${name}` })),
].map((row, i) => ({ condition_id: i + 1, ...row, number: 1 }));

export const travelTable = (): TravelTable => ({
  '1': byKey(
    rarities,
    ({ rare_id }) => rare_id,
    (row) => row,
  ),
  '2': byKey(
    EVENTS,
    ({ base_id }) => base_id,
    (row) => row,
  ),
  '3': byKey(
    speedUps,
    ({ id }) => id,
    (row) => row,
  ),
  '4': byKey(
    conditions,
    ({ condition_id }) => condition_id,
    (row) => row,
  ),
});

/** One of these goods, and between how many and how many of it. */
type Prize = readonly [goods: readonly number[], least: number, most: number];

const { BASE_ID_ICON: COIN, BASE_ID_HERO_EXP: HERO_EXP, BASE_ID_ENERGY: FRIENDSHIP, BASE_ID_GOLD: GOLD } = PropsConst;
const fragmentsOf = (stars: number) => HEROES.filter(({ star }) => star === stars).map(({ id }) => id);

const PLAIN: Prize[] = [
  [[COIN, HERO_EXP], 20_000, 60_000],
  [[FRIENDSHIP], 30, 60],
];
const FINE: Prize[] = [
  [[1000050], 20, 40],
  [[1000070, 1000100], 2, 3],
  [fragmentsOf(4), 20, 20],
];
const GREAT: Prize[] = [
  [[1000080, 1000150], 1, 1],
  [fragmentsOf(5), 30, 50],
  [[GOLD], 200, 200],
];
/** By rarity, from 1. */
export const PRIZES: readonly (readonly Prize[])[] = [[], PLAIN, PLAIN, FINE, FINE, GREAT, GREAT];

export const tables = [sample(travelData, travelTable)];

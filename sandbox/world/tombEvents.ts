/** Whom the player meets in the tomb, what they ask and sell, and what games bring. */
import { AdventureConst } from '../../src/features/adventure/AdventureConst';
import { grown } from './tomb';

const { EVENT_TYPE_9, EVENT_TYPE_10, EVENT_TYPE_14, EVENT_TYPE_15, EVENT_TYPE_17, EVENT_TYPE_22, EVENT_TYPE_24, EVENT_TYPE_25 } =
  AdventureConst;

export interface TombEvent {
  type: number;
  /** What the slab shows, in `icon/adventure`. */
  icon: number;
}

export const CHEST = EVENT_TYPE_17;
export const TOMB_KEY = 1001080;
export const SCENE = { beggar: 15, gate: 16 };

/** Each is on every so-manieth layer, from the one with this rest on. */
const EVENTS: (TombEvent & { every: number; rest: number })[] = [
  { type: EVENT_TYPE_9, icon: 9, every: 2, rest: 0 },
  { type: EVENT_TYPE_10, icon: 9, every: 2, rest: 1 },
  { type: EVENT_TYPE_14, icon: 14, every: 1, rest: 0 },
  { type: EVENT_TYPE_15, icon: SCENE.beggar, every: 2, rest: 0 },
  { type: EVENT_TYPE_15, icon: SCENE.gate, every: 2, rest: 1 },
  { type: EVENT_TYPE_17, icon: 17, every: 2, rest: 0 },
  { type: EVENT_TYPE_24, icon: 27, every: 2, rest: 1 },
  { type: EVENT_TYPE_22, icon: 26, every: 1, rest: 0 },
  { type: EVENT_TYPE_25, icon: 25, every: 3, rest: 0 },
];

export const eventsOn = (layer: number): TombEvent[] =>
  EVENTS.filter(({ every, rest }) => layer % every === rest).map(({ type, icon }) => ({ type, icon }));
export const eventOf = (type: number, layer: number): TombEvent | undefined =>
  eventsOn(layer).find((event) => event.type === type) ?? EVENTS.find((event) => event.type === type);

// ---- Gains: the deeper, the more

const COIN = 4,
  SOULS = 16;
const gain = (souls: number, coin: number) => (layer: number) => [
  { base_id: SOULS, num: grown(souls, layer) },
  { base_id: COIN, num: grown(coin, layer) },
];

/** For one, two and three right answers. */
export const QUIZ_REWARDS = [gain(300, 20_000), gain(700, 50_000), gain(1500, 100_000)];
export const TALK_REWARD = gain(600, 20_000);
export const CHEST_GOODS = { kinds: [100020, 100030, 100040, 100050, 100060], num: 2 };

const SURE = 500;
/** Who dares gets this many times as much, or nothing. */
const DARED = 3;
export const LUCK = 0.4;
export const daring = (layer: number) => {
  const num = grown(SURE, layer);
  return [
    { base_id: SOULS, num },
    { base_id: SOULS, num: num * DARED },
  ];
};

// ---- Talks

interface Talk {
  says: string;
  pleases: string;
  /** Each with what he answers. */
  others: readonly [reply: string, answer: string][];
}

export const TALKS: readonly Talk[] = [
  {
    says: '站住！此地不许生人入内。除非……你能把老夫逗笑。',
    pleases: '陛下派我来查岗，您睡得真香。',
    others: [
      ['让开，我赶时间。', '老兵哼了一声：“躺在这儿的，都不赶时间。”'],
      ['我会背《孙子兵法》。', '老兵打了个哈欠：“听了三百年，我都会倒着背了。”'],
    ],
  },
  {
    says: '在下进来抄碑文，一抄就是十年。敢问外头，如今是谁家天下？',
    pleases: '三家还在争，您再抄十年也来得及。',
    others: [
      ['与你何干？', '书生叹气：“看来还在打仗。”'],
      ['自然是我家主公的！', '书生摇头：“上一个这么说的，就躺在隔壁。”'],
    ],
  },
  {
    says: '嘘，小声点！看你这身打扮，咱们是同行吧？东西怎么分？',
    pleases: '宝贝归你，出口归我。',
    others: [
      ['全归我。', '那人抱起包袱，一溜烟不见了。'],
      ['先去报官。', '那人大笑：“官？最大的官就躺在里头！”'],
    ],
  },
  {
    says: '我在这儿站了四百年，腿都麻了。你说，我能坐一会儿吗？',
    pleases: '坐吧，我替你站一炷香。',
    others: [
      ['军令如山，站好！', '陶俑叹了口气，又站得笔直。'],
      ['陶俑怎么会说话？', '陶俑立刻闭嘴，再也不肯出声。'],
    ],
  },
  {
    says: '陛下的灯快灭了，我却怎么也点不着。你带了什么来？',
    pleases: '火折子。来，先把灯芯拨一拨。',
    others: [
      ['两坛好酒。', '酒香醉人，可灯还是灭了。'],
      ['一身胆气。', '宫女掩嘴一笑：“胆气可点不着灯。”'],
    ],
  },
  {
    says: '此处藏风聚气，可来人总犯一个字，进得来，出不去。你猜是哪个字？',
    pleases: '贪。',
    others: [
      ['穷。', '先生摆手：“穷人不葬在这里。”'],
      ['黑。', '先生把灯递给你：“现在不黑了，再想想。”'],
    ],
  },
  {
    says: '陪葬三千六百件，我数来数去，总是少一件！',
    pleases: '您怀里的账本，数了吗？',
    others: [
      ['被我拿走了。', '账房提笔，记下了你的名字。'],
      ['少一件，谁看得出来？', '账房最恨这句话，转身不理你了。'],
    ],
  },
  {
    says: '这扇石门是我刻的，工钱却拖到今天。你来评评理！',
    pleases: '手艺这么好，该涨工钱。',
    others: [
      ['我只是路过。', '石匠冷笑：“四百年了，就你一个路过的。”'],
      ['那把门拆走抵债。', '石匠试了试，门纹丝不动。'],
    ],
  },
];

// ---- Strangers and closed gates

interface Dare {
  scene: string;
  sure: string;
  dare: string;
  /** What becomes of it as a rule. */
  fails: string;
}

export const DARES: Readonly<Record<number, readonly Dare[]>> = {
  [SCENE.beggar]: [
    {
      scene: '老乞丐面前摆着两只破碗，一只敞着，一只扣着。“随便挑，别贪心。”',
      sure: '拿敞着的那碗',
      dare: '掀开扣着的那碗',
      fails: '碗底空空，老乞丐笑出了声。',
    },
    {
      scene: '角落里有人守着一堆火，火里埋着两个泥团。“见面分一个，自己选。”',
      sure: '拿小的泥团',
      dare: '挑大的泥团',
      fails: '敲开泥团，里头还是泥。',
    },
    {
      scene: '衣衫褴褛的老者拦住去路：“陪我说说话，我知道宝贝在哪儿。”',
      sure: '收下他的谢礼',
      dare: '问他宝贝在哪儿',
      fails: '他指的地方，只有一双旧草鞋。',
    },
  ],
  [SCENE.gate]: [
    {
      scene: '石门紧锁，门缝里透出微光。门边有块砖松动了。',
      sure: '抽出松动的砖',
      dare: '用肩膀撞门',
      fails: '门没开，肩膀倒是青了。',
    },
    {
      scene: '铜门上两处机关：凤头朝右，龙头朝左。不知哪一处通向宝库。',
      sure: '轻按凤头',
      dare: '转动龙头',
      fails: '咔嗒一响，什么也没发生。',
    },
    {
      scene: '一把锈锁挂在门上，锁孔里塞着一张字条：“别开。”',
      sure: '听劝，收下字条里的东西',
      dare: '偏要打开',
      fails: '门后还有一张字条：“说了别开。”',
    },
  ],
};

// ---- Finger-guessing

const GOLD = 2;
export const STAKES = [
  { base_id: COIN, num: 50_000 },
  { base_id: COIN, num: 200_000 },
  { base_id: GOLD, num: 50 },
  { base_id: GOLD, num: 200 },
];

// ---- The wheel. The top bar shows coin and gold: they would be told before the wheel stops.

export const FIRST_PRIZE = { share: 0.025, goods: [13030010, 13030020] };
export const PRIZES: readonly [baseId: number, num: number][] = [
  [1000050, 15],
  [1000070, 1],
  [1000080, 1],
  [1000100, 1],
  [1000110, 2],
  [1000120, 1],
  [1000130, 4],
  [1000160, 2],
  [1000260, 1],
  [1002030, 8],
  [1003020, 1],
  [1003030, 1],
  [100070, 4],
  [100020, 2],
  [14020010, 2],
  [14020020, 2],
  [SOULS, 800],
];

// ---- Merchants

/** Half of them ask for coin. */
export const WARES: readonly { goods: readonly [baseId: number, num: number]; currency: number; price: number }[] = [
  { goods: [1000050, 20], currency: COIN, price: 80_000 },
  { goods: [1003010, 3], currency: COIN, price: 30_000 },
  { goods: [1003020, 2], currency: COIN, price: 100_000 },
  { goods: [1000160, 2], currency: COIN, price: 100_000 },
  { goods: [100070, 5], currency: COIN, price: 500_000 },
  { goods: [1000110, 2], currency: COIN, price: 100_000 },
  { goods: [1000070, 2], currency: GOLD, price: 80 },
  { goods: [1000100, 2], currency: GOLD, price: 120 },
  { goods: [1003030, 1], currency: GOLD, price: 120 },
  { goods: [1000080, 1], currency: GOLD, price: 220 },
  { goods: [1000120, 1], currency: GOLD, price: 300 },
  { goods: [100020, 10], currency: GOLD, price: 600 },
];
/** In tenths of the price. */
export const DISCOUNTS = { least: 3, most: 9 };
export const POTION_PRICE = AdventureConst.GOODS_MONEY;

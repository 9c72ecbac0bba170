import type { IconLook } from '../../../artwork/icons/look';
import { COLOUR, from, GROUP, type Goods, holds, sells, tinted, USABLE } from './goods';

const { white, green, blue, purple, orange, red } = COLOUR;

const general = (id: number, name: string, color: number, desc: string, look: IconLook, columns: Partial<Goods> = {}): Goods =>
  ({ id, name, group: GROUP.general, color, desc, look, ...columns });

/** Opens the feature that spends it instead of being used up. */
const opens = (place: number): Partial<Goods> => ({ openview: place });

/** A material of artifacts: a change of it refreshes them. */
const ARTIFACT_MATERIAL = 7;

/** They help in the tomb, which counts them itself. */
export const TOMB_GOODS = { life: 1003050, soul: 1001090, tokens: 1001100 };

/** Tokens, tickets, potions and other goods that a feature spends by name. */
export const MATERIALS: Goods[] = [
  general(1000020, '传音号角', green, '吹一声，全服都听得见。请慎重吹牛。', { motif: 'bell' }, opens(600)),
  general(1000030, '军粮', white, '一袋粟米。兵马未动，它先动。', { motif: 'grain', tier: 1 }, { ...sells(500), ...from(200) }),
  general(1000040, '行军干粮', white, '又干又硬，关键时刻能当暗器。', { motif: 'bun', tier: 1 }, { ...sells(300), ...from(200) }),
  general(1000050, '进阶丹', blue, '武将突破瓶颈时服用。味苦，效果甜。', { motif: 'pill', dye: '#2f62a8', sign: '进' }, from(280, 70, 30)),
  general(1000070, '招募令', blue, '酒馆里一拍此令，总有人应声而起。', { motif: 'tablet', tier: 3, dye: '#2f6a8a', sign: '募' },
    { ...opens(260), ...from(320, 10) }),
  general(1000080, '名将招募令', orange, '普通酒客看不懂，名将看了会坐直。', { motif: 'token', tier: 5, dye: '#8d1d16', sign: '将' },
    { ...opens(260), ...from(10, 400) }),
  general(1000090, '高级寻宝令', orange, '指向大宝藏。上一任持有者至今未归。', { motif: 'compass', tier: 5, dye: '#8d1d16' },
    { ...opens(560), ...from(10) }),
  general(1000100, '寻宝令', blue, '一张藏宝图的半张，另外半张要靠运气。', { motif: 'map', tier: 3 }, { ...opens(530), ...from(10, 320) }),
  general(1000110, '挑战书', green, '落款要写大些，免得对手认错人。', { motif: 'scroll', sign: '战' }, { ...opens(310), ...from(10, 320) }),
  general(1000120, '招贤令', orange, '唯才是举！盖了印的那种。', { motif: 'tigerTally', tier: 5 }, { ...opens(250), ...from(30, 560) }),
  general(1000130, '置换玉', purple, '握在手中，便能想起另一位故人。', { motif: 'jadeRing', tier: 4, dye: '#8a5ac8', sign: '换' },
    { ...opens(570), ...from(250) }),
  general(1000140, '竞技刷新令', white, '对手太强？换一批。', { motif: 'tablet', tier: 1, sign: '换' }, { ...sells(1000), ...from(40) }),
  general(1000150, '万能神兵', red, '什么神兵缺料都能补上，铁匠称它“祖宗”。', { motif: 'twinSwords', tier: 6, dye: '#b3261e' }, from(80, 330)),
  general(1000160, '游历刷新券', green, '这趟差事不合心意，换一趟便是。', { motif: 'ticket', dye: '#2f8a4e', sign: '游' },
    { ...opens(240), ...from(10) }),
  general(1000170, '竞猜币', blue, '押谁赢？押完别后悔。', { motif: 'mint', dye: '#2f6a8a', sign: '猜' }, from(350)),
  general(1000180, '名将帖', orange, '限时招募名将的请帖，字写得龙飞凤舞。', { motif: 'letter', tier: 5, dye: '#8d1d16', sign: '将' }, from(640)),
  general(1000190, '东汉秘宝', purple, '匣中有计。开匣之前，谁也不知是哪一计。', { motif: 'key', tier: 4, dye: '#7a3ab0' }),
  general(1000200, '铜爵', green, '敬祥瑞一杯，图个好彩头。', { motif: 'wineCup', tier: 2, dye: '#9a6a34' }),
  general(1000210, '银爵', blue, '敬祥瑞两杯，好彩头加倍。', { motif: 'wineCup', tier: 3, dye: '#8a9aa8' }),
  general(1000220, '金爵', orange, '敬祥瑞三杯，它打了个饱嗝。', { motif: 'wineCup', tier: 5, dye: '#c8902c' }),
  general(1000230, '中秋月饼', purple, '五仁的。别皱眉，吃了攻击不会下降。', { motif: 'mooncake', tier: 4 }, sells(2000)),
  general(1000240, '神器罗盘', orange, '指针乱转的时候，神器就在附近。', { motif: 'compass', tier: 5, dye: '#3a2a8a' },
    { ...opens(670), ...from(690) }),
  general(1000250, '祥瑞仙草', purple, '麒麟最爱吃的草，没有之一。', { motif: 'herb', tier: 4 }, { type: ARTIFACT_MATERIAL }),
  general(1000260, '神器元魂', orange, '神器升星所需。夜里会自己发光，省了一盏灯。', { motif: 'soul', tier: 5, dye: '#3a8ad8', sign: '元' },
    { type: ARTIFACT_MATERIAL, ...from(670) }),
  general(1000270, '神器宝钥', orange, '能开神器宝阁，开不了邻居家的门。', { motif: 'key', tier: 5, dye: '#3a8ad8' }, from(690)),
  general(1000280, '赤兔马草', blue, '赤兔不吃别的，挑食得很。', { motif: 'herb', tier: 3, dye: '#c8641e' }, sells(1500)),
  general(1000290, '青梅煮酒', orange, '今天下英雄，唯使君与我耳。来，干了。', { motif: 'wineJar', tier: 5, dye: '#3f7a4a', sign: '梅' }, from(710)),
  general(1001080, '皇陵秘钥', purple, '大汉皇陵的钥匙。守陵人说从没丢过。', { motif: 'key', tier: 4, dye: '#3fa583' }, from(620)),
  general(TOMB_GOODS.soul, '追魂散', purple, '撒向守陵卫，让他歇上两千年。', { motif: 'vial', tier: 5, dye: '#7a3ab0' }, from(620)),
  general(TOMB_GOODS.tokens, '商贩令', blue, '亮出此令，再深的地下也有人来做买卖。', { motif: 'token', tier: 4, dye: '#2f6a8a' }, from(620)),

  general(1002010, '木材', white, '修城、造船、劈柴，样样用得上。', { motif: 'slips', tier: 1, dye: '#a87a44' }, sells(200)),
  general(1002020, '铁矿', white, '沉甸甸的一筐，铁匠见了眉开眼笑。', { motif: 'ore', tier: 1, dye: '#6a6a70' }, sells(200)),
  general(1002030, '精铁', green, '百炼之后，杂质和脾气都没了。', { motif: 'ore', tier: 2, dye: '#5a7a9a' }, { ...sells(800), ...from(590) }),
  general(1002040, '玄冰玉', blue, '夏天揣在怀里，行军不中暑。', { motif: 'gem', tier: 3, dye: '#3a9ad8' }, sells(3000)),
  general(1002050, '赤炎玉', purple, '冬天揣在怀里，注意别点着胡子。', { motif: 'gem', tier: 4, dye: '#e0502a' }, sells(6000)),
  general(1002060, '夜明珠', orange, '夜里读兵书不费灯油。', { motif: 'pearl', tier: 5 }, sells(20000)),

  general(1003010, '小还丹', green, `使用后获得${tinted(green, 10000)}武将经验。`, { motif: 'pill', tier: 1, dye: '#4fae45', sign: '还' },
    { ...USABLE, ...holds({ 13: 10000 }), ...from(70) }),
  general(1003020, '大还丹', blue, `使用后获得${tinted(blue, 50000)}武将经验。`, { motif: 'pill', tier: 3, dye: '#2f8a76', sign: '还' },
    { ...USABLE, ...holds({ 13: 50000 }), ...from(10) }),
  general(1003030, '九转金丹', purple, `使用后获得${tinted(purple, 200000)}武将经验。`, { motif: 'pill', tier: 4, dye: '#c8902c', sign: '金' },
    { ...USABLE, ...holds({ 13: 200000 }), ...from(10) }),
  general(1003040, '蟠桃', orange, `使用后获得${tinted(orange, 1000000)}武将经验。核留着，还能种。`, { motif: 'peach', tier: 5 },
    { ...USABLE, ...holds({ 13: 1000000 }) }),
  general(TOMB_GOODS.life, '金疮药', white, '行走沙场必备，撒上先疼后好。', { motif: 'vial', tier: 1 }, from(620)),
  general(1003060, '麻沸散', blue, '神医秘方。喝下去，刮骨下棋两不误。', { motif: 'vial', tier: 3, dye: '#8a6ab8', sign: '麻' }, sells(3000)),
  general(1003070, '百年老参', purple, '切片，不要整根啃。', { motif: 'herb', tier: 4, dye: '#c8a03a' }, sells(8000)),
  general(1003080, '杜康', green, '何以解忧？', { motif: 'wineJar', tier: 2 }, sells(800)),
];

import type { IconLook } from '../../../artwork/icons/look';
import { COLOUR, from, GROUP, type Goods } from './goods';

const currency = (id: number, name: string, color: number, desc: string, look: IconLook, ...places: number[]): Goods =>
  ({ id, name, group: GROUP.currency, color, desc, look, ...from(...places) });

/** What is counted and never carried: the amounts stand in the role's own record. */
export const CURRENCIES: Goods[] = [
  currency(1, '经验', COLOUR.green, '主公的阅历。打过的仗、走过的路，都不会白费。', { motif: 'spark', dye: '#4fae45', sign: '经' }, 200),
  currency(2, '元宝', COLOUR.orange, '硬通货中的硬通货，咬一口还硌牙。', { motif: 'ingot' }, 410, 320, 510),
  currency(4, '铜币', COLOUR.blue, '五铢钱。一枚不起眼，一车能养一支兵。', { motif: 'coin' }, 210, 270),
  currency(5, '将魂', COLOUR.purple, '武将解甲之后留下的一缕斗志，可换来新的伙伴。', { motif: 'soul', dye: '#c8641e', sign: '将' }, 520),
  currency(6, '威望', COLOUR.purple, '擂台上赢来的名声，比银子好使。', { motif: 'flag', dye: '#7a3ab0', sign: '威' }, 310, 350),
  currency(7, '功勋', COLOUR.purple, '远征路上记下的军功，一笔不差。', { motif: 'medal', dye: '#b3261e', sign: '功' }, 290),
  currency(8, '探宝积分', COLOUR.blue, '寻宝时踩过的坑，攒多了也能换东西。', { motif: 'mint', dye: '#8a5a2c', sign: '宝' }, 530, 560),
  currency(9, '军团贡献', COLOUR.blue, '为军团出的力，团里的人都看在眼里。', { motif: 'flag', dye: '#2f8a76', sign: '团' }, 100, 110, 120, 150),
  currency(10, '友情点', COLOUR.green, '礼轻情意重，攒够了还能请人喝酒。', { motif: 'knot', dye: '#d8402f' }, 540),
  currency(12, 'VIP经验', COLOUR.orange, '离贵宾席又近了一步。', { motif: 'crown' }, 410),
  currency(13, '武将经验', COLOUR.blue, '兵书一页页翻，武艺一天天长。', { motif: 'book', dye: '#245a8a', sign: '兵法' }, 220, 200, 10),
  currency(14, '游历', COLOUR.blue, '走四方攒下的见闻。到了新地方，先找酒馆。', { motif: 'gourd', sign: '游' }, 240),
  currency(15, '军团经验', COLOUR.green, '军团壮大的底气。', { motif: 'drum', dye: '#2f8a76', sign: '团' }, 110, 150),
  currency(16, '兵魂', COLOUR.purple, '神兵久经沙场，自有魂魄。', { motif: 'soul', dye: '#2f7fc8', sign: '兵' }, 330, 500),
  currency(17, '谋略', COLOUR.purple, '运筹帷幄之中，攒的就是这个。', { motif: 'featherFan', tier: 3, dye: '#7a3ab0' }, 340, 500),
  currency(18, '玉符', COLOUR.orange, '将军府的信物，凭此可请动名将。', { motif: 'jadeRing', dye: '#3fa583', sign: '符' }, 250),
  currency(19, '活跃度', COLOUR.green, '今日没有偷懒的凭证，攒够了开宝箱。', { motif: 'spark', dye: '#c8641e', sign: '活' }, 320),
  currency(20, '器魂', COLOUR.purple, '宝器熔后凝成的光，温热，不烫手。', { motif: 'soul', dye: '#8a3ac0', sign: '器' }),
  currency(21, '逐鹿积分', COLOUR.orange, '跨服会战的战绩。鹿死谁手，看它便知。', { motif: 'medal', dye: '#2f62a8', sign: '鹿' }, 650),
  currency(50, '快速作战特权', COLOUR.orange, '兵贵神速！每日可免费快速作战3次，另可购买8次。', { motif: 'twinSwords', tier: 5, dye: '#d8402f' }),
  currency(51, '游历高级特权', COLOUR.orange, '高级通关文牒，走到哪里都有人接风。', { motif: 'scroll', tier: 4, sign: '游' }),
  currency(52, '游历豪华特权', COLOUR.red, '鎏金通关文牒，店家见了先上酒。', { motif: 'scroll', tier: 6, sign: '游' }),
  currency(53, '庆典通宝', COLOUR.orange, '庆典集市只认这个。过了时节，它就是一枚好看的铜片。', { motif: 'mint', sign: '庆' }),
  currency(54, '木牛令', COLOUR.orange, '诸葛丞相亲发的运粮凭证，木牛集市见令发货。', { motif: 'tablet', tier: 4, sign: '牛' }, 610),
  currency(55, '秘宝积分', COLOUR.orange, '开过的宝匣都记在账上，攒够了换一个称心的。', { motif: 'mint', dye: '#7a3ab0', sign: '秘' }),
  currency(56, '祥瑞积分', COLOUR.orange, '瑞兽打盹时抖落的金鳞，商城里当钱使。', { motif: 'mint', dye: '#2f8a76', sign: '瑞' }, 630),
  currency(57, '战令经验', COLOUR.orange, '五虎战令因它升级。', { motif: 'tigerTally' }, 320),
  currency(58, '战令经验', COLOUR.orange, '祥瑞战令因它升级。', { motif: 'pearl', tier: 5 }, 320),
  currency(59, '战令经验', COLOUR.orange, '青龙战令因它升级。', { motif: 'gem', tier: 5, dye: '#2f7fc8' }, 320),
  currency(61, '流马令', COLOUR.orange, '流马不吃草，只认令。', { motif: 'tablet', tier: 5, sign: '马' }),
  currency(60, '九州秘境特权', COLOUR.orange, '秘境守门人认得此牌，每日多放行几趟。', { motif: 'token', tier: 5, dye: '#2f8a76', sign: '境' }),
  currency(64, '搜寻神器特权', COLOUR.orange, '罗盘为你多转一圈，神器无处可藏。', { motif: 'compass', tier: 5, dye: '#2f62a8' }),
  currency(62, '上古玄铁', COLOUR.orange, '神器化去后剩下的铁，比石头沉，比故事老。', { motif: 'ore', dye: '#3a4a6a' }, 670),
  currency(63, '锻器石', COLOUR.blue, '神器也要勤磨。磨得越久，光越亮。', { motif: 'whetstone' }, 670, 690),
];

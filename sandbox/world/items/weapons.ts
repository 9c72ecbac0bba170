import type { MotifLook } from '../../../artwork/icons/look';
import type { Motif } from '../../../artwork/icons/motifs';
import { attrs } from '../awards';
import { WEAPON_HEROES, weaponId } from '../divineWeapons';
import type { HeroSheet } from '../heroes';
import { surnameOf } from '../names';
import { COLOUR, from, GROUP, type Goods, REALM_DYES } from './goods';

/** Name, shape, what is told of it, and what sets it apart from others of its shape. */
type Weapon = [name: string, motif: Motif, desc: string, look?: Pick<MotifLook, 'tier' | 'dye'>];

/** The weapons of the heroes of five stars. */
const WEAPONS: Record<number, Weapon> = {
  105010: ['倚天剑', 'sword', '镇威以倚天，杀人以青釭。一把给自己，一把给亲信。'],
  105020: ['雁门月刃', 'glaive', '刃光一闪，江东的孩子就不哭了。'],
  105030: ['鸦羽扇', 'featherFan', '扇得很慢，等得很久。'],
  105040: ['拔矢刀', 'sabre', '父精母血，不可弃也。刀亦如此。'],
  105050: ['留香炉', 'censer', '令君坐过的席子，三日犹香。'],
  105060: ['神速弓', 'bow', '弦响之前，箭已到了。'],
  105070: ['十胜策', 'slips', '主公有十胜，敌有十败，请看第一条。'],
  105080: ['古之恶来', 'twinHalberds', '帐下壮士有典君，提一双戟八十斤。'],
  105090: ['虎痴锤', 'hammer', '一锤下去，牛也得倒着走。'],
  105100: ['凌波笛', 'flute', '翩若惊鸿，声如流水。'],
  105110: ['天人盾', 'shield', '将军真天人也！盾面的坑，一个一战。'],
  105120: ['巧变枪', 'spear', '枪法随地势而变，对手只能看天。'],
  105130: ['阴平斧', 'axe', '凿山开路七百里，顺手灭了一国。'],
  205010: ['龙胆亮银枪', 'spear', '七进七出，枪缨不沾尘，怀中的孩子没醒。', { tier: 4 }],
  205020: ['鹤羽扇', 'featherFan', '一摇借东风，二摇退追兵，三摇——天热而已。'],
  205030: ['双股剑', 'twinSwords', '一剑为仁，一剑为义。织席之手，使得也不差。'],
  205040: ['青龙偃月刀', 'glaive', '重八十二斤。酒还温着，人已回来了。'],
  205050: ['丈八蛇矛', 'snakeSpear', '喝断桥梁的是嗓门，守住桥头的是它。'],
  205060: ['虎头湛金枪', 'spear', '有它追着，割须弃袍也未必跑得掉。'],
  205070: ['定军弓', 'bow', '开得三石弓，谁敢说将军老矣？'],
  205080: ['木牛机关弩', 'crossbow', '图纸画了三百张，最后一张给了夫君。'],
  205090: ['绿沉枪', 'trident', '承丞相之志，北望中原。'],
  205100: ['凤雏扇', 'featherFan', '一计连环，千船同缚。扇子是拿来扇火的。', { dye: '#c8641e' }],
  205110: ['逆骨刀', 'sabre', '子午谷的路，它一直记得。'],
  205120: ['虎女双锤', 'twinHammers', '虎父无犬女，锤到自然成。'],
  305010: ['霸王枪', 'spear', '弱冠渡江，枪尖所指，六郡归心。'],
  305020: ['顾曲琴', 'zither', '曲有误，周郎顾。弹错的人都是故意的。'],
  305030: ['流离灯', 'lantern', '一盏灯，等一个人，等了很多年。'],
  305040: ['白虹剑', 'sword', '削去案角，以示决心。那张案后来成了古董。', { tier: 4 }],
  305050: ['枭姬弓', 'bow', '洞房里挂的不是红绸，是这个。'],
  305060: ['燎原剑', 'sword', '书生佩剑，火光映了七百里。', { tier: 6 }],
  305070: ['锦帆铃刀', 'sabre', '铃声一响，江上的船都自觉靠岸。'],
  305080: ['信义双戟', 'twinHalberds', '大丈夫当带三尺剑，他带了两把戟。'],
  305090: ['刮目卷', 'book', '士别三日，当换一卷。'],
  305100: ['春深扇', 'roundFan', '东风与周郎便，扇子与春色便。'],
  305110: ['苦肉鞭', 'mace', '挨打的时候它在旁边看着，记了仇。'],
  305120: ['不屈刃', 'sabre', '刀上十二道缺口，与身上的伤一一对应。', { tier: 4 }],
  405010: ['暴君刃', 'sabre', '郿坞的粮食够吃三十年，可惜没等到。'],
  405020: ['方天画戟', 'halberd', '辕门外一百五十步，一箭中小枝。戟很无辜。'],
  405030: ['青囊', 'gourd', '囊中有方，可医百病。唯独治不了疑心。'],
  405040: ['九节杖', 'staff', '杖头一指，风雷自至。信则灵。'],
  405050: ['四世剑', 'sword', '吾剑未尝不利！——可他的剑也利。'],
  405060: ['闭月镜', 'mirror', '月亮照了一次，躲了三天。'],
  405070: ['千幻杯', 'wineCup', '杯中酒，画一半，喝一半。另一半归你。'],
  405080: ['蛮王斧', 'axe', '擒了七次，斧头一次也没丢。'],
  405090: ['烈焰飞刀', 'knives', '背插五刀，百步之外，说中左眼不中右眼。'],
  405100: ['陷阵戟', 'halberd', '七百人，一条心，每攻必破。', { tier: 4 }],
  405110: ['白马弓', 'bow', '义之所至，生死相随。苍天可鉴，白马为证。'],
  405120: ['明志卷', 'scroll', '主公不听，奈何？写下来，总有人听。'],
};

/** For a hero whose weapon nobody has told of yet. */
const unsung = ({ name, reach, role }: HeroSheet): Weapon => [
  `${name}佩兵`,
  reach === 'near' ? 'sword' : role === 'damage' ? 'bow' : 'featherFan',
  '随主征战多年，只认一个主人。',
];

const GROUND: Parameters<typeof attrs>[0] = { life: 24000, attack: 3600, physicalDefence: 1200, spellDefence: 1200 };

export const DIVINE_WEAPONS: Goods[] = WEAPON_HEROES.map((hero) => {
  const { id, realm } = hero;
  const [name, motif, desc, look] = WEAPONS[id] ?? unsung(hero);
  return {
    id: weaponId(id),
    name,
    group: GROUP.weapon,
    color: COLOUR.red,
    desc,
    realm,
    attr: attrs(GROUND),
    ...from(330, 80),
    look: { motif, tier: 5, dye: REALM_DYES[realm], owner: surnameOf(hero.name)[0], ...look },
  };
});

/** The historic figures that the player can collect: who they are and how they fight. */

export type Kingdom = 'wei' | 'shu' | 'wu' | 'qun';
/** What a hero is for in a line-up. */
export type Role = 'damage' | 'control' | 'tank' | 'support';
/** Whom a skill reaches: enemies by place or condition, or the own side. */
export type Aim =
  | 'one'
  | 'front'
  | 'back'
  | 'column'
  | 'three'
  | 'all'
  | 'weakest'
  | 'strongest'
  | 'self'
  | 'frontAllies'
  | 'weakAlly'
  | 'allies';
/** What a skill does besides its damage. */
export type SkillEffect =
  | 'stun'
  | 'silence'
  | 'palsy'
  | 'taunt'
  | 'burn'
  | 'poison'
  | 'bleed'
  | 'weaken'
  | 'sunder'
  | 'calm'
  | 'drain'
  | 'heal'
  | 'shield'
  | 'inspire'
  | 'guard'
  | 'rouse';

export interface HeroSheet {
  /** Kingdom, starting stars and number in one: 205040 is Shu, five stars, the fourth. */
  id: number;
  name: string;
  kingdom: Kingdom;
  /** The kingdom as the tables code it: 1 Wei, 2 Shu, 3 Wu, 4 the free lords. */
  realm: number;
  role: Role;
  /** The role as the tables code it: 1 damage, 2 control, 3 tank, 4 support. */
  career: number;
  sex: 'm' | 'f';
  /** Stars that the hero starts with, 1 to 5: the quality. */
  star: number;
  /** Fights hand to hand, or from afar by bow, fan or charm. */
  reach: 'near' | 'far';
  intro: string;
  skills: {
    normal: string;
    anger: { name: string; aim: Aim; effect?: SkillEffect };
    /** A skill that two heroes share and that awakens when both stand in the line-up. */
    combo?: { name: string; partner: number };
  };
}

export const REALMS: Record<Kingdom, number> = { wei: 1, shu: 2, wu: 3, qun: 4 };
export const CAREERS: Record<Role, number> = { damage: 1, control: 2, tank: 3, support: 4 };

type Entry = [
  id: number,
  name: string,
  traits: `${Role} ${'near' | 'far'}${' f' | ''}`,
  intro: string,
  normal: string,
  anger: [name: string, aim: Aim, effect?: SkillEffect],
];

const WEI: Entry[] = [
  [105010, '曹操', 'control near', '治世能臣，乱世雄才，挟天子以令诸侯，尽收北方之地。', '倚天剑', ['魏武挥鞭', 'all', 'weaken']],
  [105020, '张辽', 'damage near', '合肥城下以八百骑直冲十万之众，江东小儿闻名止啼。', '雁门刀', ['威震逍遥津', 'back', 'stun']],
  [105030, '司马懿', 'control far', '善忍善谋，鹰视狼顾，熬过了一代又一代对手。', '冷电', ['鹰视狼顾', 'three', 'silence']],
  [105040, '夏侯惇', 'tank near', '拔矢啖睛的独目将军，曹军起兵以来最可靠的盾。', '独目斩', ['拔矢啖睛', 'self', 'taunt']],
  [105050, '荀彧', 'support far', '王佐之才，坐镇后方，荐贤举能，粮草从未断绝。', '香令', ['王佐救厄', 'weakAlly', 'heal']],
  [105060, '夏侯渊', 'damage far', '三日五百，六日一千，奔袭之快令敌军来不及列阵。', '疾风箭', ['神速猎杀', 'weakest', 'bleed']],
  [105070, '郭嘉', 'control far', '十胜十败论定天下大势，可惜天不假年。', '冰策', ['遗计定辽东', 'back', 'silence']],
  [105080, '典韦', 'tank near', '一双铁戟重八十斤，只身守住宛城营门。', '飞戟', ['死守辕门', 'front', 'taunt']],
  [105090, '许褚', 'damage near', '倒拽牛尾的虎痴，脱了铠甲也要与马超分个高下。', '虎爪锤', ['裸衣血战', 'strongest', 'sunder']],
  [105100, '甄姬', 'support far f', '洛水之畔翩若惊鸿，一曲笛声抚平三军疲惫。', '洛波', ['凌波微步', 'allies', 'guard']],
  [105110, '曹仁', 'tank near', '数十骑突围救部下，樊城水淹仍寸步不退。', '坚壁枪', ['八门金锁', 'frontAllies', 'shield']],
  [105120, '张郃', 'damage near', '用兵巧变，善借地形，街亭一役断尽蜀军水源。', '巧变枪', ['断水街亭', 'column', 'weaken']],
  [105130, '邓艾', 'damage near', '裹毡滚下阴平绝壁，奇兵直抵成都城下。', '凿山斧', ['偷渡阴平', 'back', 'stun']],
  [104010, '徐晃', 'damage near', '长驱直入解樊城之围，治军有周亚夫之风。', '开山斧', ['长驱直入', 'column', 'sunder']],
  [104020, '贾诩', 'control far', '算无遗策，一言可乱长安，也可保全一生。', '毒策', ['乱武', 'three', 'poison']],
  [104030, '于禁', 'tank near', '持军严整，败退途中仍先立营垒再见主公。', '严律枪', ['毅重立营', 'frontAllies', 'guard']],
  [104040, '王异', 'damage near f', '冀城浴血，九献奇计，誓与马超势不两立。', '复仇刃', ['守城九计', 'weakest', 'bleed']],
  [104050, '庞德', 'damage near', '抬棺出战的白马将军，宁死不屈膝。', '白马刀', ['抬榇死战', 'strongest', 'drain']],
  [104060, '蔡文姬', 'support far f', '流落塞外十二载，归汉后默写出四百篇父亲藏书。', '胡笳音', ['悲愤长歌', 'allies', 'heal']],
  [103010, '乐进', 'damage near', '个头不高胆气高，每战必先登城头。', '先登刀', ['骁果先登', 'front', 'bleed']],
  [103020, '李典', 'tank near', '好学敬贤，为国忘却私怨，与张辽同守合肥。', '儒将枪', ['同心守城', 'frontAllies', 'shield']],
  [103030, '程昱', 'control far', '身长八尺三寸，登泰山捧日而得名。', '捧日', ['十面埋伏', 'front', 'weaken']],
  [102010, '曹洪', 'tank near', '天下可无洪，不可无公：让马救主的宗室大将。', '护主刀', ['让马救主', 'weakAlly', 'shield']],
  [102020, '满宠', 'support far', '执法不避权贵，守淮南时一把火烧尽吴军攻具。', '火攻', ['焚毁云梯', 'front', 'burn']],
  [101010, '王双', 'damage near', '使六十斤大刀，暗藏三枚流星锤。', '流星锤', ['大刀横扫', 'front']],
];

const SHU: Entry[] = [
  [205010, '赵云', 'damage near', '长坂坡七进七出，怀中幼主安睡未醒。', '龙胆枪', ['七进七出', 'column', 'stun']],
  [205020, '诸葛亮', 'control far', '未出茅庐已知三分，羽扇一挥便借来东风。', '羽扇风', ['八阵图', 'all', 'silence']],
  [205030, '刘备', 'support near', '织席贩履出身，携民渡江不弃一人，以仁义立国。', '双股剑', ['仁德载物', 'allies', 'heal']],
  [205040, '关羽', 'damage near', '温酒斩将，千里走单骑，青龙刀下义字为先。', '偃月斩', ['水淹七军', 'front', 'stun']],
  [205050, '张飞', 'tank near', '当阳桥头一声断喝，百万曹军勒马不前。', '丈八矛', ['喝断当阳', 'front', 'taunt']],
  [205060, '马超', 'damage near', '锦袍银甲的西凉锦马超，逼得曹操割须弃袍。', '银枪', ['潼关追袍', 'back', 'bleed']],
  [205070, '黄忠', 'damage far', '老将不减当年勇，定军山上刀劈夏侯渊。', '百步穿杨', ['定军烈弓', 'strongest', 'sunder']],
  [205080, '黄月英', 'support far f', '巧手造出木牛流马，卧龙岗上最聪慧的工匠。', '机关弩', ['木牛流马', 'allies', 'rouse']],
  [205090, '姜维', 'control near', '承丞相遗志，九伐中原，胆大如斗。', '麒麟枪', ['九伐中原', 'three', 'weaken']],
  [205100, '庞统', 'control far', '凤雏一计连环，锁住曹军千艘战船。', '凤羽', ['铁索连环', 'front', 'burn']],
  [205110, '魏延', 'damage near', '镇守汉中多年，献子午谷奇谋而不得用。', '逆骨刀', ['子午奇谋', 'weakest', 'drain']],
  [205120, '关银屏', 'damage near f', '关羽之女，虎女焉能嫁犬子，随军南征立功。', '虎女锤', ['将门虎女', 'front', 'stun']],
  [204010, '徐庶', 'support far', '走马荐诸葛，身在曹营终生不献一计。', '侠剑', ['走马荐贤', 'allies', 'inspire']],
  [204020, '法正', 'control far', '恩怨分明的奇谋之士，汉中之战的真正推手。', '睚眦', ['声东击西', 'back', 'calm']],
  [204030, '关平', 'tank near', '随父镇守荆州，从樊城到麦城始终相伴。', '承父刀', ['麦城死守', 'frontAllies', 'guard']],
  [204040, '王平', 'tank near', '识字不过十个，却深明用兵之道，兴势山大败曹爽。', '无当枪', ['无当飞军', 'front', 'weaken']],
  [204050, '甘夫人', 'support far f', '容色如玉，乱军之中仍护幼子周全。', '白玉', ['玉人慈怀', 'weakAlly', 'shield']],
  [204060, '马岱', 'damage near', '随兄归蜀，一刀斩断蜀中内乱。', '西凉刀', ['吾敢杀汝', 'strongest', 'bleed']],
  [203010, '周仓', 'tank near', '两臂千斤之力，为关公扛刀随马而行。', '扛刀', ['水中擒将', 'self', 'taunt']],
  [203020, '廖化', 'damage near', '诈死归汉寻旧主，七旬仍任先锋。', '先锋刀', ['蜀中先锋', 'front', 'sunder']],
  [203030, '严颜', 'damage far', '蜀中只有断头将军，没有投降将军。', '硬弓', ['断头不降', 'strongest', 'weaken']],
  [203040, '蒋琬', 'support far', '接过丞相重担，不忧不喜，国中人心自安。', '安民', ['社稷之器', 'allies', 'guard']],
  [202010, '糜竺', 'support far', '徐州巨富，倾尽家财助主公东山再起。', '散金', ['倾财助军', 'allies', 'inspire']],
  [202020, '马谡', 'control far', '才气过人，好论军计，街亭山头留下千古叹息。', '论兵', ['攻心为上', 'one', 'calm']],
  [201010, '刘封', 'damage near', '武艺刚猛的义子，随诸葛亮溯江入川。', '猛枪', ['溯江而上', 'front']],
];

const WU: Entry[] = [
  [305010, '孙策', 'damage near', '小霸王弱冠渡江，数年间横扫江东六郡。', '霸王枪', ['横扫江东', 'front', 'stun']],
  [305020, '周瑜', 'control far', '曲有误，周郎顾；赤壁一把火，烧红半江水。', '琴音', ['火烧赤壁', 'all', 'burn']],
  [305030, '大乔', 'support far f', '江东国色，执灯守望，愿远征之人平安归来。', '灯影', ['流离春风', 'allies', 'heal']],
  [305040, '孙权', 'support near', '碧眼紫髯，坐断东南，生子当如孙仲谋。', '射虎剑', ['坐断东南', 'allies', 'inspire']],
  [305050, '孙尚香', 'damage far f', '闺中刀剑如林，侍婢百人皆能舞剑。', '枭姬箭', ['弓腰姬', 'three', 'bleed']],
  [305060, '陆逊', 'control near', '书生拜大将，夷陵连营七百里化为火海。', '书生剑', ['火烧连营', 'back', 'burn']],
  [305070, '甘宁', 'damage near', '锦帆铃响，百骑夜劫曹营而不损一人。', '锦帆刀', ['百骑劫营', 'weakest', 'drain']],
  [305080, '太史慈', 'damage far', '神亭岭酣战小霸王，北海突围一箭定军心。', '双戟', ['神亭酣战', 'strongest', 'sunder']],
  [305090, '吕蒙', 'control near', '士别三日当刮目相待，白衣渡江智取荆州。', '刮目', ['白衣渡江', 'back', 'silence']],
  [305100, '小乔', 'support far f', '初嫁英雄，团扇轻摇，铜雀春深也锁不住的笑颜。', '团扇', ['春色如许', 'allies', 'rouse']],
  [305110, '黄盖', 'tank near', '甘受皮肉之苦，换来诈降的一船烈火。', '铁鞭', ['苦肉诈降', 'self', 'taunt']],
  [305120, '周泰', 'tank near', '身被十二创仍护主不退，孙权为之数疤流泪。', '不屈刀', ['十二创痕', 'weakAlly', 'shield']],
  [304010, '鲁肃', 'support far', '指囷赠粮的长者，孙刘联盟因他而成。', '劝盟', ['指囷赠粮', 'allies', 'heal']],
  [304020, '孙坚', 'tank near', '江东猛虎，诸侯之中第一个杀进洛阳。', '古锭刀', ['破虏先锋', 'front', 'sunder']],
  [304030, '凌统', 'damage near', '逍遥津死战断后，三百亲兵尽殁而主公得脱。', '连环棍', ['断桥血战', 'column', 'drain']],
  [304040, '程普', 'tank near', '江东老将之首，人人敬称程公。', '铁脊矛', ['老当护国', 'frontAllies', 'guard']],
  [304050, '徐盛', 'damage far', '一夜筑起百里疑城，吓退魏帝大军。', '火箭', ['百里疑城', 'front', 'weaken']],
  [304060, '步练师', 'control far f', '性情温和不妒，宫中上下无不敬爱。', '绫罗', ['练影惊鸿', 'three', 'calm']],
  [303010, '韩当', 'damage far', '辽西弓马出身，随孙家三代征战。', '辽西弓', ['弓骑连射', 'three']],
  [303020, '丁奉', 'damage near', '雪中短兵奋击，三千人大破东兴魏营。', '短兵', ['雪中奋短兵', 'front', 'bleed']],
  [303030, '诸葛瑾', 'support far', '温厚长者，以公事会弟，不谈私情。', '缓言', ['弘雅调和', 'weakAlly', 'heal']],
  [303040, '张昭', 'control far', '托孤老臣，直言敢谏，连吴主也要让他三分。', '直谏', ['当廷力谏', 'one', 'silence']],
  [302010, '蒋钦', 'tank near', '巡江讨贼，公私分明，举荐昔日仇人。', '江防刀', ['巡江缉盗', 'front', 'guard']],
  [302020, '潘璋', 'damage near', '粗猛好战，所到之处立市兴军。', '夺刀', ['临沮伏兵', 'weakest', 'bleed']],
  [301010, '陈武', 'damage near', '庐江上甲，身长七尺七寸，冲锋从不回头。', '上甲刀', ['奋命冲锋', 'front']],
];

const QUN: Entry[] = [
  [405010, '董卓', 'tank near', '西凉铁骑入京，废立天子，焚尽洛阳宫阙。', '暴虐刀', ['酒池肉林', 'front', 'drain']],
  [405020, '吕布', 'damage near', '人中吕布，马中赤兔，虎牢关前独战三雄。', '方天戟', ['天下无双', 'all', 'sunder']],
  [405030, '华佗', 'support far', '青囊济世，刮骨疗毒，五禽戏传后人。', '银针', ['妙手回春', 'weakAlly', 'heal']],
  [405040, '张角', 'control far', '苍天已死，黄天当立，一呼而八州响应。', '符水', ['雷公助我', 'three', 'palsy']],
  [405050, '袁绍', 'control near', '四世三公，雄踞河北，诸侯推为盟主。', '名门剑', ['万箭齐发', 'all', 'bleed']],
  [405060, '貂蝉', 'control far f', '月下焚香拜，连环计成，乱了两位英雄的心。', '月华舞', ['闭月连环', 'strongest', 'weaken']],
  [405070, '左慈', 'control far', '掷杯戏曹，一身化百，谁也分不清真假。', '幻杯', ['千人一面', 'back', 'palsy']],
  [405080, '孟获', 'tank near', '南中之王，七擒七纵，心服而不再反。', '蛮王斧', ['象阵冲锋', 'front', 'stun']],
  [405090, '祝融', 'damage far f', '火神后裔，背插五口飞刀，百发百中。', '飞刀', ['烈火飞刀', 'three', 'burn']],
  [405100, '高顺', 'tank near', '陷阵营七百人，铠甲精整，攻无不破。', '陷阵枪', ['陷阵之志', 'column', 'sunder']],
  [405110, '公孙瓒', 'damage far', '白马义从踏雪而来，塞外诸部望旗而避。', '白马弓', ['白马义从', 'back', 'bleed']],
  [405120, '陈宫', 'support far', '智迟而刚直，白门楼上昂首就义。', '明策', ['白门遗策', 'allies', 'rouse']],
  [404010, '颜良', 'damage near', '河北名将，白马一战连斩曹军两员大将。', '河北刀', ['先锋夺阵', 'strongest', 'bleed']],
  [404020, '文丑', 'damage near', '与颜良齐名，枪马纯熟，界桥几乎生擒公孙瓒。', '河北枪', ['追亡逐北', 'weakest', 'drain']],
  [404030, '华雄', 'tank near', '汜水关前连胜数阵，诸侯为之失色。', '汜水刀', ['叫阵汜水', 'self', 'taunt']],
  [404040, '袁术', 'control near', '得传国玉玺而妄自称帝，临终求一碗蜜水。', '玉玺', ['僭号仲家', 'front', 'calm']],
  [404050, '皇甫嵩', 'tank near', '一把火烧尽长社黄巾，汉末最后的柱石。', '汉将剑', ['火烧长社', 'front', 'burn']],
  [404060, '于吉', 'support far', '往来吴会，焚香读道书，制符水为人治病。', '道符', ['太平符水', 'allies', 'heal']],
  [403010, '李儒', 'control far', '董卓帐下谋主，迁都焚宫皆出其口。', '鸩毒', ['焚城之计', 'back', 'poison']],
  [403020, '张宝', 'control far', '地公将军，披发仗剑，呼风扬沙。', '飞沙', ['地公妖术', 'three', 'weaken']],
  [403030, '纪灵', 'damage near', '使五十斤三尖刀，曾与关羽斗三十合不分胜负。', '三尖刀', ['三尖破阵', 'column', 'sunder']],
  [403040, '何太后', 'support far f', '屠户之女入主中宫，临朝称制一时。', '懿旨', ['临朝称制', 'allies', 'inspire']],
  [402010, '刘表', 'support far', '单骑入荆州，开立学官，保一方太平十余年。', '儒风', ['荆襄安民', 'frontAllies', 'guard']],
  [402020, '潘凤', 'damage near', '冀州上将，手提大斧，请战最是爽快。', '大斧', ['上将请战', 'one', 'sunder']],
  [401010, '张曼成', 'tank near', '号称神上使，率南阳黄巾攻城百余日。', '黄巾刀', ['神上使', 'self', 'guard']],
];

/** Pairs that history joined, with the skill they share. */
const COMBOS: [first: number, second: number, name: string][] = [
  [105010, 105070, '北定乌桓'],
  [105020, 105120, '良将并驱'],
  [105040, 105060, '夏侯同袍'],
  [105080, 105090, '双虎护营'],
  [104010, 104030, '严军铁律'],
  [103010, 103020, '合肥同守'],
  [205040, 205050, '桃园义勇'],
  [205020, 205080, '隆中连弩'],
  [205030, 205010, '长坂君臣'],
  [205060, 204060, '西凉铁骑'],
  [205070, 203030, '老当益壮'],
  [205100, 204020, '入蜀奇谋'],
  [204030, 203010, '侍立左右'],
  [305010, 305020, '总角之好'],
  [305030, 305100, '江东双姝'],
  [305060, 305090, '荆州奇袭'],
  [305070, 304030, '化仇为友'],
  [305040, 304010, '榻上对策'],
  [305110, 304040, '三朝元勋'],
  [305120, 302010, '九江同舟'],
  [304020, 303010, '破虏旧部'],
  [405020, 405060, '凤仪亭'],
  [405010, 403010, '祸乱长安'],
  [405040, 403020, '黄天当立'],
  [405080, 405090, '南中火象'],
  [405100, 405120, '下邳死守'],
  [405070, 404060, '方外仙踪'],
  [404010, 404020, '河北双雄'],
];

function sheet(kingdom: Kingdom, [id, name, traits, intro, normal, [angerName, aim, effect]]: Entry): HeroSheet {
  const [role, reach, female] = traits.split(' ') as [Role, HeroSheet['reach'], 'f' | undefined];
  const combo = COMBOS.find(([first, second]) => first === id || second === id);
  return {
    id,
    name,
    kingdom,
    realm: REALMS[kingdom],
    role,
    career: CAREERS[role],
    sex: female ?? 'm',
    star: Math.floor(id / 1000) % 10,
    reach,
    intro,
    skills: {
      normal,
      anger: { name: angerName, aim, ...(effect && { effect }) },
      ...(combo && { combo: { name: combo[2], partner: combo[0] === id ? combo[1] : combo[0] } }),
    },
  };
}

export const HEROES: HeroSheet[] = Object.entries({ wei: WEI, shu: SHU, wu: WU, qun: QUN }).flatMap(([kingdom, entries]) =>
  entries.map((entry) => sheet(kingdom as Kingdom, entry)),
);

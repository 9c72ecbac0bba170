import type { SkillEffect } from '../../sandbox/world/heroes';
import type { Motif } from './motifs';
import type { Silhouette } from './credits';

/** What a skill's name tells one to draw; the first word that the name holds counts. */
export const ANGER_WORDS: [word: string, picture: Silhouette][] = [
  ['挥鞭', 'eagle-emblem'], ['逍遥津', 'mounted-knight'], ['狼顾', 'wolf-howl'], ['拔矢', 'eye-target'], ['救厄', 'sprout'],
  ['神速', 'sprint'], ['遗计', 'tied-scroll'], ['辕门', 'guards'], ['裸衣', 'muscle-up'], ['凌波', 'swan'], ['金锁', 'crossed-chains'],
  ['断水', 'water-splash'], ['阴平', 'mountain-road'], ['长驱', 'horse-head'], ['乱武', 'poison-cloud'], ['立营', 'camping-tent'],
  ['九计', 'spell-book'], ['抬榇', 'coffin'], ['悲愤', 'lyre'], ['先登', 'stairs-goal'], ['守城', 'temple-gate'], ['埋伏', 'hidden'],
  ['让马', 'horseshoe'], ['焚毁', 'burning-forest'], ['大刀', 'saber-slash'], ['七进七出', 'sun-spear'], ['八阵', 'triple-yin'],
  ['仁德', 'lotus'], ['七军', 'big-wave'], ['喝断', 'shouting'], ['追袍', 'wing-cloak'], ['烈弓', 'pocket-bow'], ['木牛', 'old-wagon'],
  ['九伐', 'rally-the-troops'], ['铁索', 'breaking-chain'], ['子午', 'mountains'], ['虎女', 'tiger-head'], ['荐贤', 'shaking-hands'],
  ['声东击西', 'split-arrows'], ['麦城', 'bordered-shield'], ['飞军', 'running-ninja'], ['慈怀', 'heart-shield'], ['吾敢', 'angry-eyes'],
  ['水中', 'anchor'], ['断头', 'axe-swing'], ['社稷', 'pagoda'], ['倾财', 'open-treasure-chest'], ['攻心', 'chained-heart'],
  ['溯江', 'sailboat'], ['江东', 'wave-crest'], ['赤壁', 'fire-wave'], ['春风', 'falling-leaf'], ['坐断', 'dragon-head'], ['弓腰', 'bowman'],
  ['连营', 'fire-ring'], ['劫营', 'hooded-figure'], ['酣战', 'crossed-sabres'], ['白衣', 'duality-mask'], ['春色', 'lotus-flower'],
  ['苦肉', 'bleeding-wound'], ['创痕', 'claw-slashes'], ['指囷', 'bowl-of-rice'], ['破虏', 'broken-shield'], ['断桥', 'stone-bridge'],
  ['护国', 'dragon-shield'], ['疑城', 'defensive-wall'], ['惊鸿', 'feathered-wing'], ['连射', 'imbricated-arrows'], ['雪', 'snowflake-2'],
  ['调和', 'scales'], ['力谏', 'talk'], ['缉盗', 'handcuffs'], ['伏兵', 'bamboo'], ['酒池', 'barrel'], ['无双', 'sharp-halberd'],
  ['妙手', 'herbs-bundle'], ['雷公', 'lightning-storm'], ['万箭', 'arrow-cluster'], ['闭月', 'moon'], ['千人', 'drama-masks'],
  ['象', 'elephant-head'], ['飞刀', 'thrown-daggers'], ['陷阵', 'spears'], ['白马', 'cavalry'], ['遗策', 'scroll-unfurled'],
  ['夺阵', 'trumpet-flag'], ['逐北', 'run'], ['叫阵', 'hunting-horn'], ['僭号', 'stone-throne'], ['长社', 'burning-tree'],
  ['符水', 'droplets'], ['焚城', 'fire-bowl'], ['妖术', 'cloud-ring'], ['三尖', 'trident'], ['临朝', 'jewel-crown'], ['安民', 'wheat'],
  ['请战', 'battle-axe'], ['神上使', 'sun'], ['冲锋', 'charging-bull'], ['先锋', 'tattered-banner'],
  // Skills of two
  ['乌桓', 'mountaintop'], ['良将', 'crossed-swords'], ['同袍', 'breastplate'], ['双虎', 'tiger-head'], ['铁律', 'scales'],
  ['同守', 'shield-echoes'], ['君臣', 'kneeling'], ['连弩', 'crossbow'], ['桃园', 'peach'], ['入蜀', 'mountain-road'], ['铁骑', 'cavalry'],
  ['侍立', 'guards'], ['益壮', 'muscle-up'], ['总角', 'linked-rings'], ['双姝', 'lotus-flower'], ['奇袭', 'hooded-figure'], ['对策', 'talk'],
  ['化仇', 'shaking-hands'], ['元勋', 'stone-throne'], ['旧部', 'rally-the-troops'], ['同舟', 'sailboat'], ['凤仪亭', 'pagoda'],
  ['死守', 'temple-gate'], ['双雄', 'crossed-axes'], ['仙踪', 'cloud-ring'], ['祸乱', 'fire-ring'], ['黄天', 'sun'],
];

/** For a name that tells nothing. */
export const EFFECT_PICTURES: Record<SkillEffect | 'plain', Silhouette> = {
  plain: 'sword-clash', stun: 'knocked-out-stars', silence: 'chained-heart', palsy: 'chained-heart', taunt: 'shouting', burn: 'fire-wave',
  poison: 'poison-cloud', bleed: 'claw-slashes', weaken: 'broken-shield', sunder: 'broken-shield', calm: 'water-splash',
  drain: 'bleeding-wound', heal: 'sprout', shield: 'shield-echoes', inspire: 'rally-the-troops', guard: 'bordered-shield',
  rouse: 'hunting-horn',
};

/** A plain blow is told by what it is dealt with. */
export const NORMAL_WORDS: [words: string, picture: Motif][] = [
  ['双股', 'twinSwords'], ['双戟 飞戟', 'twinHalberds'], ['飞刀 银针', 'knives'], ['偃月', 'glaive'], ['三尖', 'trident'],
  ['虎女', 'twinHammers'], ['丈八', 'snakeSpear'], ['羽扇 凤羽', 'featherFan'], ['团扇', 'roundFan'], ['剑', 'sword'],
  ['刀 斩 刃 短兵 睚眦', 'sabre'], ['枪 矛', 'spear'], ['斧', 'axe'], ['锤', 'hammer'], ['戟', 'halberd'], ['机关弩', 'crossbow'],
  ['弓 箭 百步', 'bow'], ['鞭', 'mace'], ['棍 道符 飞沙', 'staff'], ['琴', 'zither'], ['笳', 'flute'], ['灯影', 'lantern'], ['香', 'censer'],
  ['杯', 'wineCup'], ['符水', 'gourd'], ['毒', 'vial'], ['玺 懿旨', 'seal'], ['玉', 'jadeRing'], ['散金', 'ingot'], ['火攻', 'torch'],
  ['捧日', 'mirror'], ['洛波', 'pearl'], ['月华 绫罗', 'knot'], ['冷电', 'featherFan'], ['刮目 论兵', 'book'], ['安民', 'grain'], ['策', 'slips'],
  ['盟 言 谏 风', 'scroll'],
];

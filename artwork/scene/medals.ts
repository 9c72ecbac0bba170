import { EActivityId, townIconName } from '../../src/player/main/EActivityId';
import { COLOUR } from '../kit/colours';
import type { Picture } from '../kit/sheet';
import { linear, piece, place, radial, softShadow, text } from '../kit/svg';
import { BOXES } from '../icons/motifs/boxes';
import { PAPERS } from '../icons/motifs/papers';
import { PROVISIONS } from '../icons/motifs/provisions';
import { RELICS } from '../icons/motifs/relics';
import { TOKENS } from '../icons/motifs/tokens';
import { TREASURES } from '../icons/motifs/treasures';
import { bead, cord, gold, jewel, letter, line } from '../icons/strokes';

/**
 * The round buttons of the town: an emblem on dark lacquer and its name below, with room for two lines before the next one.
 * Emblems lie in a 100 x 100 box around 0,0.
 */

export const MEDAL = { width: 78, height: 83 };
/** The face's middle and radius in the picture. */
const FACE = { x: 39, y: 32, radius: 28.5 };
const NAME_LINE = 63;

const calendar = () =>
  piece('M-34,-32H34V40H-34Z', { fill: linear(['#fff8e4', '#ead6a8']), inlineWidth: 0, rim: 3.2 }) +
  piece('M-34,-36H34V-16H-34Z', { colour: '#c23a28', inlineWidth: 1, rim: 3 }) +
  cord('M-18,-46V-28M18,-46V-28', COLOUR.gold, 4) +
  letter(0, 12, '七', 50, '#8d1d16');

const target = () =>
  bead(0, 2, 40, '#c23a28', 3.4) +
  bead(0, 2, 29, '#f6e6c2', 1.6) +
  bead(0, 2, 18, '#2f62a8', 1.6) +
  bead(0, 2, 8, COLOUR.gold, 1.6) +
  cord('M0,2L34,-34', '#a5622a', 3.4) +
  piece('M30,-30L32,-44L46,-48L44,-34L32,-30Z', { colour: '#2f8a76', inlineWidth: 1, rim: 2.4 });

const moneyTree = () =>
  gold('M-30,44C-22,30 22,30 30,44Z', { inlineWidth: 1 }) +
  cord('M0,36C-4,16 4,4 0,-14M0,14C12,8 18,2 24,-8M0,10C-12,4 -18,-2 -24,-12', '#8a5a30', 5) +
  [
    [0, -30],
    [-26, -22],
    [26, -18],
    [-34, 4],
    [33, 8],
    [-12, -6],
    [13, -4],
  ]
    .map(([x, y]) => place(x, y, TREASURES.coin(), { scale: 0.27 }))
    .join('');

const wheel = () => {
  const slices = Array.from(
    { length: 8 },
    (_, i) =>
      `<path d="M0,0L0,-34A34,34 0 0 1 24,-24Z" fill="${['#c23a28', '#f6e6c2', '#2f8a76', '#f0b94f'][i % 4]}" ` +
      `stroke="${COLOUR.ink}" ` +
      `stroke-width="1.4" transform="rotate(${i * 45})"/>`,
  );
  return (
    bead(0, 4, 41, linear(['#fff4c4', '#f2bd55@.45', '#a9661c']), 3.2) +
    place(0, 4, slices.join('') + bead(0, 0, 10, COLOUR.gold, 2.4) + jewel(0, 0, 4)) +
    piece('M-9,-50H9L0,-26Z', { colour: '#e0503a', inlineWidth: 1, rim: 2.6 })
  );
};

const moon = () =>
  bead(0, -2, 40, radial(['#fffdf0', '#ffe9a8', '#e8b04a'], 0.4, 0.36, 0.7), 3.2) +
  line('M-18,-18C-10,-26 0,-26 6,-20M10,8C16,4 20,6 24,0', '#e0b060', 4, 0.6) +
  place(4, 22, PROVISIONS.mooncake(2), { scale: 0.56 });

const podium = () =>
  piece('M-44,10H-14V44H-44Z', { colour: '#b9c2c6', inlineWidth: 1, rim: 3 }) +
  piece('M14,18H44V44H14Z', { colour: '#b9784a', inlineWidth: 1, rim: 3 }) +
  gold('M-16,-8H16V44H-16Z') +
  letter(0, 20, '一', 30, '#7a2a10') +
  place(0, -26, TOKENS.crown(2), { scale: 0.46 });

const friends = () => {
  const person = (x: number, dye: string) =>
    place(
      x,
      0,
      piece('M-24,44C-24,14 -14,4 0,4C14,4 24,14 24,44Z', { colour: dye, pattern: 'scale', patternOpacity: 0.5 }) +
        bead(0, -10, 15, linear(['#fbe6c4', '#e8c090']), 2.8) +
        piece('M-16,-12C-18,-30 18,-30 16,-12C8,-20 -8,-20 -16,-12Z', { colour: '#2a1c16', inlineWidth: 0, rim: 2 }) +
        bead(0, -30, 6, dye, 2),
    );
  return person(17, '#2f62a8') + person(-17, '#c23a28');
};

const formation = () =>
  piece('M-42,-34H42V38H-42Z', { fill: linear(['#fff6dc', '#e6cf9a']), inlineWidth: 1, inline: '#c2924a', rim: 3.2 }) +
  [
    [-22, -14],
    [-22, 16],
    [4, -20],
    [4, 2],
    [4, 24],
    [27, 2],
  ]
    .map(([x, y], i) => bead(x, y, 8.4, i === 5 ? '#c23a28' : '#2f8a76', 2.2))
    .join('') +
  line('M-12,-12L-6,-16M-12,14L-6,18M14,2H17', '#8a5a2a', 2.6);

/** The face that looks out of old bronzes. */
const beast = () => {
  const half =
    gold('M8,-24C10,-46 34,-50 44,-34C48,-24 40,-16 34,-20C36,-28 30,-32 26,-28C22,-24 22,-18 24,-12Z') +
    bead(17, -2, 8, '#fff6d0', 2.4) +
    bead(17, -2, 3.6, '#c23a28', 1) +
    line('M6,-12C14,-18 24,-16 30,-8', COLOUR.ink, 4) +
    piece('M10,22L16,22L14,36Z', { fill: '#fff8e4', inlineWidth: 0, rim: 2 });
  const side = (mirror: number) => place(0, 0, half, { scale: mirror, scaleY: 1 });
  return (
    piece('M-30,-18C-20,-28 20,-28 30,-18C38,-4 34,18 24,28C12,34 -12,34 -24,28C-34,18 -38,-4 -30,-18Z', {
      colour: '#3f9078',
      pattern: 'cloud',
      patternOpacity: 0.35,
      patternScale: 0.8,
      inlineWidth: 2,
    }) +
    side(1) +
    side(-1) +
    gold('M-8,4C-8,-4 8,-4 8,4L12,12H-12Z', { inlineWidth: 1, rim: 2.4 }) +
    line('M-22,21C-10,27 10,27 22,21', COLOUR.ink, 3.4) +
    jewel(0, -16, 5)
  );
};

const questionnaire = () =>
  piece('M-32,-40H32V42H-32Z', { fill: linear(['#fff8e4', '#ead6a8']), inlineWidth: 1, inline: '#c2924a', rim: 3.2 }) +
  line('M-22,-22L-17,-16L-9,-27M-22,2L-17,8L-9,-3M-22,26L-17,32L-9,21', '#c23a28', 4) +
  line('M0,-20H22M0,4H22M0,28H14', '#8a6a3a', 4) +
  place(28, 20, cord('M0,22L14,-26', '#a5622a', 5) + piece('M-5,18L5,21L-4,38Z', { fill: '#1c0f0b', inlineWidth: 0, rim: 1.6 }));

const noticeBoard = () =>
  cord('M-32,-30V46M32,-30V46', '#8a5a30', 5) +
  piece('M-48,-30L-38,-46H38L48,-30Z', { colour: '#2c6f86', inlineWidth: 1.2, rim: 3 }) +
  piece('M-36,-26H36V24H-36Z', { fill: linear(['#fff8e4', '#ead6a8']), inlineWidth: 0, rim: 3 }) +
  letter(0, -2, '告', 40, '#8d1d16');

const gong = () =>
  cord('M-36,44V-38H36V44', '#8a3a20', 5) +
  line('M-14,-36V-24M14,-36V-24', '#c23a28', 3) +
  bead(0, 6, 28, radial(['#fff0b8', '#f0b94f', '#a9661c'], 0.42, 0.4, 0.7), 3.2) +
  `<circle cy="6" r="17" fill="none" stroke="#8d5b1f" stroke-width="2.4"/>` +
  bead(0, 6, 6, '#ffe6a6', 1.6);

interface Medal {
  caption: string;
  emblem: () => string;
}

/** The icons of timed activities. */
const ACTIVITIES: Record<keyof typeof EActivityId, Medal> = {
  rechargeGroup: { caption: '充值', emblem: () => TREASURES.ingot(2) },
  welfareGroup: { caption: '福利', emblem: () => BOXES.gift(3) },
  LimitedTimeActivities: { caption: '限时活动', emblem: () => TOKENS.drum(3) },
  sevenDays: { caption: '七日登录', emblem: calendar },
  sevenDayTarget: { caption: '七日目标', emblem: target },
  premiumFund: { caption: '超值基金', emblem: moneyTree },
  LimitedTimeGift: { caption: '养成礼包', emblem: () => BOXES.envelope(3, '#d8322a', '礼') },
  luckyRoulette: { caption: '幸运寻宝', emblem: wheel },
  dailyRecharge: { caption: '每日首充', emblem: () => BOXES.bag(3, '#2f62a8', '日') },
  firstCharge: { caption: '首充', emblem: () => BOXES.chest(3) },
  guideWar: { caption: '军团战', emblem: () => TOKENS.flag(3, '#b3261e', '战') },
  noobActivities: { caption: '新秀扬名', emblem: () => TOKENS.lantern(3, '#d8402f', '新') },
  wangzhe: { caption: '巅峰王者', emblem: () => TOKENS.crown(3) },
  warlords: { caption: '群雄逐鹿', emblem: () => RELICS.cauldron(3) },
  autumnGift: { caption: '金秋好礼', emblem: () => PROVISIONS.grain(3) },
  zhanling1: { caption: '五虎战令', emblem: () => TOKENS.token(3, '#8d1d16', '虎') },
  zhanling2: { caption: '祥瑞战令', emblem: () => TOKENS.token(3, '#175246', '瑞') },
  zhanling3: { caption: '青龙战令', emblem: () => TOKENS.token(3, '#15305c', '龙') },
  zhongqiuActivity: { caption: '中秋佳节', emblem: moon },
  propitiousActivity: { caption: '祥瑞活动', emblem: () => TOKENS.knot(3) },
  propitiousMoney: { caption: '福袋', emblem: () => BOXES.bag(3, '#b3261e', '福') },
  singDrinking: { caption: '对酒当歌', emblem: () => PROVISIONS.wineJar(3) },
  crossWarlords: { caption: '跨服逐鹿', emblem: () => TOKENS.tigerTally(3) },
  jingShop: { caption: '荆州商会', emblem: () => PAPERS.ticket(3) },
};

/** The six side buttons, by their numbers. */
const SIDE_BUTTONS: Record<string, Medal> = {
  1: { caption: '好友', emblem: friends },
  2: { caption: '邮件', emblem: () => PAPERS.letter(3) },
  3: { caption: '排行', emblem: podium },
  4: { caption: '任务', emblem: () => PAPERS.scroll(3) },
  5: { caption: '阵容推荐', emblem: formation },
  6: { caption: '神器', emblem: beast },
};

const NOTICES: Record<string, Medal> = {
  survey: { caption: '问卷', emblem: questionnaire },
  scsm: { caption: '说明', emblem: gong },
  notice: { caption: '公告', emblem: noticeBoard },
};

const face = () => {
  const { x, y, radius } = FACE;
  return (
    `<g filter="${softShadow()}"><circle cx="${x}" cy="${y}" r="${radius}" ` +
    `fill="${radial(['#8a3524', '#3a160f', '#1c0b07'], 0.5, 0.4, 0.65)}" stroke="${COLOUR.ink}" stroke-width="6.4"/></g>` +
    `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="${COLOUR.gold}" stroke-width="2.8"/>`
  );
};

export const medal = (emblem: string, caption: string) =>
  face() +
  place(FACE.x, FACE.y - 5, emblem, { scale: 0.48 }) +
  text(MEDAL.width / 2, NAME_LINE, caption, {
    size: caption.length > 3 ? 17.5 : 20,
    anchor: 'middle',
    colour: '#fff3d0',
    outline: '#2a0f08',
    outlineWidth: 5,
  });

const pictures = (prefix: string, medals: Record<string, Medal>, nameOf = (key: string) => key): Picture[] =>
  Object.entries(medals).map(([key, { caption, emblem }]) => ({
    name: prefix + nameOf(key),
    ...MEDAL,
    body: medal(emblem(), caption),
  }));

export const medals = (): Picture[] => [
  ...pictures('icon_', ACTIVITIES, (key) => townIconName(EActivityId[key as keyof typeof EActivityId])),
  ...pictures('act_', SIDE_BUTTONS),
  ...pictures('icon_', NOTICES),
];

/*
 * Holds the rules shown to players for the rankings of ten-star heroes and of artifacts, each as a
 * list of titled sections.
 */
import { type DescSection, lines } from '../../player/tips/rules';

/**
 * Part of both rule texts, so a change here shows up in both.
 */
const RENEWED = '更新时间：每30分钟到1小时更新1次排行榜状态';
const TITLES = { title: '称号发放', desc: lines('发放时间：每天0点', '发放方式：直接激活') };

export const HERO_RULES: readonly DescSection[] = [
  {
    title: '基础规则',
    desc: lines('榜单人数：50人', '上榜条件：拥有至少1个十星武将', '展示武将：展示玩家所拥有的全部十星武将', RENEWED),
  },
  {
    title: '排名规则',
    desc: lines('优先根据十星武将数量排名', '若十星武将数量相等，则比较九星武将数量', '若九星武将数量相等，根据进榜先后顺序排名'),
  },
  TITLES,
];

/**
 * The three highest star levels promised here have to agree with `SHOWN` in `starCounts.ts`.
 */
export const ARTIFACT_RULES: readonly DescSection[] = [
  {
    title: '基础规则',
    desc: lines(
      '榜单人数：50人',
      '上榜条件：拥有至少1个上古神器（橙色神器）',
      '展示文本：展示玩家所拥有的上古神器中最高三个星级的数量',
      '展示神器：展示玩家所拥有的不同类型下的最高星级的上古神器（例：玩家共拥有4星伏羲琴、2星伏羲琴、3星女娲石，则展示玩家的4星伏羲琴、3星女娲石）',
      RENEWED,
    ),
  },
  {
    title: '排名规则',
    desc: lines(
      '优先根据五星上古神器数量排名',
      '若五星上古神器数量相等，则比较四星上古神器数量',
      '若四星上古神器数量相等，则比较三星上古神器数量',
      '依次类推，直至零星，若零星上古神器数量仍然相等，根据进榜先后顺序排名',
    ),
  },
  TITLES,
];

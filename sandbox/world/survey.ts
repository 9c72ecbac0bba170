/** What players are asked these days, and the thanks for it. */
import { ESpecificType, ETopicType } from '../../src/features/mainscreen/survey/SurveyConst';
import { PropsConst } from '../../src/player/items/PropsConst';

interface Topic {
  title: string;
  topic_type: ETopicType;
  specific_type: ESpecificType | 0;
  must: boolean;
  options: string[];
}

const choice = (title: string, options: string[], { kind = ESpecificType.single, must = true } = {}): Topic => ({
  title,
  topic_type: ETopicType.choice,
  specific_type: kind,
  must,
  options,
});

export const TOPICS: readonly Topic[] = [
  choice('主公是从何处听闻这方天下的？', ['亲朋好友力荐', '刷到了一段战斗', '应用商店里偶遇', '自小便是三国迷']),
  choice('一天之中，主公多在何时点兵？', ['清晨上路的时候', '午饭后的片刻', '夜深人静之时', '想起来便点一点']),
  choice(
    '哪些事最让主公乐在其中？（最多三项）',
    ['收集各路名将', '琢磨阵容站位', '看武将放大招', '攒材料升星', '逛主城看风景', '与好友切磋'],
    { kind: ESpecificType.many },
  ),
  choice(
    '若只能留一位武将同行，您会选谁？（可不答）',
    ['关羽，义字当先', '诸葛亮，算无遗策', '孙策，少年意气', '吕布，先打了再说'],
    { must: false },
  ),
  { title: '若能给军师捎一句话，您想说什么？', topic_type: ETopicType.text, specific_type: 0, must: true, options: [] },
];

export const SURVEY_REWARDS = [
  { base_id: PropsConst.BASE_ID_GOLD, num: 100 },
  { base_id: 1000070, num: 5 },
];

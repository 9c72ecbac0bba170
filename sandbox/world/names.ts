/** Names: of heroes for short, and for new roles a family name and a given name as courtesy names were then. */
import { randNameData, type RandomNameTable } from '../../src/platform/platformTables';
import { sample } from './sample';

const SURNAMES = [
  '赵钱孙李周吴郑王冯陈褚卫蒋沈韩杨朱秦许何吕张孔曹严华金魏陶姜戚谢邹喻柏水窦章云苏潘葛范彭郎鲁韦马苗凤花方俞任袁柳',
  '史唐费廉岑薛雷贺倪汤滕罗毕郝安常乐于时傅齐康伍余顾孟黄穆萧尹姚邵汪祁毛狄米贝明计伏成戴宋庞熊纪舒屈项祝董梁杜阮蓝闵',
].join('');
const DOUBLE_SURNAMES = [
  '诸葛',
  '司马',
  '夏侯',
  '欧阳',
  '上官',
  '皇甫',
  '公孙',
  '令狐',
  '慕容',
  '宇文',
  '太史',
  '东方',
  '南宫',
  '独孤',
];

/** By what a hero is called for short. The Qiao sisters are told apart by age, and Zhurong has but one name. */
export const surnameOf = (name: string): string =>
  [...DOUBLE_SURNAMES, '祝融'].find((double) => name.startsWith(double)) ?? (/^[大小]/.test(name) ? name[1] : name[0]);

/** First and second letters of given names; each first goes with each second. */
const MALE = { first: '子文公孟仲伯元季士景安德', second: '龙虎云远山川风义武良明达舟岳瑾昭恪渊泽枫' };
const FEMALE = { first: '若婉清灵月如采素紫雪思梦', second: '兰儿音烟舞琴棠霜瑶薇凝蝶萱珠歌晴容菱溪岚' };

const combine = ({ first, second }: typeof MALE): string => [...first].flatMap((a) => [...second].map((b) => a + b)).join(',');

const randomNameTable = (): RandomNameTable => ({
  '1': { '1': { surname: [...SURNAMES, ...DOUBLE_SURNAMES].join(','), male: combine(MALE), woman: combine(FEMALE) } },
});

export const tables = [sample(randNameData, randomNameTable)];

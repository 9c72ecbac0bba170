/** The chapters of the campaign: what each is called, for which city it is fought, and who holds it. */
import { HEROES, type HeroSheet } from './heroes';

interface Chapter {
  name: string;
  city: string;
  /** They come out one after the other, from gate to gate. The last one commands them, and waits at the last city. */
  garrison: readonly HeroSheet[];
  /** What he calls down from its wall. */
  shout: string;
}

const chapter = (name: string, city: string, garrison: string, shout: string): Chapter => ({
  name,
  city,
  shout,
  garrison: garrison.split(' ').map((who) => HEROES.find((hero) => hero.name === who)!),
});

export const CHAPTERS: readonly Chapter[] = [
  chapter('桃园结义', '涿郡', '张曼成 蒋钦 韩当 张宝', '撒豆成兵！'),
  chapter('黄巾之乱', '广宗', '廖化 周仓 于吉 潘凤 张曼成 张宝 张角', '黄天当立！'),
  chapter('会盟讨董', '汜水关', '何太后 李儒 高顺 张辽 蔡文姬 潘凤 华雄', '谁来送死！'),
  chapter('虎牢扬威', '虎牢关', '何太后 李儒 贾诩 张辽 华雄 高顺 吕布', '天下谁敌！'),
  chapter('连环妙计', '长安', '何太后 李儒 高顺 华雄 张辽 貂蝉 董卓', '顺我者昌！'),
  chapter('徐州易主', '徐州', '纪灵 袁术 貂蝉 张辽 陈宫 糜竺 高顺', '陷阵在此！'),
  chapter('濮阳争锋', '濮阳', '王异 左慈 纪灵 貂蝉 张辽 高顺 陈宫', '请君入瓮！'),
  chapter('辕门射戟', '小沛', '韩当 程普 黄盖 大乔 孙策 袁术 纪灵', '休想讲和！'),
  chapter('白门授首', '下邳', '袁术 貂蝉 张辽 高顺 陈宫 华佗 吕布', '赤兔何在！'),
  chapter('青梅论英', '许都', '李典 荀彧 郭嘉 许褚 夏侯惇 满宠 曹操', '英雄唯你我！'),
  chapter('千里单骑', '黄河渡', '李典 程昱 乐进 徐晃 曹仁 蔡文姬 夏侯惇', '留下再走！'),
  chapter('官渡鏖兵', '官渡', '刘表 颜良 文丑 甄姬 张郃 蔡文姬 袁绍', '四世三公！'),
  chapter('三顾茅庐', '新野', '曹洪 李典 乐进 于禁 荀彧 满宠 曹仁', '八门已闭！'),
  chapter('长坂救主', '当阳', '乐进 于禁 徐晃 许褚 曹仁 蔡文姬 张郃', '留下幼主！'),
  chapter('赤壁东风', '乌林', '程昱 于禁 徐晃 张辽 夏侯渊 荀彧 曹操', '借你东风！'),
  chapter('渭水割须', '潼关', '曹洪 贾诩 徐晃 夏侯渊 曹操 荀彧 许褚', '虎痴在此！'),
  chapter('西川定鼎', '葭萌关', '严颜 马岱 庞德 关平 魏延 法正 马超', '西凉马超！'),
  chapter('汉中称王', '定军山', '曹洪 王平 徐晃 张郃 司马懿 蔡文姬 夏侯渊', '来得太慢！'),
  chapter('水淹七军', '樊城', '于禁 徐晃 曹仁 张辽 甄姬 满宠 庞德', '抬棺而来！'),
  chapter('五丈秋风', '五丈原', '王双 王异 曹仁 张郃 邓艾 甄姬 司马懿', '老夫能等。'),
];

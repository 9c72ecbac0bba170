import type { MotifLook } from './look';

/** How a place or a feature is shown, and a shorter caption where its name is too long for an icon. */
type Sign = MotifLook & { caption?: string };

/** By the name that the tables give it. */
export const PLACE_SIGNS: Record<string, Sign> = {
  道具商城: { motif: 'bag' }, 英雄商城: { motif: 'helmet', dye: '#2f62a8' }, 远征商城: { motif: 'medal' },
  竞技商城: { motif: 'flag', dye: '#7a3ab0', sign: '威' }, 军团商城: { motif: 'flag', dye: '#2f8a76', sign: '团' }, 探宝商城: { motif: 'map' },
  精灵商城: { motif: 'gem' }, 神兵商城: { motif: 'sword' }, 锦囊商城: { motif: 'silkBag' }, 军团副本: { motif: 'shield', dye: '#2f8a76' },
  军团活跃: { motif: 'drum', dye: '#2f8a76' }, 军团援助: { motif: 'letter', sign: '援' }, 军团战: { motif: 'twinSwords' },
  军团红包: { motif: 'envelope' }, 军团祭祀: { motif: 'censer' }, 剧情副本: { motif: 'slips' }, 金币副本: { motif: 'coin' },
  经验副本: { motif: 'book' }, 英雄副本: { motif: 'helmet' }, 游历: { motif: 'gourd' }, 先知召唤: { motif: 'staff', dye: '#7a3ab0' },
  招募: { motif: 'tablet', sign: '募' }, 征收: { motif: 'chest' }, 试练塔: { motif: 'pagoda' }, 远征: { motif: 'glaive' },
  无尽试炼: { motif: 'trident', dye: '#7a3ab0' }, 竞技场: { motif: 'drum' }, 日常任务宝箱: { motif: 'chest', dye: '#2f6a8a', caption: '日常宝箱' },
  神兵副本: { motif: 'halberd' }, 锦囊副本: { motif: 'silkBag', dye: '#2f6a9a' }, 签到: { motif: 'scroll', sign: '签' },
  充值: { motif: 'ingot' }, VIP: { motif: 'crown' }, 装备背包: { motif: 'breastplate', dye: '#2f62a8' },
  成就任务: { motif: 'medal', dye: '#2f62a8', sign: '成' }, 祭祀坛: { motif: 'cauldron' }, 幸运寻宝: { motif: 'compass' },
  好友: { motif: 'wineCup' }, 武将背包: { motif: 'helmet', dye: '#2f8a4e' }, 高级寻宝: { motif: 'compass', dye: '#8d1d16' },
  将军府置换: { motif: 'jadeRing', dye: '#8a5ac8', caption: '武将置换' }, 群雄逐鹿: { motif: 'flag', sign: '鹿' },
  军团boss: { motif: 'axe', caption: '军团首领' }, 铜雀台: { motif: 'pagoda', dye: '#c8641e' }, 铁匠铺: { motif: 'hammer' },
  聊天: { motif: 'bell' }, 木牛商城: { motif: 'grain' }, 大汉皇陵: { motif: 'key' }, 祥瑞商城: { motif: 'peach' },
  限时招募: { motif: 'letter', dye: '#8d1d16', sign: '将' }, 跨服逐鹿: { motif: 'tigerTally' }, 九州秘境: { motif: 'purpleGourd' },
  搜寻神器: { motif: 'skyMirror' }, 神器列表: { motif: 'emperorSword' }, 神器宝阁: { motif: 'key', dye: '#3a8ad8' },
  神器界面: { motif: 'zither' }, 新将招募: { motif: 'wineJar', dye: '#3f7a4a', sign: '梅' },

  VIP特权: { motif: 'crown' }, 擂台: { motif: 'drum' }, 日常副本: { motif: 'trident' }, 军团: { motif: 'flag', dye: '#2f8a76', sign: '团' },
  太庙: { motif: 'cauldron' }, 将军府: { motif: 'tigerTally' }, 锦囊: { motif: 'silkBag' }, 宝器: { motif: 'seal' }, 神器: { motif: 'emperorSword' },
};

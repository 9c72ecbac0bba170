import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { PropsConst } from '../../player/items/PropsConst';

interface ShopCurrency {
  baseId: number;
  /** What the player is told who has too little of it. */
  lack: string;
}

/** What the shops take, by the labels of prices. */
const SHOP_CURRENCIES: Readonly<Record<string, ShopCurrency>> = {
  gold: { baseId: PropsConst.BASE_ID_GOLD, lack: '元宝不足' },
  coin: { baseId: PropsConst.BASE_ID_ICON, lack: '铜币不足' },
  hero_soul: { baseId: PropsConst.BASE_ID_HERO_SOUL, lack: '将魂不足' },
  exploit: { baseId: PropsConst.BASE_ID_EXPLOIT, lack: '战功不足' },
  prestige: { baseId: PropsConst.BASE_ID_PRESTIGE, lack: '名望不足' },
  contribution: { baseId: PropsConst.BASE_ID_CONTRIBUTION, lack: '军团贡献不足' },
  explore: { baseId: PropsConst.BASE_ID_EXPLORE, lack: '寻宝积分不足' },
  artifact_soul: { baseId: PropsConst.BASE_ID_ARTIFACT_SOUL, lack: '兵魂不足' },
  strategy: { baseId: PropsConst.BASE_ID_STRATEGY, lack: '谋略不足' },
  zl_score: { baseId: PropsConst.BASE_ID_ZL_SCORE, lack: '逐鹿积分不足' },
};

/** A server may ask for something else: nobody has any of it. */
const UNKNOWN: ShopCurrency = { baseId: 0, lack: '材料不足' };

export const shopCurrency = (label: string): ShopCurrency => SHOP_CURRENCIES[label] ?? UNKNOWN;

/** How goods show their price, and by how much it is lower than usual. */
export const pricedIn = (currency: string, discount: number) => ({
  icon: GlobalCtrl.getInstance().getAssetsImgByLabel(currency),
  purse: shopCurrency(currency).baseId,
  badge: discount > 0 ? `${discount}折` : '',
});

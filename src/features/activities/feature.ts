import type { GameFeature } from '../../player/main/doors';
import { EShowType } from '../../player/main/goldDraws';
import { EActivityId } from '../../player/main/NCityConst';
import { activityMessages } from './activityMessages';
import { activityIds, activityStatus } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';
import { isOpenOrSaysSo } from './festivals/FestivalCtrl';
import { festivalMessages } from './festivals/festivalMessages';
import { MidAutumnActivityCtrl } from './festivals/MidAutumnActivityCtrl';
import { PropitiousActivityCtrl } from './festivals/PropitiousActivityCtrl';
import { SwingGiftCtrl } from './festivals/SwingGiftCtrl';
import { fundMessages } from './funds/fundMessages';
import { OverFlowFundsCtrl } from './funds/OverFlowFundsCtrl';
import { NewbieActivityCtrl } from './newcomer/NewbieActivityCtrl';
import { newcomerMessages } from './newcomer/newcomerMessages';

const ctrl = () => DesenoActivityCtrl.getInstance();
const spring = () => SwingGiftCtrl.getInstance();
const openSpring = () => spring().showSwingGiftMainUi();
const moon = () => MidAutumnActivityCtrl.getInstance();
const beast = () => PropitiousActivityCtrl.getInstance();
const openFunds = () => OverFlowFundsCtrl.getInstance().openFlowFundsMainView();

/** To the silk bags that can be drawn now, in a window that has them. */
function openKits(): void {
  const { activity_id2001, activity_id2002 } = activityIds;
  if (ctrl().getCurlModel().getActivityStatus(activity_id2002) === activityStatus.open) {
    moon().openMidAutumnActivityUi(3);
  } else if (isOpenOrSaysSo(activity_id2001)) spring().showSwingGiftMainUi(3);
}

/** What gold buys beside heroes. */
const HEROES = { goods: '武将经验', gift: '次招募' };

export const feature: GameFeature = {
  controllers: {
    DesenoActivityCtrl,
    NewbieActivityCtrl,
    OverFlowFundsCtrl,
    SwingGiftCtrl,
    MidAutumnActivityCtrl,
    PropitiousActivityCtrl,
  },
  messages: [activityMessages, festivalMessages, fundMessages, newcomerMessages],
  doors: {
    icons: {
      [EActivityId.LimitedTimeActivities]: () => ctrl().openDesenoActivityUi(),
      [EActivityId.premiumFund]: openFunds,
      [EActivityId.noobActivities]: () => NewbieActivityCtrl.getInstance().openNewbieActivityView(),
      [EActivityId.autumnGift]: openSpring,
      [EActivityId.singDrinking]: openSpring,
      [EActivityId.jingShop]: () => spring().openLimitDiscountUi(),
      [EActivityId.zhongqiuActivity]: () => moon().openMidAutumnActivityUi(),
      [EActivityId.propitiousActivity]: () => beast().openPropitiousActivityUi(),
      [EActivityId.propitiousMoney]: () => beast().openPropitiousActivityLuckyBagUi(),
    },
    links: {
      5: openFunds,
      9: () => isOpenOrSaysSo(activityIds.activity_id1101) && openSpring(),
      12: openKits,
      13: () => isOpenOrSaysSo(activityIds.activity_id2801) && spring().showSwingGiftMainUi(2),
    },
    goldDraws: {
      [EShowType.heroRecruit]: { ...HEROES, draw: (times) => spring().send19037(times) },
      [EShowType.heroRecruitNew]: { ...HEROES, draw: (times) => spring().send19079(times) },
      [EShowType.kit]: { goods: '武将经验', gift: '枚东汉秘宝', draw: (times) => moon().send19056(times) },
      [EShowType.godAnimalShootUp]: { goods: '锻器石', gift: '次宝阁抽取次数', draw: (times) => ctrl().send19072(times) },
    },
    ways: {
      47: () => ctrl().openCycleExchangeShopMainUi(activityIds.activity_id103),
      49: () => beast().openPropitiousActivityShopMainUi(),
      50: () => isOpenOrSaysSo(activityIds.activity_id1102) && moon().selectTab(2),
      55: () => isOpenOrSaysSo(activityIds.activity_id2501) && moon().selectTab(4),
      57: () => isOpenOrSaysSo(activityIds.activity_id2801) && spring().selectTab(2),
    },
  },
};

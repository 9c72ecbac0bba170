import { TaxesLevyUi } from '../activities/taxes/TaxesLevyUi';
import { ViewConst } from '../core/views/ViewConst';
import { ViewLoadUi } from '../core/views/ViewLoadUi';
import type { ViewClass } from '../core/views/ViewUiBase';
import { CityMainUi } from '../mainscreen/city/CityMainUi';
import { WQSAwardUi } from '../mainscreen/city/WQSAwardUi';
import { MainUpUi } from '../mainscreen/MainUpUi';
import { DisconnectUi } from '../platform/DisconnectUi';
import { GmUi } from '../platform/gm/GmUi';
import { HgModelTest } from '../platform/gm/HgModelTest';
import { LoadUi } from '../platform/LoadUi';
import { LoginBgUi } from '../platform/LoginBgUi';
import { LoginUi } from '../platform/LoginUi';
import { NoticeSystemUi } from '../platform/notice/NoticeSystemUi';
import { ReconnectUi } from '../platform/ReconnectUi';
import { SelectServerUi } from '../platform/SelectServerUi';
import { ServerListUi } from '../platform/ServerListUi';
import { UpdateUi } from '../platform/update/UpdateUi';
import { ComNormalAlertUi } from '../common/alert/ComNormalAlertUi';
import { BackpackCtrl } from '../player/bag/BackpackCtrl';
import { BackpackBatchUseUi } from '../bag/BackpackBatchUseUi';
import { BackpackDebrisCompoundUi } from '../bag/BackpackDebrisCompoundUi';
import { BackpackDebrisTipsUi } from '../bag/BackpackDebrisTipsUi';
import { BackpackGiftSelectUi } from '../bag/BackpackGiftSelectUi';
import { BackpackNormalItemTips } from '../bag/BackpackNormalItemTips';
import { BackpackSellAlertUi } from '../bag/BackpackSellAlertUi';
import { BackpackSellGoodsUi } from '../bag/BackpackSellGoodsUi';
import { BackpackSellSettingUi } from '../bag/BackpackSellSettingUi';
import { BackpackSystemUi } from '../bag/BackpackSystemUi';
import { ChangePowerUi } from '../player/power/ChangePowerUi';
import { BackpackGetAwardTipsUi } from '../player/rewards/BackpackGetAwardTipsUi';
import { ComAwardPreUi } from '../player/rewards/ComAwardPreUi';
import { RoleInfoUi } from '../social/profile/RoleInfoUi';
import { CombinationSkillTips } from '../player/tips/CombinationSkillTips';
import { EquipTips } from '../player/tips/EquipTips';
import { SealTips } from '../player/tips/SealTips';
import { ShenBingTips } from '../player/tips/ShenBingTips';
import { SilkTips } from '../player/tips/SilkTips';
import { SkillTips } from '../player/tips/SkillTips';
import { StringTips } from '../player/tips/StringTips';
import { TalentTips } from '../player/tips/TalentTips';
import { WorldLevelTips } from '../player/tips/WorldLevelTips';
import { TipsCtrl } from '../player/tips/TipsCtrl';

/** Every view that is built, in the order of `ViewConst`. */
export const mapClass: ReadonlyMap<string, ViewClass> = new Map<string, ViewClass>([
  [ViewConst.viewLoadUi, ViewLoadUi],
  // Platform, login and update
  [ViewConst.loginBgUi, LoginBgUi],
  [ViewConst.loginUi, LoginUi],
  [ViewConst.loadUi, LoadUi],
  [ViewConst.noticeSystemUi, NoticeSystemUi],
  [ViewConst.gmUi, GmUi],
  [ViewConst.selectServerUi, SelectServerUi],
  [ViewConst.serverListUi, ServerListUi],
  [ViewConst.updateUi, UpdateUi],
  [ViewConst.hgModelTest, HgModelTest],
  [ViewConst.disconnectUi, DisconnectUi],
  [ViewConst.reconnectUi, ReconnectUi],
  // Player, items and shared UI kit
  [ViewConst.backpackSystemUi, BackpackSystemUi],
  [ViewConst.backpackNormalItemTips, BackpackNormalItemTips],
  [ViewConst.backpackBatchUseUi, BackpackBatchUseUi],
  [ViewConst.backpackSellGoodsUi, BackpackSellGoodsUi],
  [ViewConst.backpackDebrisTipsUi, BackpackDebrisTipsUi],
  [ViewConst.backpackDebrisCompoundUi, BackpackDebrisCompoundUi],
  [ViewConst.backpackGetAwardTipsUi, BackpackGetAwardTipsUi],
  [ViewConst.backpackSellSettingUi, BackpackSellSettingUi],
  [ViewConst.backpackSellAlertUi, BackpackSellAlertUi],
  [ViewConst.backpackGiftSelectUi, BackpackGiftSelectUi],
  [ViewConst.roleInfoUi, RoleInfoUi],
  [ViewConst.aletNormalUi, ComNormalAlertUi],
  [ViewConst.equipTips, EquipTips],
  [ViewConst.skillTips, SkillTips],
  [ViewConst.combinationSkillTips, CombinationSkillTips],
  [ViewConst.talentTips, TalentTips],
  [ViewConst.stringTips, StringTips],
  [ViewConst.shenBingTips, ShenBingTips],
  [ViewConst.silkTips, SilkTips],
  [ViewConst.worldLevelTips, WorldLevelTips],
  [ViewConst.sealTips, SealTips],
  [ViewConst.comAwardPreUi, ComAwardPreUi],
  [ViewConst.changePowerUi, ChangePowerUi],
  // Main screen, town and tutorial
  [ViewConst.mainUpUi, MainUpUi],
  [ViewConst.cityMainUi, CityMainUi],
  [ViewConst.wqsAwardUi, WQSAwardUi],
  // Activity hub
  [ViewConst.taxesLevyUi, TaxesLevyUi],
]);

/** Run once a view has been opened, by its id: fill it with what its controller knows, or ask for it. */
export const afterOpen: Record<string, () => void> = {
  [ViewConst.backpackSystemUi]: () => BackpackCtrl.getInstance().exeAfterBackpacSystemUi(),
  [ViewConst.equipTips]: () => TipsCtrl.getInstance().exeAfterEquipTipsUi(),
  [ViewConst.shenBingTips]: () => TipsCtrl.getInstance().exeAfterSbTipssUi(),
  [ViewConst.silkTips]: () => TipsCtrl.getInstance().exeAfterSilkTipssUi(),
  [ViewConst.sealTips]: () => TipsCtrl.getInstance().exeAfterSealTipssUi(),
};

/** How long the pictures of a closed window stay, where it isn't three minutes. */
export const releaseDelays: Record<string, number> = {
  [ViewConst.recruitUi]: 120_000,
  [ViewConst.chatMainUi]: 600_000,
  [ViewConst.shopUi]: 300_000,
  [ViewConst.heroSystemUi]: 30_000,
  [ViewConst.backpackSystemUi]: 30_000,
};

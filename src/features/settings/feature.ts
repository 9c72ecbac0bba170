import type { Feature } from '../../core/features';
import { ViewConst } from '../../core/views/ViewConst';
import { SettingCtrl } from '../../player/looks/SettingCtrl';
import { settingMessages } from '../../player/looks/settingMessages';

export const feature: Feature = {
  controllers: { SettingCtrl },
  messages: [settingMessages],
  afterOpen: { [ViewConst.serviceSettingUi]: () => SettingCtrl.getInstance().exeAfterServiceUi() },
};

import { ViewConst } from '../../core/views/ViewConst';
import { ChangeLookUi } from './ChangeLookUi';
import { ChangeNameUi } from './ChangeNameUi';
import { CommitBugUi } from './CommitBugUi';
import { ServiceSettingUi } from './ServiceSettingUi';
import { SettingUi } from './SettingUi';
import { SystemSettingUi } from './SystemSettingUi';

export const windows = {
  [ViewConst.settingUi]: SettingUi,
  [ViewConst.changeLookUi]: ChangeLookUi,
  [ViewConst.changNameUi]: ChangeNameUi,
  [ViewConst.systemSettingUi]: SystemSettingUi,
  [ViewConst.serviceSettingUi]: ServiceSettingUi,
  [ViewConst.commitBugUi]: CommitBugUi,
};

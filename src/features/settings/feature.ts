import type { Feature } from '../../core/features';
import { SettingCtrl } from '../../player/looks/SettingCtrl';
import { settingMessages } from '../../player/looks/settingMessages';

export const feature: Feature = { controllers: { SettingCtrl }, messages: [settingMessages] };

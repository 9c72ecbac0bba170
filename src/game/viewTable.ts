import { ViewConst } from '../core/views/ViewConst';
import { ViewLoadUi } from '../core/views/ViewLoadUi';
import type { ViewClass } from '../core/views/ViewUiBase';
import { DisconnectUi } from '../platform/DisconnectUi';
import { LoadUi } from '../platform/LoadUi';
import { LoginBgUi } from '../platform/LoginBgUi';
import { LoginUi } from '../platform/LoginUi';
import { ReconnectUi } from '../platform/ReconnectUi';
import { SelectServerUi } from '../platform/SelectServerUi';
import { ServerListUi } from '../platform/ServerListUi';
import { ComNormalAlertUi } from '../player/alert/ComNormalAlertUi';
import { ChangePowerUi } from '../player/power/ChangePowerUi';

/** Every view that is built, by its id. */
export const mapClass: ReadonlyMap<string, ViewClass> = new Map<string, ViewClass>([
  [ViewConst.viewLoadUi, ViewLoadUi],
  // Platform, login and update
  [ViewConst.loginBgUi, LoginBgUi],
  [ViewConst.loginUi, LoginUi],
  [ViewConst.loadUi, LoadUi],
  [ViewConst.selectServerUi, SelectServerUi],
  [ViewConst.serverListUi, ServerListUi],
  [ViewConst.disconnectUi, DisconnectUi],
  [ViewConst.reconnectUi, ReconnectUi],
  // Player, items and shared widgets
  [ViewConst.aletNormalUi, ComNormalAlertUi],
  [ViewConst.changePowerUi, ChangePowerUi],
]);

/** Run once a view has been opened, by its id: fill it with what its controller knows, or ask for it. */
export const afterOpen = (): Record<string, () => void> => ({});

/** How long the pictures of a closed window stay, where it isn't three minutes. */
export const releaseDelays: Record<string, number> = {
  [ViewConst.recruitUi]: 120_000,
  [ViewConst.chatMainUi]: 600_000,
  [ViewConst.shopUi]: 300_000,
  [ViewConst.heroSystemUi]: 30_000,
  [ViewConst.backpackSystemUi]: 30_000,
};

import { CtrlBase, type CtrlClass } from '../core/CtrlBase';

/** The hooks of a controller that the client runs on all of them at once, and the group of those that have one. */
export const GROUP_HOOKS = {
  register: 'registerNetListener',
  requestData: 'reqDataBeforeEnter',
  clearData: 'clearCtrlState',
  startAutoConnect: 'startAutoConnect',
  finishAutoConnect: 'finishAutoConnect',
} as const satisfies Record<string, keyof CtrlBase>;

export type ControllerGroup = keyof typeof GROUP_HOOKS;

const names = (text: string): readonly string[] => text.trim().split(/\s+/);

/** Who comes first, where the order matters. Everybody else with the group's hook follows. */
export const FIRST: Readonly<Partial<Record<ControllerGroup, readonly string[]>>> = {
  // Those who hear the same news: it reaches them in this order.
  register: names(`
    LoginCtrl BackpackCtrl FriendCtrl HeroCtrl GuildCtrl HangupCtrl DailyDungeonCtrl TravelCtrl EndlessTrialCtrl
    GeneralOfficeCtrl RechargeCtrl ChangePowerCtrl ArenaCtrl GuideCtrl CityCtrl GuildBossCtrl AdventureCtrl GodAnimalCtrl
  `),
  // The server gets their questions in this order, and answers so.
  requestData: names(`
    BackpackCtrl ShopCtrl EmailCtrl FriendCtrl HeroCtrl GuildCtrl HangupCtrl TravelCtrl WelfareCtrl RechargeCtrl
    EmbattleCtrl RecruitCtrl AchieveCtrl ExpeditionCtrl TaxesLevyCtrl CreateGiftCtrl RankCtrl VipCtrl ArenaCtrl
    SevenTargetCtrl SevenLoginCtrl DailyDungeonCtrl EndlessTrialCtrl DesenoActivityCtrl TreasureCtrl GuideCtrl SurveyCtrl
    SettingCtrl OverFlowFundsCtrl LimitedTimeGiftCtrl GuildWarCtrl NewbieActivityCtrl RoleCtrl GuildBossCtrl WarlordsCtrl
    AdventureCtrl WarlordsKfCtrl GodAnimalCtrl
  `),
  finishAutoConnect: names('HangupCtrl GuideCtrl GuildWarCtrl CreateGiftCtrl DesenoActivityCtrl WelfareCtrl'),
};

/** Whoever of these has something to do then, in order. */
export function inGroup(group: ControllerGroup, controllers: Readonly<Record<string, CtrlClass>>): CtrlClass[] {
  const hook = GROUP_HOOKS[group];
  const ordered = new Set([...(FIRST[group] ?? []), ...Object.keys(controllers)]);
  return [...ordered]
    .flatMap((name) => controllers[name] ?? [])
    .filter(({ prototype }) => prototype[hook] !== CtrlBase.prototype[hook]);
}

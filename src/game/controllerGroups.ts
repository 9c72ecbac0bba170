import type { CtrlBase } from '../core/CtrlBase';

/** The hooks of a controller that the client runs on all of them at once, and the group that each belongs to. */
export const GROUP_HOOKS = {
  register: 'registerNetListener',
  requestData: 'reqDataBeforeEnter',
  clearData: 'clearCtrlState',
  startAutoConnect: 'startAutoConnect',
  finishAutoConnect: 'finishAutoConnect',
} as const satisfies Record<string, keyof CtrlBase>;

export type ControllerGroup = keyof typeof GROUP_HOOKS;

const names = (text: string): readonly string[] => text.trim().split(/\s+/);

/** Who takes part in what, in the order in which they are called. At the login screen most aren't there and are passed over. */
export const controllerGroups: Readonly<Record<ControllerGroup, readonly string[]>> = {
  register: names(`
    LoginCtrl GlobalCtrl BackpackCtrl ShopCtrl EmailCtrl FriendCtrl FightCtrl RoleCtrl ChatCtrl HeroCtrl GuildCtrl
    CombCtrl HangupCtrl DailyDungeonCtrl EmbattleCtrl TravelCtrl EndlessTrialCtrl MarketCtrl HeroFuseCtrl WelfareCtrl
    GeneralOfficeCtrl RechargeCtrl RecruitCtrl AchieveCtrl ExpeditionCtrl ChangePowerCtrl TaxesLevyCtrl CreateGiftCtrl
    RankCtrl VipCtrl ArenaCtrl SevenTargetCtrl SevenLoginCtrl TreasureCtrl DesenoActivityCtrl GuideCtrl SettingCtrl
    CityCtrl SurveyCtrl GuildWarCtrl OverFlowFundsCtrl LimitedTimeGiftCtrl NewbieActivityCtrl WarlordsCtrl GuildBossCtrl
    SwingGiftCtrl ScsmCtrl MidAutumnActivityCtrl AdventureCtrl PropitiousActivityCtrl WarlordsKfCtrl CrossFightCtrl
    GodAnimalCtrl
  `),
  requestData: names(`
    BackpackCtrl ShopCtrl EmailCtrl FriendCtrl HeroCtrl GuildCtrl HangupCtrl TravelCtrl WelfareCtrl RechargeCtrl
    EmbattleCtrl RecruitCtrl AchieveCtrl ExpeditionCtrl TaxesLevyCtrl CreateGiftCtrl RankCtrl VipCtrl ArenaCtrl
    SevenTargetCtrl SevenLoginCtrl DailyDungeonCtrl EndlessTrialCtrl DesenoActivityCtrl TreasureCtrl GuideCtrl SurveyCtrl
    SettingCtrl OverFlowFundsCtrl LimitedTimeGiftCtrl GuildWarCtrl NewbieActivityCtrl RoleCtrl GuildBossCtrl WarlordsCtrl
    SwingGiftCtrl ChatCtrl AdventureCtrl PropitiousActivityCtrl WarlordsKfCtrl GodAnimalCtrl
  `),
  clearData: names(`
    GlobalCtrl RechargeCtrl FightCtrl ChatCtrl CreateGiftCtrl DesenoActivityCtrl EmailCtrl ExpeditionCtrl GuildCtrl
    NewbieActivityCtrl OverFlowFundsCtrl RankCtrl SettingCtrl SevenLoginCtrl SevenTargetCtrl ShopCtrl SurveyCtrl
    TaxesLevyCtrl TravelCtrl TreasureCtrl VipCtrl WarlordsCtrl WelfareCtrl BackpackCtrl HeroCtrl EmbattleCtrl GuildWarCtrl
    GuildBossCtrl HeroFuseCtrl EndlessTrialCtrl FriendCtrl DailyDungeonCtrl GeneralOfficeCtrl CityCtrl RoleCtrl RedCtrl
    AchieveCtrl RecruitCtrl ArenaCtrl HangupCtrl GuideCtrl SwingGiftCtrl ScsmCtrl MidAutumnActivityCtrl AdventureCtrl
    PropitiousActivityCtrl CombCtrl WarlordsKfCtrl GodAnimalCtrl LimitedTimeGiftCtrl
  `),
  startAutoConnect: names('HangupCtrl'),
  finishAutoConnect: names(
    'HangupCtrl GuideCtrl GuildWarCtrl CreateGiftCtrl DesenoActivityCtrl WelfareCtrl RecruitCtrl DailyDungeonCtrl EndlessTrialCtrl',
  ),
};

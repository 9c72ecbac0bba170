/**
 * The windows of which the world speaks: new levels, icons in the town and the news lead to them. What leads to any other is
 * left out. Whoever builds one more of those that are spoken of adds it here; a test tells when.
 */
export const OPEN_WINDOWS: readonly string[] = [
  'recruitUi',
  'combSystemUi',
  'resolveSystemUi',
  'generalOfficeSystemUi',
  'heroChoiceSilkUi',
  'heroSealCultivateUi',
  'dailyDungeonSysUi',
  'runningManUi',
  'fairyLandMainUi',
  'treasureUi',
  'endlesstrialUi',
  'rechargeHallUi',
  'welfareUi',
  'vipUi',
  'godAnimalUi',
  'guildMainUi',
  'travelUi',
  'expeditionUi',
  'arenaUi',
  'desenoActivityUi',
  'adventureMainUi',
  'warlordsMainUi',
  'warlordsKfMainUi',
];

export const isOpen = (window: string): boolean => OPEN_WINDOWS.includes(window);

import { expect, it } from 'vitest';
import { useGame } from '../../test/game';
import { embattleHelpType } from '../battle/formation/EmbattleConst';
import type { Ware } from '../features/activities/DesenoActivityConst';
import { DesenoActivityCtrl } from '../features/activities/DesenoActivityCtrl';
import { MidAutumnActivityCtrl } from '../features/activities/festivals/MidAutumnActivityCtrl';
import { PropitiousActivityCtrl } from '../features/activities/festivals/PropitiousActivityCtrl';
import { AdventureCtrl } from '../features/adventure/AdventureCtrl';
import { ETombShop, type TombWare } from '../features/adventure/encounterRecords';
import { GodAnimalCtrl } from '../features/artifacts/GodAnimalCtrl';
import { DailyDungeonCtrl } from '../features/dungeons/DailyDungeonCtrl';
import { EPrayer } from '../features/expedition/ExpeditionConst';
import { ExpeditionCtrl } from '../features/expedition/ExpeditionCtrl';
import { SevenTargetCtrl } from '../features/firstWeek/SevenTargetCtrl';
import { Positions } from '../features/guild/GuildConst';
import { GuildCtrl } from '../features/guild/GuildCtrl';
import { refreshShopType, shopType } from '../features/shops/ShopConst';
import { ShopCtrl } from '../features/shops/ShopCtrl';
import { TaxesLevyCtrl } from '../features/taxes/TaxesLevyCtrl';
import { EndlessTrialCtrl } from '../features/trial/EndlessTrialCtrl';
import { int64 } from '../net/int64';
import { HeroCtrl } from '../player/heroes/HeroCtrl';
import { RechargeCtrl } from '../player/payments/RechargeCtrl';
import { WelfareCtrl } from '../player/payments/WelfareCtrl';
import './game';

const log = useGame({});

const HERO = 1;
const MARKET = 104;
const { treasury, met, called } = ETombShop;
const sold = (shop: ETombShop, aid: number) =>
  AdventureCtrl.getInstance().merchants.buy({ shop, goods: { aid }, slab: 7 } as TombWare);
const place = (id: number) => {
  GodAnimalCtrl.getInstance().openAnimalListUi(id);
  GodAnimalCtrl.getInstance().send31307(id);
};

it.each<[string, number, (thing: number, count: number) => unknown]>([
  ['levies', 30702, (tier) => TaxesLevyCtrl.getInstance().send30702(tier)],
  ['silk bags that come off', 20031, (pos) => HeroCtrl.getInstance().silks.send20031(HERO, pos)],
  ['places for artifacts', 31307, place],
  ['artifacts that leave theirs', 31309, (id) => GodAnimalCtrl.getInstance().send31309(id)],
  ['artifacts that gain a star', 31304, (id) => GodAnimalCtrl.getInstance().send31304(id)],
  ['wares in the treasury', 11062, (aid) => sold(treasury, aid)],
  ['wares of a merchant', 11068, (aid) => sold(met, aid)],
  ['wares of one who was called', 11083, (aid) => sold(called, aid)],
  ['goods in a shop', 12101, (id, count) => ShopCtrl.getInstance().send12101(shopType.Normal, id, count)],
  ['goods in the bazaar', 12111, (pos) => ShopCtrl.getInstance().send12111(refreshShopType.Spirit, pos)],
  [
    'goods for tokens',
    19025,
    (shop_id, count) => DesenoActivityCtrl.getInstance().send19025({ activity_id: MARKET, shop_id } as Ware, count),
  ],
  ['goods for silk points', 19059, (id, count) => MidAutumnActivityCtrl.getInstance().send19059(id, count)],
  ['goods for the beast’s points', 19067, (id, count) => PropitiousActivityCtrl.getInstance().send19067(id, count)],
  ['cups for the beast', 19062, (kind) => PropitiousActivityCtrl.getInstance().send19062(kind, 1)],
  ['the first week’s bargains', 30906, (id) => SevenTargetCtrl.getInstance().send30906(id)],
  ['growth gifts', 30117, (id) => WelfareCtrl.getInstance().send30117(id)],
  ['growth gifts for gold', 30119, (id) => WelfareCtrl.getInstance().send30119(id)],
  ['privileges', 31002, (id) => WelfareCtrl.getInstance().send31002(id)],
  ['products', 10110, (id) => RechargeCtrl.getInstance().rechargeMoney(id)],
  ['friends’ heroes', 14022, (id) => EndlessTrialCtrl.getInstance().send14022(embattleHelpType.emdless, int64.from(id))],
  ['wounded heroes', 11047, (id) => ExpeditionCtrl.getInstance().send11047(EPrayer.heal, id)],
  ['stages to sweep', 11005, (id) => DailyDungeonCtrl.getInstance().send11005(id)],
  ['members to promote', 18008, (id) => GuildCtrl.getInstance().send18008Msg(int64.from(id), Positions.Elder)],
  ['members to expel', 18009, (id) => GuildCtrl.getInstance().send18009Msg(int64.from(id))],
  ['careers', 18031, (career) => GuildCtrl.getInstance().skills.send18031Msg(career)],
])('of several %s each is asked for at once, and none twice before its answer', (_, id, take) => {
  [1, 1, 2, 3, 2].forEach((thing, i) => take(thing, i + 1));
  expect(log.sent.map(([one]) => one)).toEqual([id, id, id]);
});

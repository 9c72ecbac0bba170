import { describe, expect, it, vi } from 'vitest';
import { contentOf } from '../../../sandbox/world/tables';
import '../../../test/doors';
import { goods, heard, messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { RoleInfo } from '../../common/global/RoleInfo';
import { ViewConst } from '../../core/views/ViewConst';
import { NetMgr } from '../../net/NetMgr';
import { IEquipAttrType } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { ownHeroSchema } from '../../player/heroes/heroMessages';
import { tapHero } from '../../player/heroes/heroTaps';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { EWayType } from '../../player/tips/TipsConst';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { tapGoods } from '../../player/widgets/goodsTap';
import { ShopCtrl } from '../shops/ShopCtrl';
import { GeneraloConst } from './GeneraloConst';
import { GeneralOfficeCtrl } from './GeneralOfficeCtrl';
import { GeneralOfficeMetathesisUi } from './GeneralOfficeMetathesisUi';
import { GeneralOfficeSummonUi } from './GeneralOfficeSummonUi';
import { GeneralShopBuyGoodsUi } from './GeneralShopBuyGoodsUi';
import { HeroInfoTipsUi } from './HeroInfoTipsUi';

const office = GeneralOfficeCtrl.getInstance();
const TABLES = [
  'item_data',
  'hero_data',
  'hero_talent_data',
  'general_data',
  'shop_data',
  'hero_weapon_data',
  'hero_eqm_data',
  'hero_seal_data',
];
const log = useGame(
  Object.fromEntries(TABLES.map((name) => [name, contentOf(name)])),
  office,
  ShopCtrl.getInstance(),
  HeroCtrl.getInstance(),
  BackpackCtrl.getInstance(),
);
const views = useViews();
const pass = useTime();

const sent = () => log.sent.splice(0).map(([id, data]) => [id, ...Object.values(data as object)]);
const role = (values: Partial<RoleInfo>) => (RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), values));

describe('a summon', () => {
  const succeed = () => {
    receive(17021, { notice_type: 5, list: [{ base_id: 104010, num: 30 }] });
    receive(30301, { res: 1, msg: '' });
  };

  it('goes out once, until it was answered or the connection was lost', () => {
    for (const realm of [1, 2]) office.send30301(realm);
    office.clickAgain();
    expect(sent()).toEqual([[30301, 1]]);
    receive(30301, { res: 0, msg: '招贤令不足' });
    for (const realm of [3, 4]) office.send30301(realm);
    NetMgr.getInstance().forgetRequests();
    office.clickAgain();
    expect([sent(), log.tips]).toEqual([
      [
        [30301, 3],
        [30301, 3],
      ],
      ['招贤令不足'],
    ]);
  });

  it('shows its reward when the fire has burst; a repeated one shows it at once', () => {
    const { zhaohuanBtn, item1, maskGroup } = views.show(GeneralOfficeSummonUi, '');
    tap(zhaohuanBtn);
    expect([sent(), log.tips]).toEqual([[], ['请先选择一个国家']]);
    tap(item1);
    tap(zhaohuanBtn);
    succeed();
    pass(16, 900);
    expect([sent(), maskGroup.visible, log.opened]).toEqual([[[30301, 2]], true, []]);
    pass(200);
    expect([maskGroup.visible, log.opened]).toEqual([false, [ViewConst.backpackGetAwardTipsUi]]);

    office.clickAgain();
    succeed();
    expect([maskGroup.visible, log.opened.length]).toEqual([false, 2]);

    // A refused repeat doesn't make the next summon one.
    office.clickAgain();
    receive(30301, { res: 0, msg: '招贤令不足' });
    tap(zhaohuanBtn);
    succeed();
    expect([maskGroup.visible, log.opened.length]).toEqual([true, 2]);
  });
});

describe('the exchange', () => {
  const hero = (id: number, values: object = {}) =>
    messageWith(ownHeroSchema, { id, base_id: 105020, realm: 1, career: 1, star: 5, lev: 60, ...values });
  const roster = (...list: ReturnType<typeof hero>[]) => receive(20000, { list, max_num: 100, buy_count: 0 });

  it('is open to heroes of four and five stars whom nothing holds', () => {
    const held = [
      { star: 3 },
      { star: 6 },
      { lock_status: 1 },
      { replace_status: 1 },
      { arena_status: 1 },
      { field_list: [{ type: 1 }] },
      { field_list: [{ type: 6 }] },
      { realm: 2 },
    ];
    const free = [{ star: 4 }, { star: 5 }, { field_list: [{ type: 2 }] }];
    roster(...[...held, ...free].map((values, i) => hero(i + 1, values)));
    expect([1, 2].map((realm) => office.getHeroDataByRealm(realm).map(({ id }) => id))).toEqual([[10, 11, 9], [8]]);
  });

  it('shows who goes and who is proposed, and offers what can be done', () => {
    role({});
    roster(hero(1), hero(2, { star: 4 }));
    receive(17000, { storagetype: 2, items: [goods(1, GeneraloConst.ZHI_HUAN_YU_ID, 20)] });
    const page = views.show(GeneralOfficeMetathesisUi, '');
    const { leftItem, rightItem, btnGroup, costLabel, zhihuanBtn } = page;
    const seen = () => [
      leftItem.infoGroup.visible ? leftItem.nameLabel.text : leftItem.markImg.visible && '!',
      rightItem.infoGroup.visible ? rightItem.nameLabel.text : rightItem.markImg.visible && '?',
      [btnGroup, leftItem.quxiaoBtn, rightItem.baocunBtn].map(({ visible }) => visible),
    ];
    expect(seen()).toEqual([false, false, [false, false, false]]);
    receive(30302, { res: 1, msg: '', change_list: [] });
    expect(seen()).toEqual(['!', false, [false, false, false]]);

    const pick = (id: number) => office.clickHeroItem(HeroCtrl.getInstance().getHeroDataByHeroId(id)!);
    pick(1);
    pass(16, 200);
    pick(2);
    pass(16, 200);
    expect(seen()[0]).toBe('!');
    pass(150);
    expect([costLabel.text, costLabel.isShort]).toEqual(['20', false]);
    sent();
    pick(1);
    tap(zhihuanBtn);
    expect(sent(), 'the price is still that of the hero before').toEqual([]);
    receive(30302, { res: 1, msg: '', change_list: [] });
    pass(16, 350);
    expect([...seen(), costLabel.text, costLabel.isShort]).toEqual(['', '?', [true, false, false], '100', true]);

    sent();
    for (const _ of [1, 2]) tap(zhihuanBtn);
    expect(sent()).toEqual([[30303, 1]]);
    receive(30303, { res: 1, msg: '', id: 1, base_id: 105010 });
    expect(seen()).toEqual(['', '曹操', [false, true, true]]);
    pick(2);
    expect(log.tips).toEqual(['请先保存或者取消当前置换的武将信息']);
    tap(rightItem.baocunBtn);
    expect(sent()).toEqual([[30304, 1]]);
    receive(30304, { res: 1, msg: '', id: 1 });
    expect(seen()).toEqual(['', '?', [true, false, false]]);

    page.showAnew();
    receive(30302, { res: 1, msg: '', change_list: [] });
    expect(seen()[0], 'a lost connection changes nothing').toBe('');
    page.onShow();
    receive(30302, { res: 1, msg: '', change_list: [] });
    expect(seen()[0], 'nobody is picked yet when the player comes back').toBe('!');
  });
});

it('fragments are bought in any number, once for each answer', () => {
  role({ lev: 20 });
  const counts = [0, 1, 4].map((realm) => office.getShopDataByRealm(realm).length);
  expect(counts).toEqual([64, 16, 16]);
  const dialog = views.show(GeneralShopBuyGoodsUi, ViewConst.generalShopBuyGoodsUi);
  office.clickShopItem(office.getShopDataByRealm(1)[0]);
  tap(dialog.numberBar.btn4);
  tap(dialog.numberBar.btn3);
  expect([dialog.priceLabel.text, dialog.buyBtn.label]).toEqual([String(12 * 45), '购 买']);
  for (const _ of [1, 2]) tap(dialog.buyBtn);
  expect(sent()).toEqual([[12101, 601, 601001, 12, 0]]);
  receive(12199, { code: 1002024 });
  tap(dialog.buyBtn);
  expect([sent().length, log.closed]).toEqual([1, []]);
  const counted = { today_buy_count: 12, total_buy_count: 12, week_buy_count: 12 };
  receive(12101, { type: 601, id: 601001, num: 12, use_type: 0, ...counted });
  expect(log.closed).toEqual([ViewConst.generalShopBuyGoodsUi]);
  office.startAutoConnect();
  expect(log.closed).toHaveLength(1);
  tap(dialog.buyBtn);
  office.startAutoConnect();
  expect(log.closed, 'whether it was bought shows in the bag').toHaveLength(2);
});

it('the office opens at level 20, on the page that was asked for', () => {
  role({ lev: 19 });
  office.openGeneralOfficeSystemUi(1);
  expect([log.opened, log.tips]).toEqual([[], ['角色20级开启']]);
  role({ lev: 20 });
  const pages = heard(office, GeneraloConst.SET_GENERAL_PAGE_INDEX);
  office.openGeneralOfficeSystemUi(1);
  office.exeAfterOfficeUi();
  expect([log.opened, pages]).toEqual([[ViewConst.generalOfficeSystemUi], [[GeneraloConst.SET_GENERAL_PAGE_INDEX, 1]]]);
});

it('a hero of the catalogue is shown as it is told, or as far as its stars allow', () => {
  const shown = (isRaised: boolean) => {
    const { lev, curStage, maxStage, talent_num, attrList, power } = office.getIHeroTipsData(
      { base_id: 205040, star: 5, stage: 0, lev: 1 },
      isRaised,
    )!;
    return { lev, curStage, maxStage, talent_num, keys: attrList.map(({ key }) => key), isStrong: power > 50_000 };
  };
  const keys = [13, 11, 29, 30];
  expect([shown(false), shown(true)]).toEqual([
    { lev: 1, curStage: 0, maxStage: 5, talent_num: 0, keys, isStrong: false },
    { lev: 120, curStage: 5, maxStage: 5, talent_num: 5, keys, isStrong: true },
  ]);
  office.openHeroInfoTipsUi(office.getIHeroTipsData({ base_id: 7 }));
  expect(log.opened).toEqual([]);
});

it('the popup grows with what is known of the gear', () => {
  const seal = { id: 91, base_id: 6001030, pos: 2, exattr: [] };
  const sword = { id: 92, base_id: 5001010, pos: 1, exattr: [] };
  const owned = (gear: object) =>
    office.getIHeroTipsDataByScmdData(
      HeroCtrl.getInstance().get20001Data(messageWith(ownHeroSchema, { base_id: 205040, career: 1, star: 5, ...gear })),
    );
  const popup = views.show(HeroInfoTipsUi, ViewConst.heroInfoTipsUi);
  const { specialGroup, equipGroup, silkGroup, weaponGroup, sealGroup, equipItem0, equipItem1 } = popup.gear;
  const seen = [
    office.getIHeroTipsData({ base_id: 205040 }),
    office.getIHeroTipsData({ base_id: 204010 }),
    owned({}),
    owned({ jinnang_list: [1, 2, 3].map((pos) => ({ id: pos, base_id: 9030010 + pos * 10, pos, exattr: [] })) }),
    owned({ seal_list: [seal], eqm_list: [sword] }),
  ].map((hero) => {
    office.sendEvent(GeneraloConst.SET_HERO_INFO_TIPS_DATA, hero!);
    popup.stage!.validateNow();
    const rows = [specialGroup, equipGroup, silkGroup, popup.gthBtn].map(({ visible }) => visible);
    return [...rows, popup.group.height];
  });
  expect(seen).toEqual([
    [true, false, false, false, 570],
    [false, false, false, false, 410],
    [false, true, false, true, 565],
    [false, true, true, true, 780],
    [true, true, false, true, 725],
  ]);
  expect([weaponGroup.visible, sealGroup.visible]).toEqual([false, true]);
  expect([equipItem0, equipItem1].map(({ equipTypeIcon }) => equipTypeIcon.visible)).toEqual([false, true]);
});

it("the popup's seals name what their own wearer has mastered, though one of the player's heroes has his number", () => {
  receive(20000, { list: [messageWith(ownHeroSchema, { id: 5, base_id: 205010 })], max_num: 100, buy_count: 0 });
  const exattr = [{ type: IEquipAttrType.ex_hero_seal_stren, target: 0, value: 30, desc: '' }];
  const seal_list = [1, 2].map((pos) => ({ id: pos, base_id: 6001030, pos, exattr }));
  const his = HeroCtrl.getInstance().get20001Data(messageWith(ownHeroSchema, { id: 5, base_id: 205040, seal_list }));
  const popup = views.show(HeroInfoTipsUi, ViewConst.heroInfoTipsUi);
  office.sendEvent(GeneraloConst.SET_HERO_INFO_TIPS_DATA, office.getIHeroTipsDataByScmdData(his)!);
  const tip = vi.spyOn(TipsCtrl.getInstance(), 'showSealTips').mockImplementation(() => {});
  tap(popup.gear.sealItem0.upGroup);
  expect(tip.mock.calls[0][0]!.streng_ds_lev).toBeGreaterThan(0);
});

it('whole heroes among goods, and the heroes of other players, open in the popup', () => {
  const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(205040)!;
  tapGoods({ goods: { base_id: 205040 }, row, wayType: EWayType.normal, weapon: undefined, isHero: true });
  tapHero(HeroCtrl.getInstance().get20001Data(messageWith(ownHeroSchema, { base_id: 205040 })), EWayType.roleInfoUi, false);
  expect(log.opened).toEqual([ViewConst.heroInfoTipsUi, ViewConst.heroInfoTipsUi]);
});

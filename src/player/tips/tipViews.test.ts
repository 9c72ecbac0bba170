/*
 * Tests the tips through the path the game uses: a view is shown, TipsCtrl sends it a record, and
 * the test reads labels, buttons and positions. The tables are small ones made for this purpose,
 * and the log holds the messages sent and the views closed. Each tip is created before its record
 * is sent, because it gets the record by listening for an event.
 */
import { describe, expect, it } from 'vitest';
import { catalogue, goods, receive, useGame } from '../../../test/game';
import { tap, useViews } from '../../../test/views';
import { ViewConst } from '../../core/views/ViewConst';
import { BackpackConst } from '../bag/BackpackConst';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { EquipTips } from './EquipTips';
import type { EquipTipsAttrNodes } from './EquipTipsAttrNodes';
import { SealTips } from './SealTips';
import { ShenBingTips } from './ShenBingTips';
import { SilkTips } from './SilkTips';
import { StringTips } from './StringTips';
import { TalentTips } from './TalentTips';
import { TIP_MARGIN } from './tipFrame';
import { EWayType, TipsConst, tipsType } from './TipsConst';
import { TipsCtrl } from './TipsCtrl';
import { WorldLevelTips } from './WorldLevelTips';

const tips = TipsCtrl.getInstance();
const bag = BackpackCtrl.getInstance();
const [SWORD, RING, BLADE, PLAN, DRUM] = [10, 11, 12, 13, 14];
const bonus = (num: number, attr: Record<string, string>) => ({ suit_id: 1, num, attr });

/**
 * The set's bonuses stand here in the order 4, 2, 3 pieces, while the test of the set expects them
 * as 2, 3, 4. RING has no entry in suitMap and so serves as the piece without a set.
 */
const log = useGame(
  {
    item_data: catalogue({
      [SWORD]: { group: 3, type: 1, attr: { 13: '100' } },
      [RING]: { group: 3, type: 4, attr: { 13: '100', 51: '250' } },
      [BLADE]: { group: 11, desc: 'sharp' },
      [PLAN]: { group: 5 },
      [DRUM]: { group: 22, type: 1 },
    }),
    hero_eqm_data: {
      suitMap: { [SWORD]: { suit_id: 1 } },
      suitBase: { 1: { name: 'set' } },
      suitAttr: { 1: bonus(4, { 13: '9' }), 2: bonus(2, { 11: '5' }), 3: bonus(3, { 51: '150', 53: '100' }) },
    },
    hero_seal_data: { 1: { [DRUM]: { max_lev: 30, max_refine_lev: 18 } }, 2: {}, 3: {}, 4: {}, 5: {} },
    hero_jinnang_data: { infoBase: { [PLAN]: { fc: 700 } }, desc: {} },
  },
  bag,
);

const views = useViews();

describe('equipment', () => {
  function open(base_id: number, wayType?: EWayType, suitNum?: number) {
    const tip = views.show(EquipTips, ViewConst.equipTips);
    // The assertion holds because goods gives an item with a base_id. The way and the number of
    // worn pieces are not part of what getEquipTipsDataByData returns, so they are added here.
    tips.showEquipTips({ ...tips.getEquipTipsDataByData(goods(7, base_id))!, wayType, suitNum });
    return { tip, blocks: tip.attrGroup.children as EquipTipsAttrNodes[] };
  }

  it('a set tells how much of it is worn and what that brings', () => {
    const {
      blocks: [piece, set],
    } = open(SWORD, EWayType.normal, 3);
    expect(piece.baseValueLabel.text).toBe('攻击：100');
    expect(set.tzTitleLabel.text).toBe('set(3/4)');
    const rows = [
      [set.attrValueLabel1, set.descLabel1],
      [set.attrValueLabel2, set.descLabel2],
      [set.attrValueLabel3, set.descLabel3],
    ];
    // With 3 pieces worn, the bonuses for 2 and 3 have the style of active ones and the one for 4
    // has the other style. Values of the percentage attributes are hundredths: 150 reads 1.5% and
    // 100 reads 1%.
    expect(rows.map(([value, when]) => [value.text, when.text, value.styleName])).toEqual([
      ['生命：5', '（2件激活）', 'newfontStyle28'],
      ['生命加成：1.5%  攻击加成：1%', '（3件激活）', 'newfontStyle28'],
      ['攻击：9', '（4件激活）', 'newfontStyle2'],
    ]);
  });

  it('a piece of no set says all that it gives', () => {
    const { blocks } = open(RING);
    // A single block is expected, so the part about the set must be missing altogether, not just
    // empty.
    expect(blocks.map(({ baseValueLabel }) => baseValueLabel.text)).toEqual(['攻击：100\n生命加成：2.5%']);
  });

  it.each([
    [EWayType.backpack, true],
    [EWayType.normal, false],
    [undefined, false],
  ])('opened from %s it can be sold: %s', (wayType, isOffered) => {
    const { tip } = open(SWORD, wayType);
    expect([tip.btnGroup.visible, tip.sellBtn.visible]).toEqual([isOffered, isOffered]);
  });

  it('goes to the dialog that sells it', () => {
    // The bag needs a piece with the same id 7 as the one in the tip, since the result is compared
    // with the bag's own record.
    receive(17000, { storagetype: 2, items: [goods(7, SWORD)] });
    const sold: unknown[] = [];
    bag.addEventListener(BackpackConst.BACKPACK_SET_SELL_DATA, (item) => sold.push(item));
    tap(open(SWORD, EWayType.backpack).tip.sellBtn);
    expect(sold).toEqual([bag.GetItemById(7)]);
    expect(log.closed).toEqual([ViewConst.equipTips]);
  });
});

// Both seals are opened with the heroEquip type, so only the missing wearer can account for the
// hidden buttons. The tap closes the tip in both cases but sends 20041 only for the worn seal.
it.each([
  ['that a hero wears can be taken off', { ...goods(1, DRUM), hero_id: 4, pos: 2 }, [[20041, { hero_id: 4, pos: 2 }]]],
  ['from the bag offers nothing', goods(1, DRUM), []],
])('a seal %s', (_, seal, sent) => {
  const tip = views.show(SealTips, ViewConst.sealTips);
  tips.showSealTips(tips.getSealTipsData(seal, tipsType.heroEquip));
  expect(tip.btnGroup.visible).toBe(sent.length > 0);
  tap(tip.putDownBtn);
  expect([log.sent, log.closed]).toEqual([sent, [ViewConst.sealTips]]);
});

// The two levels lie on either side of the limit: at 24 the talent still names the level it needs,
// at 25 it counts as unlocked.
it.each([
  [24, 'sharp（神兵+25解锁）'],
  [25, 'sharp（已解锁）'],
])('a divine weapon at level %i', (level, text) => {
  const tip = views.show(ShenBingTips, ViewConst.shenBingTips);
  const blade = { ...goods(1, BLADE), exattr: [{ type: 2, target: 0, value: level, desc: '' }] };
  tips.showShenBingTips(tips.getShenBingTipsData(BLADE, 0, 0, blade));
  // Sends the stored record at once, whether or not showView has run its callback by now.
  tips.exeAfterSbTipssUi();
  expect(tip.descLabel.text).toBe(text);
});

it('a silk bag that no hero knows better says so', () => {
  const tip = views.show(SilkTips, ViewConst.silkTips);
  tips.showSilkTips(tips.getSilkTipsData(PLAN, 0, 0, 0));
  tips.exeAfterSilkTipssUi();
  expect([tip.powerLabel.text, tip.noHeroLabel.visible, tip.openLev.visible]).toEqual(['战力：700', true, true]);
});

// The long text has 200 lines and far outgrows the screen. Its box is held to 1160 and moves up
// from the wanted 300 to 60, so it ends at 1220.
it.each([
  ['in the middle', 'short', undefined],
  ['where it was asked for', 'short', 300],
  ['on the screen, however long', 'long\n'.repeat(200), 300],
])('a text stands %s', (_, str, y) => {
  const { group } = views.show(StringTips, ViewConst.stringTips);
  tips.showStringTips({ str, y });
  if (str !== 'short') expect(group.y).toBeGreaterThan(0);
  else expect(group.y).toBe(y ?? (1280 - group.height) / 2);
  expect(group.y + group.height).toBeLessThan(1280);
});

it('talents that outgrow the screen scroll', () => {
  const tip = views.show(TalentTips, ViewConst.talentTips);
  const heightOf = (count: number) => {
    const talent = { talent_data: { base_id: 1, level: 1, performance: 0, attr: {}, dec: 'long '.repeat(60) }, isActivate: true };
    // The event is sent directly, because showTalentTips would look the talents up by hero and
    // could not give an arbitrary number of them.
    tips.sendEvent(
      TipsConst.SHOW_HERO_TALENT_TIPS,
      Array.from({ length: count }, () => talent),
    );
    // The box gets its height from the list's resize, so the layout has to run before the height
    // is read.
    tip.validateNow();
    return tip.group.height;
  };
  expect(heightOf(2)).toBeLessThan(heightOf(3));
  // Thirty talents reach the cap of 1280 - 120 = 1160, and the rest must then be reachable by
  // scrolling.
  expect([heightOf(30), tip.itemScroll.maxScrollV > 0]).toEqual([1280 - TIP_MARGIN * 2, true]);
});

it("the world's level stands below its button and comes from the server", () => {
  const tip = views.show(WorldLevelTips, ViewConst.worldLevelTips);
  tips.showWorldLevelTips({ x: 360, y: 200 });
  expect(log.sent).toEqual([[12066, {}]]);
  // The left edge is 360 - 130 + 20 = 250, so the middle is 380; the top is 200 + 150 = 350.
  expect([tip.group.x + tip.group.width / 2, tip.group.y]).toEqual([380, 350]);
  receive(12067, { world_lv: 62, kfwarlords_status: 0, kfrank_status: 0 });
  expect(tip.levelLab.text).toBe('62');
});

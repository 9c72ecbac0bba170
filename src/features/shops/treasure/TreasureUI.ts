import { playEffect } from '../../../common/global/playEffect';
import { buttonLooks } from '../../../core/kit/buttonLooks';
import {
  backButton,
  button,
  countdown,
  goldButton,
  group,
  helpButton,
  image,
  jadeButton,
  label,
  panel,
  progressBar,
  redDot,
  remoteIcon,
  scroller,
} from '../../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../../core/kit/scenery';
import { HtmlUtil } from '../../../core/utils/HtmlUtil';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { escapeMarkup } from '../../../engine/text/markup';
import { ticker } from '../../../engine/time/Ticker';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import { BackpackConst } from '../../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../../player/bag/BackpackCtrl';
import { PropsConst } from '../../../player/items/PropsConst';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { TipsCtrl } from '../../../player/tips/TipsCtrl';
import { type GoodsCell, goodsCell } from '../../../player/widgets/goodsCell';
import { ItemSlot } from '../../../player/widgets/ItemSlot';
import { price } from '../../../player/widgets/Price';
import { priceButton } from '../../../player/widgets/PriceButton';
import { tabType } from '../ShopConst';
import { ShopCtrl } from '../ShopCtrl';
import { type LuckBox, luckBox } from '../../../player/widgets/LuckBox';
import { TreasureConst, treasureTab } from './TreasureConst';
import { TreasureCtrl } from './TreasureCtrl';
import { WheelLight } from './WheelLight';
import { SLOT_PLACES, WHEEL } from './wheelPlaces';

const RULES = [
  '1、每寻宝1次均可从中随机获得1个物品；',
  '2、每天0点会重置转盘奖励；',
  '3、每次寻宝均有机会获得：强力装备、五星强力角色、随机四星角色等；',
  '4、每次寻宝都能获得10点幸运值，达到1000幸运值可获得幸运大礼包；',
  '5、每次幸运寻宝都将获得寻宝积分，寻宝积分可以在寻宝商城兑换物品；',
  '6、寻宝商城每天0点自动刷新',
].join('\n');

const ONE = 1;
const MANY = 2;
const WHEELS = [
  { ticket: 1_000_100, price: 12, draws: 15, ground: 'treasure/xb_bg_1' },
  { ticket: 1_000_090, price: 10, draws: 10, ground: 'treasure/xb_bg_2' },
];

const MOST_LUCK = 1000;
const LUCK = [100, 300, 500, 700, MOST_LUCK];
const BAR = { x: 28, y: 300, width: 628, height: 20 };

const REFRESH_GOLD = 30;
const GOLD = 'tubiao_2';
const SHUFFLE = { effect: 1_000_100, scale: 4, time: 1000 };
/** How long the light stands on what was won. */
const STAND = 1000;

const GOODS_SCALE = WHEEL.cell / 114;
const LIGHT = 132;

const tab = <const Id extends string, const Red extends string>(id: Id, red: Red, text: string, x: number) =>
  [
    button({ id, look: buttonLooks.tab, label: text, x, y: 130, width: 158, height: 72 }),
    redDot({ id: red, x: x + 138, y: 128 }),
  ] as const;

const ticketPrice = <const Icon extends string, const Count extends string>(icon: Icon, count: Count, x: number) =>
  group({ x, y: 874, width: 240, height: 42, layout: row({ gap: 4, align: 'middle', justify: 'middle' }) }, [
    remoteIcon({ id: icon, width: 40, height: 40 }),
    price({ id: count, styleName: 'nameOnPicture' }),
  ]);

const TreasureSkin = group({}, [
  ...scenery,
  group({ id: 'content', width: 720, height: 1280, horizontalCenter: 0, verticalCenter: 0, touchEnabled: false }, [
    image({ source: 'bar_track', x: BAR.x - 4, y: BAR.y - 4, width: BAR.width + 8, height: BAR.height + 8 }),
    progressBar({ id: 'luckBar', ...BAR, track: '', fill: 'bar_gold', maximum: MOST_LUCK, labelFunction: () => '' }),
    group(
      { id: 'luckGroup' },
      LUCK.map((luck, i) => luckBox({ name: `box${i + 1}`, x: BAR.x + (BAR.width * luck) / MOST_LUCK - 42, y: 212 })),
    ),
    label({ id: 'luckLabel', styleName: 'nameOnPicture', size: 20, x: BAR.x, y: 330 }),
    group(
      { id: 'goodsGroup', width: 720, height: 1280, touchEnabled: false },
      SLOT_PLACES.map(({ x, y }) => goodsCell({ x: x - WHEEL.cell / 2, y: y - WHEEL.cell / 2, scale: GOODS_SCALE })),
    ),
    image({
      id: 'lightImg',
      source: 'xb_light',
      width: LIGHT,
      height: LIGHT,
      centred: true,
      touchEnabled: false,
      visible: false,
    }),
    group({ id: 'effectGroup', x: WHEEL.x, y: WHEEL.y }),
    countdown({ id: 'timeLabel', styleName: 'nameOnPicture', align: 'center', x: WHEEL.x - 80, y: WHEEL.y - 62, width: 160 }),
    priceButton({ id: 'refreshBtn', x: WHEEL.x - 84, y: WHEEL.y - 28, width: 168 }),
    ticketPrice('oneIcon', 'oneLabel', 36),
    ticketPrice('manyIcon', 'manyLabel', 444),
    jadeButton({ id: 'oneBtn', label: '寻宝1次', x: 36, y: 918, width: 240 }),
    goldButton({ id: 'manyBtn', x: 444, y: 918, width: 240 }),
    group({ x: 276, y: 934, width: 168, height: 42, layout: row({ gap: 4, align: 'middle', justify: 'middle' }) }, [
      label({ styleName: 'nameOnPicture', size: 20, text: '拥有' }),
      remoteIcon({ id: 'ownIcon', width: 40, height: 40 }),
      label({ id: 'ownLabel', styleName: 'nameOnPicture' }),
    ]),
    panel({ source: 'panel_dark', x: 16, y: 1000, width: 688, height: 100 }),
    scroller({ id: 'recordScroll', x: 32, y: 1008, width: 656, height: 84 }, [
      label({ id: 'recordLabel', styleName: 'newfontStyle2', width: 656 }),
    ]),
    jadeButton({ id: 'shopBtn', look: buttonLooks.jadeSmall, label: '寻宝商城', x: 528, y: 1018, width: 160, height: 64 }),
  ]),
  backButton({ id: 'closeBtn', x: 16, y: 134 }),
  ...tab('normalBtn', 'normalRed', '幸运寻宝', 106),
  ...tab('advancedBtn', 'advancedRed', '高级寻宝', 270),
  helpButton({ id: 'ruleBtn', x: 446, y: 142 }),
  jadeButton({ id: 'oddsBtn', look: buttonLooks.jadeSmall, label: '概率', x: 566, y: 136, width: 138, height: 60 }),
]);

/** A wheel of eight treasures, or the other one; whoever draws often fills chests with his luck. */
export class TreasureUI extends skinned(ViewUiBase, TreasureSkin) {
  private readonly wheel = TreasureCtrl.getInstance().getCurlModel();
  private readonly tabs = [this.normalBtn, this.advancedBtn];
  private readonly slots = this.goodsGroup.children.map((cell) => new ItemSlot(cell as GoodsCell));
  private readonly chests = this.luckGroup.children as LuckBox[];
  private readonly light = new WheelLight();
  private shownTab = treasureTab.normal;
  /** Something was drawn that the player hasn't been shown. */
  private isDrawn = false;
  /** Milliseconds that the light still stands where it has stopped, and that the goods are still being shuffled. */
  private standing = 0;
  private shuffling = 0;

  constructor() {
    super();
    this.follow(TreasureCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const treasures = TreasureCtrl.getInstance();
    this.tabs.forEach((button, tab) => this.addClick(button, () => this.isDrawOverOrSaysSo() && this.select(tab)));
    this.addClick(this.closeBtn, this.onHide);
    this.addClick(this.oneBtn, () => this.draw(ONE));
    this.addClick(this.manyBtn, () => this.draw(MANY));
    this.addClick(this.refreshBtn, () => this.isReadyOrSaysSo() && this.refresh());
    this.oneBtn.refusedWhen = () => this.oneLabel.isShort;
    this.manyBtn.refusedWhen = () => this.manyLabel.isShort;
    for (const chest of this.chests) this.addClick(chest, () => this.isReadyOrSaysSo() && this.clickChest(chest));
    this.addClick(this.ruleBtn, () => TipsCtrl.getInstance().showStringTips({ str: RULES }));
    this.addClick(this.oddsBtn, () => treasures.openProbabilityUi(this.kind));
    this.addClick(this.shopBtn, () => ShopCtrl.getInstance().openShopUi(tabType.Treasure));
    this.addDataEventListener(TreasureConst.SCMD_30601, this.showWheel, this);
    this.addDataEventListener(TreasureConst.SCMD_30602, this.spin, this);
    this.hear(BackpackCtrl.getInstance(), BackpackConst.BACKPACK_CHANGED, this.showTickets);
    ticker.add(this.pass, this);
    this.select(this.wheel.default_select_tab);
    treasures.send30601();
  }

  private get kind(): number {
    return this.shownTab + 1;
  }

  // ---- What the wheel shows

  private select(tab: treasureTab): void {
    this.shownTab = tab;
    this.tabs.forEach((button, i) => (button.enabled = i !== tab));
    const { ground, ticket, price, draws } = WHEELS[tab];
    showScenery(this, `${ground}.jpg`, `${ground}_shang.jpg`, `${ground}_xia.jpg`);
    fitScenery(this);
    for (const icon of [this.oneIcon, this.manyIcon, this.ownIcon]) icon.icon = `item/${ticket}.png`;
    this.oneLabel.ask(1, ticket);
    this.manyLabel.ask(price, ticket);
    this.manyBtn.label = `寻宝${draws}次`;
    this.showWheel();
  }

  private showWheel(): void {
    const { kind, wheel } = this;
    this.normalRed.visible = wheel.getRed(1);
    this.advancedRed.visible = wheel.getRed(2);
    wheel.getLuckListByType(kind).forEach((row, i) => {
      const { base_id = 0, num } = row.award['0'];
      // One piece needs no number.
      this.chests[i]?.show(
        { key: row.id, base_id, num: num === 1 ? 0 : num },
        wheel.getLuckAwardStatus(row.id),
        wheel.isClaimable(row),
      );
    });
    this.luckLabel.text = `幸运值：${wheel.luckOf(kind)}`;
    this.luckBar.value = wheel.luckOf(kind);
    this.showGoods();
    this.showRefresh();
    this.showTickets();
    this.showRecords();
  }

  private showGoods(): void {
    const goods = this.wheel.goodsOf(this.kind);
    this.slots.forEach((slot, i) => {
      const shown = goods[i];
      slot.updateData(shown && { base_id: shown.base_id, quantity: shown.num });
      slot.setGray(shown?.is_reward !== 0);
    });
  }

  private showRefresh(): void {
    const next = this.wheel.nextRefreshOf(this.kind);
    if (next) this.refreshBtn.showPrice(GOLD, REFRESH_GOLD, PropsConst.BASE_ID_GOLD);
    else this.refreshBtn.showWords('免费刷新');
    this.timeLabel.run(next && next - NetMgr.getInstance().getTime());
  }

  private showTickets(): void {
    this.ownLabel.text = PropsCtrl.getInstance().findGoodsNum(WHEELS[this.shownTab].ticket);
  }

  /** The last ones stand at the end. */
  private showRecords(): void {
    const lines = this.wheel.getRecordList(this.kind).map(({ name, base_id }) => {
      const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id)?.name ?? '';
      return `<font color=#8bff70>${escapeMarkup(name)}</font> 获得 <font color=#ffecb8>${goods}</font>`;
    });
    const { text } = this.recordLabel;
    this.recordLabel.runs = HtmlUtil.parser(lines.join('\n'));
    if (this.recordLabel.text !== text) this.recordScroll.scrollV = this.recordScroll.maxScrollV;
  }

  // ---- What is going on

  private get isDrawing(): boolean {
    return this.light.isSent || NetMgr.getInstance().isAwaited(NProtoNum.S30602);
  }

  /** A draw lasts from the tap until the light goes on walking. */
  private isDrawOverOrSaysSo(): boolean {
    const isOver = !this.isDrawing && this.standing <= 0;
    if (!isOver) ViewMgr.getInstance().showTips('当前正在寻宝');
    return isOver;
  }

  private isReadyOrSaysSo(): boolean {
    if (!this.isDrawOverOrSaysSo()) return false;
    if (this.shuffling > 0) ViewMgr.getInstance().showTips('刷新中...');
    return this.shuffling <= 0;
  }

  private draw(times: number): void {
    if (this.isReadyOrSaysSo()) this.isDrawn = TreasureCtrl.getInstance().send30602(this.kind, times);
  }

  private spin(stop: number | 'fail'): void {
    const slot = this.wheel.goodsOf(this.kind).findIndex(({ box_index }) => box_index === stop) + 1;
    if (slot) this.light.sendTo(slot);
    this.isDrawn = true;
  }

  private pass(elapsed: number): void {
    if (this.shuffling > 0) this.shuffle(elapsed);
    if (this.standing > 0) {
      this.standing -= elapsed;
      return;
    }
    if (this.light.pass(elapsed)) this.standing = STAND;
    // Also what was won without a turn: it lies on no slot, or the answer was lost with the connection.
    if (this.isDrawn && !this.isDrawing) {
      this.isDrawn = false;
      BackpackCtrl.getInstance().showTreasureEndReward();
    }
    const place = SLOT_PLACES[this.light.slot - 1];
    this.lightImg.visible = place !== undefined && !this.shuffling;
    if (place) this.lightImg.moveTo(place.x, place.y);
  }

  /** Who can't pay for it keeps his goods, and hears why. */
  private refresh(): void {
    const isRefused = this.refreshBtn.priceLabel.isShort;
    if (!TreasureCtrl.getInstance().send30604(this.kind) || isRefused) return;
    this.shuffling = SHUFFLE.time;
    this.goodsGroup.visible = false;
    this.effectGroup.destroyChildren();
    playEffect(this.effectGroup, SHUFFLE.effect, { scale: SHUFFLE.scale });
  }

  /** The old goods don't come back when the answer takes longer. */
  private shuffle(elapsed: number): void {
    const isAwaited = NetMgr.getInstance().isAwaited(NProtoNum.S30604);
    this.shuffling = Math.max(this.shuffling - elapsed, isAwaited ? 1 : 0);
    this.goodsGroup.visible = !this.shuffling;
  }

  private clickChest({ reward, isClaimable }: LuckBox): void {
    if (!reward) return;
    const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(reward.base_id);
    if (isClaimable) TreasureCtrl.getInstance().send30603(reward.key);
    else BackpackCtrl.getInstance().showItemTips([], goods);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    fitScenery(this);
  }

  /** What was won is shown, even if the light hasn't got there. */
  override onDestroy(): void {
    ticker.remove(this.pass, this);
    BackpackCtrl.getInstance().showTreasureEndReward();
    super.onDestroy();
  }
}

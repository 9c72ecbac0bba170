import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { GeneralOfficeTabItem, tabCell } from '../../player/widgets/GeneralOfficeTabItem';
import { GuildWarConst, ROAD_NAMES } from './GuildWarConst';
import { GuildWarCtrl } from './GuildWarCtrl';
import { WarFightRow, warFightRow } from './WarFightRow';

const RENEWAL = 5000;
const RESULTS = ['', 'lt_icon_1sheng'];
const LOST = 'lt_icon_2bai';
const TABS = ['当前战况', '历史战况'];
/** Below the fight that goes on. */
const LISTS = { below: 382, alone: 264, bottom: 30 };

const side = <const N extends 1 | 2>(n: N, x: number) =>
  [
    label({
      id: `nameLabel${n}`,
      styleName: 'heading',
      size: 25,
      align: 'center',
      wraps: false,
      fits: true,
      x,
      y: 94,
      width: 260,
      height: 34,
    }),
    label({ id: `numLabel${n}`, styleName: 'bodySmall', size: 20, align: 'center', x, y: 132, width: 260 }),
  ] as const;

const GuildWarFightInfoSkin = group({}, [
  group({ id: 'group', width: 680, height: 980, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('战况'),
    image({ source: 'panel_inset', x: 24, y: 84, width: 632, height: 84 }),
    ...side(1, 70),
    ...side(2, 350),
    label({ styleName: 'warning', size: 28, text: 'VS', align: 'center', x: 310, y: 108, width: 60 }),
    image({ id: 'img1', x: 28, y: 96, width: 56, height: 56, visible: false }),
    image({ id: 'img2', x: 596, y: 96, width: 56, height: 56, visible: false }),
    tabCell({ id: 'itemGroup1', x: 30, y: 180, width: 180 }),
    tabCell({ id: 'itemGroup2', x: 218, y: 180, width: 180 }),
    label({ id: 'titleLabel', styleName: 'name', align: 'right', x: 430, y: 204, width: 220 }),
    warFightRow({ id: 'fightItem', x: 28, y: LISTS.alone, visible: false }),
    scroller({ id: 'itemScroll', x: 28, width: 624, top: LISTS.alone, bottom: LISTS.bottom }, [
      list({ id: 'goodsList', itemRenderer: WarFightRow, layout: { gap: 6 } }),
    ]),
    emptyHint({ id: 'emptyHint', horizontalCenter: 0, verticalCenter: 120 }),
  ]),
]);

/** The fights on one road, renewed while the player looks: what he reads stays where it is. */
export class GuildWarFightInfoSysUi extends skinned(dialog(GuildWarCtrl, { grows: false }), GuildWarFightInfoSkin) {
  private readonly fights = GuildWarCtrl.getInstance().fights;
  private readonly tabs = [this.itemGroup1, this.itemGroup2].map((cell, i) => {
    cell.txtLabel.text = TABS[i];
    return new GeneralOfficeTabItem(cell, i);
  });
  /** The tab and the road whose fights are shown. */
  private shown = '';

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const tab of this.tabs) {
      tab.backFun = (index) => {
        this.fights.tab = index;
        this.show();
      };
    }
    this.addDataEventListener(GuildWarConst.SET_FIGHT_INFO_SYS_DATA, this.show, this);
    this.every(RENEWAL, () => this.fights.send18104());
    this.show();
  }

  private show(): void {
    const { fights } = this;
    const { fightInfoData: info, tab, line } = fights;
    this.tabs.forEach((one, i) => one.setSelect(i === tab));
    this.titleLabel.text = `${ROAD_NAMES[line] ?? ''}战斗形势`;
    if (!info) return;
    this.showGuilds();
    const running = tab === 0 ? fights.running : undefined;
    this.fightItem.visible = running !== undefined;
    if (running) this.fightItem.data = running;
    this.itemScroll.top = running ? LISTS.below : LISTS.alone;
    const rows = tab === 0 ? fights.waiting : fights.fought;
    const shown = `${line} ${tab}`;
    if (this.shown === shown) this.goodsList.refresh(rows);
    else this.goodsList.show(rows);
    this.shown = shown;
    this.emptyHint.text = tab === 0 ? '此路战斗已结束' : '此路尚无已结束的战斗';
    this.emptyHint.showWhen(!running && !rows.length);
  }

  private showGuilds(): void {
    const war = GuildWarCtrl.getInstance();
    for (const guild of this.fights.fightInfoData!.guild_list) {
      const isOwn = war.isOwnGuild(guild);
      const [name, count, result] = isOwn
        ? [this.nameLabel1, this.numLabel1, this.img1]
        : [this.nameLabel2, this.numLabel2, this.img2];
      name.text = guild.guild_name;
      count.text = `剩余队伍：${guild.left_num}/${guild.total_num}`;
      result.visible = guild.result !== 0;
      result.source = RESULTS[guild.result] ?? LOST;
    }
  }
}

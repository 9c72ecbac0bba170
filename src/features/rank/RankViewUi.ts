/*
 * Shows a hall of ranking cards on two tabs, one for this server and one for all servers, with
 * whoever holds first place on each card. Choosing a tab asks for one row of each of its rankings;
 * an answer comes back as an event, and `show` redraws the card whose type matches. A tap on a
 * card opens the full list, and its button sends a request to worship the leader. Two tables tie
 * each ranking type to the skin parts it fills, so the drawing code is the same for all of them.
 */
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, jadeButton, label, redDot, scroller } from '../../core/kit/elements';
import { ViewMgr } from '../../core/views/ViewMgr';
import { dialog } from '../../core/views/DialogUi';
import type { TouchEvent } from '../../engine/events/TouchEvent';
import type { Button } from '../../engine/ui/Button';
import { Group } from '../../engine/ui/Group';
import { column } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { officeOf } from '../../player/looks/playerLooks';
import { GeneralOfficeTabItem, tabCell } from '../../player/widgets/GeneralOfficeTabItem';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { RankConst, RankType } from './RankConst';
import { withServer } from './RankCrossUi';
import { RankCtrl } from './RankCtrl';
import type { RankData, RankItemData } from './rankMessages';
import { formatStarCounts } from './starCounts';

/** Names on paper have a style for every office level, from this one on. */
const FIRST_STYLE = 119;
const CARD = { width: 632, height: 156, gap: 10 };
/**
 * Counted from the top left corner of a card: 506 + 112 leaves 14 free at the right edge of its
 * 632.
 */
const BUTTON = { x: 506, y: 44, width: 112, height: 56 };

/**
 * `infoGroup` and `noPersonLab` both start hidden, so a card still waiting for its answer claims
 * neither a leader nor a free place. `show` then turns on one of the two.
 */
const RankCardSkin = group({ width: CARD.width, height: CARD.height, touchEnabled: true }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  image({ id: 'emblem', x: 23, y: 10, width: 105, height: 100 }),
  label({ id: 'titleLab', styleName: 'heading', size: 24, align: 'center', wraps: false, x: 8, y: 112, width: 134 }),
  group({ id: 'infoGroup', x: 150, y: 0, width: 350, height: CARD.height, visible: false }, [
    headCell({ id: 'item', x: 0, y: 25 }),
    group({ x: 114, y: 0, height: CARD.height - 6, layout: column({ gap: 10, justify: 'middle' }) }, [
      label({ id: 'nameLab', wraps: false, fits: true, width: 228, height: 32 }),
      label({ id: 'progress', styleName: 'body', fits: true, width: 228, height: 32 }),
    ]),
  ]),
  label({ id: 'noPersonLab', styleName: 'bodySmall', text: '虚位以待', x: 160, verticalCenter: -2, visible: false }),
  image({ id: 'woshipImg', source: 'pm_worshipped', right: 18, verticalCenter: -2, visible: false }),
]);

/** A ranking in the hall, with whoever leads it. */
class RankCard extends skinned(Group, RankCardSkin) {
  /**
   * Reads `item` from the skin, so the base class must have built the skin before this initializer
   * runs.
   */
  readonly head = new HeadSlot(this.item);
}
const rankCard = element(RankCard);

/**
 * One step is 156 + 10 = 166, so the five cards start at 0, 166, 332, 498 and 664.
 */
const at = (index: number) => index * (CARD.height + CARD.gap);

/** The button lies over its card, not in it: a tap on it doesn't open the list. */
const worship = <const View extends string, const Btn extends string, const Red extends string>(
  index: number,
  view: View,
  button: Btn,
  red: Red,
) =>
  [
    rankCard({ id: view, y: at(index) }),
    jadeButton({ id: button, look: buttonLooks.jadeSmall, label: '膜拜', ...BUTTON, y: at(index) + BUTTON.y, visible: false }),
    redDot({ id: red, x: BUTTON.x + 96, y: at(index) + BUTTON.y - 6 }),
  ] as const;

/**
 * Five cards end at 664 + 156 = 820, just inside the height of 830.
 */
const AREA = { x: 0, y: 0, width: CARD.width, height: 830 };

/**
 * The groups of the two tabs lie on the same spot and the second starts hidden; `choose` keeps one
 * of them visible. The ids become the fields that the tables of cards read, so both have to change
 * together.
 */
const RankViewSkin = group({}, [
  group({ id: 'group', width: 680, height: 1030, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('排行榜'),
    group({ id: 'tabGroup', x: 24, y: 90, width: CARD.width, height: 72 }, [
      tabCell({ id: 'itemGroup1', width: 200 }),
      redDot({ id: 'red1', x: 180, y: -4 }),
      tabCell({ id: 'itemGroup2', x: 212, width: 200 }),
      redDot({ id: 'red2', x: 392, y: -4 }),
    ]),
    group({ id: 'thisServerRankGroup', x: 24, y: 172, width: AREA.width, height: AREA.height }, [
      scroller({ id: 'content', ...AREA }, [
        group({ id: 'itemGroup', width: CARD.width }, [
          ...worship(0, 'rankGroup1', 'woshipBtn1', 'btnRedImg1'),
          ...worship(1, 'rankGroup2', 'woshipBtn2', 'btnRedImg2'),
          ...worship(2, 'rankGroup3', 'woshipBtn3', 'btnRedImg3'),
          ...worship(3, 'rankGroup4', 'woshipBtn4', 'btnRedImg4'),
          ...worship(4, 'rankGroup5', 'woshipBtn5', 'btnRedImg5'),
        ]),
      ]),
    ]),
    group({ id: 'crossServerRankGroup', x: 24, y: 172, width: AREA.width, height: AREA.height, visible: false }, [
      scroller({ id: 'content1', ...AREA }, [
        group({ width: CARD.width }, [
          ...worship(0, 'crossRankGroup1', 'crossWoshipBtn1', 'crossBtnRedImg1'),
          ...worship(1, 'crossRankGroup2', 'crossWoshipBtn2', 'crossBtnRedImg2'),
          image({ source: 'pm_terrace_night', x: 0, y: at(2) + 10, width: CARD.width, height: 344 }),
          label({ styleName: 'nameOnPicture', text: '各服豪杰，谁与争锋', align: 'center', x: 300, y: at(2) + 120, width: 320 }),
        ]),
      ]),
    ]),
  ]),
]);

/**
 * Everything `choose` and `show` need to know about one ranking. Without `nameOf` the card shows
 * the leader's `name`.
 */
interface Card {
  type: RankType;
  title: string;
  emblem: string;
  view: RankCard;
  button: Button;
  red: { visible: boolean };
  nameOf?: (first: RankItemData) => string;
  /**
   * Called only when there is a first place, so it needs no check for an empty list.
   */
  progressOf: (first: RankItemData) => string | number;
}

const floors = ({ val1 }: RankItemData): string => `通关层数：${val1.dataNum}`;
const power = ({ val1 }: RankItemData): number => val1.dataNum;

/** The hall: who leads each ranking, whom the player may worship once a day, and the way to the lists. */
export class RankViewUi extends skinned(dialog(RankCtrl, { staysInGuide: true }), RankViewSkin) {
  /**
   * The position in this array is the index that `choose` receives: 0 for this server, 1 for all
   * servers.
   */
  private readonly tabs = [this.itemGroup1, this.itemGroup2].map((tab, i) => new GeneralOfficeTabItem(tab, i));
  /**
   * The skin parts named in an entry decide where a ranking appears; the order of the entries only
   * sets the order of the requests.
   */
  private readonly thisServer: readonly Card[] = [
    {
      type: RankType.campagin,
      title: '征战榜',
      emblem: 'pm_campaign',
      view: this.rankGroup1,
      button: this.woshipBtn1,
      red: this.btnRedImg1,
      // Progress in the campaign is text, so it comes from `desc` and not from a number.
      progressOf: ({ desc }) => desc,
    },
    {
      type: RankType.runningMan,
      title: '过关斩将榜',
      emblem: 'pm_tower',
      view: this.rankGroup2,
      button: this.woshipBtn2,
      red: this.btnRedImg2,
      progressOf: floors,
    },
    {
      type: RankType.endlessTrial,
      title: '守卫荆州榜',
      emblem: 'pm_trial',
      view: this.rankGroup3,
      button: this.woshipBtn3,
      red: this.btnRedImg3,
      progressOf: floors,
    },
    {
      type: RankType.guild,
      title: '军团榜',
      emblem: 'pm_guild',
      view: this.rankGroup4,
      button: this.woshipBtn4,
      red: this.btnRedImg4,
      // In this ranking `name` belongs to the guild's leader, and `desc` carries the name of the
      // guild.
      nameOf: ({ desc }) => desc,
      progressOf: power,
    },
    {
      type: RankType.fc,
      title: '战力榜',
      emblem: 'pm_power',
      view: this.rankGroup5,
      button: this.woshipBtn5,
      red: this.btnRedImg5,
      progressOf: power,
    },
  ];
  private readonly allServers: readonly Card[] = [
    {
      type: RankType.kfHeroTop,
      title: '十星武将',
      emblem: 'pm_heroes',
      view: this.crossRankGroup1,
      button: this.crossWoshipBtn1,
      red: this.crossBtnRedImg1,
      nameOf: withServer,
      progressOf: ({ val2 }) => `十星武将 : ${val2}`,
    },
    {
      type: RankType.kfGodAnimal,
      title: '上古神器',
      emblem: 'pm_artifacts',
      view: this.crossRankGroup2,
      button: this.crossWoshipBtn2,
      red: this.crossBtnRedImg2,
      nameOf: withServer,
      // One number packs the counts for all star levels: 2e14 + 3e12 reads as two with five stars
      // and three with four.
      progressOf: ({ val1 }) => formatStarCounts(val1.dataNum),
    },
  ];
  /**
   * Changes only when `choose` accepts a tab, so showing this window again returns to the last
   * accepted one.
   */
  private tab = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const ranks = RankCtrl.getInstance();
    this.itemGroup1.txtLabel.text = '本服';
    this.itemGroup2.txtLabel.text = '跨服';
    for (const tab of this.tabs) tab.backFun = (index) => this.choose(index);
    for (const { type, title, emblem, view, button } of [...this.thisServer, ...this.allServers]) {
      view.titleLab.text = title;
      view.emblem.source = emblem;
      // A tap on the head opens that player's profile.
      this.addClick(view, ({ target }: TouchEvent) => {
        // The target may be the head cell itself or a part inside it, so both are ruled out.
        if (target !== view.item && !view.item.contains(target)) ranks.showRankView(type);
      });
      // The tap only sends; the button stays until `show` runs with the worship marked as done.
      this.addClick(button, () => ranks.send15006(type));
    }
    // One event serves all rankings, so `show` also hears of types that have no card here.
    this.addDataEventListener(RankConst.SCMD_15001_HANDLER, this.show, this);
  }

  override onShow(): void {
    super.onShow();
    // Asks for the leaders afresh on each showing, even though the tab is the same.
    this.choose(this.tab);
  }

  /**
   * While the rankings of all servers are closed, index 1 brings up a tip and returns before the
   * tab, the visible group or any request changes.
   */
  private choose(index: number): void {
    if (index === 1 && !GlobalCtrl.getInstance().crossRanks) {
      ViewMgr.getInstance().showTips('跨服排行榜未开启');
      return;
    }
    this.tab = index;
    for (const tab of this.tabs) tab.setSelect(tab.index === index);
    this.thisServerRankGroup.visible = index === 0;
    this.crossServerRankGroup.visible = index === 1;
    // Page 1 with a single row is enough, as a card shows only the first place.
    for (const { type } of index === 0 ? this.thisServer : this.allServers) RankCtrl.getInstance().send15001(type, 1, 1);
  }

  private show({ type, list: ranked }: RankData): void {
    const model = RankCtrl.getInstance().getCurlModel();
    // Set before the card is looked up, so that a page without a card here still brings the dots
    // on the tabs up to date.
    this.red1.visible = model.getThisServerRed();
    this.red2.visible = model.getCrossServerRed();
    // Searches both tables, so an answer that arrives after a change of tab still fills its hidden
    // card.
    const card = [...this.thisServer, ...this.allServers].find((one) => one.type === type);
    if (!card) return;
    // An empty list gives undefined here; the wider type makes the compiler insist on the checks
    // below.
    const [first] = ranked as readonly (RankItemData | undefined)[];
    const { view, button, red, nameOf, progressOf } = card;
    const canWorship = model.getRedStatus(type);
    button.visible = red.visible = canWorship;
    // The stamp also needs a leader: `canWorship` is false for an empty ranking too, which would
    // otherwise look worshipped.
    view.woshipImg.visible = first !== undefined && !canWorship;
    view.infoGroup.visible = first !== undefined;
    view.noPersonLab.visible = !first;
    // The old head and name may stay as they are, since `infoGroup` is hidden by now.
    if (!first) return;
    view.head.updateData(first);
    view.nameLab.text = nameOf ? nameOf(first) : first.name;
    // Office level 3 gives 119 + 3, so `newfontStyle122`. A guild's name gets the plain style,
    // because the looks in its row are the leader's.
    view.nameLab.styleName = type === RankType.guild ? 'name' : `newfontStyle${FIRST_STYLE + officeOf(first.looks)}`;
    view.progress.text = progressOf(first);
  }
}

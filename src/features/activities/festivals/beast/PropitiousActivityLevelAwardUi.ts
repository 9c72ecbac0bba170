/*
 * Lists the rewards for the beast's levels and lets the player claim those that are due. Showing
 * the window sends a request; the list is built when SCMD_19060 is raised, and rebuilt in full at
 * each later one. A claim only sends a request, so a row keeps its look until that event comes
 * again.
 */
import { dialogFrame } from '../../../../core/kit/dialogFrame';
import { group, list, scroller } from '../../../../core/kit/elements';
import { dialog } from '../../../../core/views/DialogUi';
import { skinned } from '../../../../engine/ui/skin';
import { ETaskState } from '../../../../player/goals/Goal';
import { type Offer, OfferRow } from '../../../../player/widgets/OfferRow';
import { PropitiousActivityConst } from '../PropitiousActivityConst';
import { PropitiousActivityCtrl } from '../PropitiousActivityCtrl';

/**
 * The position in this array is the sort key. A status missing here would get -1 and come before
 * all others.
 */
const ORDER = [ETaskState.finish, ETaskState.doing, ETaskState.gain];

const LevelAwardSkin = group({}, [
  group({ id: 'group', width: 716, height: 900, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('等级奖励'),
    scroller({ id: 'itemScroll', left: 20, right: 20, top: 90, bottom: 24 }, [list({ id: 'itemList', itemRenderer: OfferRow })]),
  ]),
]);

/** What every level of the beast brings its guild: what can be claimed first, what has been claimed last. */
export class PropitiousActivityLevelAwardUi extends skinned(dialog(PropitiousActivityCtrl), LevelAwardSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(PropitiousActivityConst.SCMD_19060, this.refresh, this);
  }

  override onShow(): void {
    super.onShow();
    PropitiousActivityCtrl.getInstance().send19060();
  }

  private refresh(): void {
    const ctrl = PropitiousActivityCtrl.getInstance();
    const model = ctrl.getCurlModel();
    const { beast } = model;
    // Entries of level 0 or below are left out, and an unknown beast gives an empty list. The
    // filter makes a new array, so the sort below does not reorder the model's buy_list.
    const awards = (beast?.buy_list ?? []).filter(({ lev }) => lev > 0);
    // Status decides first, level only between equals: a due level 5, an unreached level 2 and a
    // claimed level 1 appear in the order 5, 2, 1.
    awards.sort((a, b) => ORDER.indexOf(a.treasure_status) - ORDER.indexOf(b.treasure_status) || a.lev - b.lev);
    this.itemList.refresh(
      awards.map(({ lev, treasure_status }): Offer => {
        // A finished level can be claimed, but its red dot also needs join_flag to be 1.
        const isDue = treasure_status === ETaskState.finish;
        return {
          title: `${lev}级`,
          award: model.getlevConfigByLev(lev)?.award ?? '',
          hint: '',
          button: isDue ? '领取' : '未达成',
          isDue,
          isDim: treasure_status === ETaskState.doing,
          isClaimed: treasure_status === ETaskState.gain,
          isRed: isDue && beast?.join_flag === 1,
          take: () => ctrl.send19065(lev),
        };
      }),
    );
  }
}

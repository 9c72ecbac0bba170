/*
 * Shows the growth fund: a header with the price and buy button above a list of level rewards.
 * What it draws comes from the welfare model, which is read again whenever SCMD_30112 is heard;
 * each opening sends 30112. Buying and claiming only send requests and change nothing on screen
 * themselves.
 */
import { goldButton, group, image, label } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { RechargeCtrl } from '../../player/payments/RechargeCtrl';
import { WelfareConst } from '../../player/payments/WelfareConst';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import type { FundRow } from '../../player/payments/WelfareModel';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { type Offer, offerList } from '../../player/widgets/OfferRow';
import { OFFERS } from '../../player/widgets/OfferWindow';

/**
 * The header box is 164 - 12 = 152 high, while offerList gets the full 164.
 */
const HEAD = 164;

/**
 * The ids given here are the names by which the class reaches its parts, such as buyBtn and
 * headlineLab, so renaming one means changing the class too.
 */
const GrowUpFundSkin = group({}, [
  group({ x: OFFERS.left, y: OFFERS.top, width: OFFERS.width, height: HEAD - 12 }, [
    image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ source: 'cz_pile7', x: 14, y: 16, width: 152, height: 119 }),
    label({ styleName: 'heading', text: '成长基金', x: 186, y: 20 }),
    group({ x: 186, y: 62, height: 36, layout: row({ gap: 4, align: 'middle' }) }, [
      label({ styleName: 'body', text: '升级即可领取，共' }),
      image({ source: 'tubiao_2', width: 32, height: 32 }),
      label({ id: 'headlineLab', styleName: 'numberOnPaper', colour: '#b32a1e' }),
    ]),
    label({ styleName: 'bodySmall', text: '全部领取后开启下一档', x: 186, y: 106 }),
    goldButton({ id: 'buyBtn', right: 14, y: 40, width: 164, labelMargin: 12 }),
  ]),
  offerList(HEAD),
]);

/** Paid for once, and paid back tenfold as the player's level grows. */
export class GrowUpFundUi extends skinned(ViewUiBase, GrowUpFundSkin) {
  private readonly welfare = WelfareCtrl.getInstance().getCurlModel();

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.hear(WelfareCtrl.getInstance(), WelfareConst.SCMD_30112, this.updateList);
    this.addClick(this.buyBtn, this.buy);
    // Draws what the model already holds, without waiting for the next message.
    this.updateList();
  }

  override onShow(): void {
    super.onShow();
    WelfareCtrl.getInstance().send30112();
  }

  private buy(): void {
    // Before any fund data has come, the lookup uses grade -1; payment starts only if a row is
    // found.
    const grade = this.welfare.getFundConfigByType(this.welfare.scmd30112Data?.grade ?? -1);
    if (grade) RechargeCtrl.getInstance().rechargeMoney(grade.id);
  }

  private updateList(): void {
    const state = this.welfare.scmd30112Data;
    const rows = state ? this.welfare.getFundListByType(state.grade) : [];
    // A purchase is recognised by fund_list having at least one entry; missing state counts as not
    // bought.
    const isBought = Boolean(state?.fund_list.length);
    this.buyBtn.visible = rows.length > 0;
    // The header below reads rows[0], so an empty list has to stop here, with the button already
    // hidden.
    if (!rows.length) return;
    this.headlineLab.text = rows[0].text;
    this.buyBtn.label = isBought ? '已购买' : `${rows[0].price}元`;
    this.buyBtn.enabled = !isBought;
    const offers = rows.map((one) => this.offerOf(one));
    // Only the first claimable row becomes due. If row 1 is claimed and rows 2 and 3 are
    // claimable, both are red but just row 2 gets isDue.
    const first = offers.find(({ isRed }) => isRed);
    if (first) first.isDue = true;
    this.offerList.refresh(offers);
  }

  /** The server says why a reward can't be had yet. */
  private offerOf({ id, level, award, is_reward }: FundRow): Offer {
    const reward = PropsCtrl.getInstance().getRewardVo(award['0']);
    const isReached = RoleCtrl.getInstance().level >= level;
    // The button's word follows the player's level, but the dimming also needs an entry in the
    // fund data. For a level 40 reward, a player at 30 sees it dimmed as not reached; at 40
    // without such an entry it offers claiming yet stays dimmed. The red mark relies on is_reach
    // from that entry, not on the level compared here.
    return {
      title: reward ? (PropsCtrl.getInstance().getItemDataConfigByBaseId(reward.base_id)?.name ?? '') : '',
      award,
      hint: `达到${level}级可领取`,
      button: isReached ? '领取' : '未达成',
      isDim: !isReached || !this.welfare.getFundDataById(id),
      isClaimed: is_reward === 1,
      isRed: this.welfare.getFundDataById(id)?.is_reach === 1 && is_reward !== 1,
      take: () => WelfareCtrl.getInstance().send30114(id),
    };
  }
}

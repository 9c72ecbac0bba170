import { GlobalCtrl } from '../../../../common/global/GlobalCtrl';
import { playEffect } from '../../../../common/global/playEffect';
import { group, image, jadeButton } from '../../../../core/kit/elements';
import { row } from '../../../../engine/ui/layouts';
import { Picture } from '../../../../engine/ui/Picture';
import { Group } from '../../../../engine/ui/Group';
import { skinned } from '../../../../engine/ui/skin';
import { BackpackCtrl } from '../../../../player/bag/BackpackCtrl';
import { rewardStrip } from '../../../../player/widgets/RewardStrip';
import { activityIds } from '../../DesenoActivityConst';
import { MidAutumnActivityConst } from '../MidAutumnActivityConst';
import { MidAutumnActivityCtrl } from '../MidAutumnActivityCtrl';
import { KITS } from './drawKinds';
import { DrawPage, MIDDLE } from './DrawPage';
import { Presentation } from './Presentation';

/** The chest opens in four steps, a clip each. */
const OPENING = [
  { id: 10_002_061, at: 0 },
  { id: 10_002_062, at: 933 },
  { id: 10_002_063, at: 1133 },
  { id: 10_002_064, at: 1266 },
];
const OPEN_AFTER = 1400;
const EFFECT_SCALE = 2;
/** Where its lower edge is: in the picture, and in the clips as they are shown. */
const CHEST = { width: 300, foot: 204, clipFoot: 96, scale: 1.25 };

const KitPageSkin = group({}, [
  image({ source: 'panel_inset', ...MIDDLE }),
  rewardStrip({ id: 'kitStrip', left: MIDDLE.left + 16, bottom: MIDDLE.bottom - 17, scale: 0.78, layout: row({ gap: 10 }) }),
  jadeButton({ id: 'shopBtn', label: '商店', right: MIDDLE.right + 14, bottom: MIDDLE.bottom + 18, width: 126, height: 68 }),
  group({ id: 'maskGroup', left: 0, right: 0, top: 0, bottom: 0, touchEnabled: true, visible: false }),
]);

/** A lacquer chest full of silk bags. */
abstract class KitPage extends skinned(DrawPage<typeof KITS>, KitPageSkin) {
  protected readonly kind = KITS;
  protected readonly picture = 'midAutumnActivity/hh_bg_03.jpg';
  protected readonly verb = '开启';
  /** The chest stays on its platform. */
  protected override readonly mostGrowth = 1.12;
  private readonly boxImg = new Picture('draw_chest');
  private readonly effectGroup = new Group();
  private readonly opening = new Presentation();

  protected override childrenCreated(): void {
    super.childrenCreated();
    const chest = this.treasureGroup.addChild(new Group());
    chest.scale = CHEST.scale;
    chest.addChild(this.boxImg).moveTo(-CHEST.width / 2, -CHEST.foot);
    chest.addChild(this.effectGroup).moveTo(0, -CHEST.clipFoot);
    this.addClick(this.shopBtn, () => MidAutumnActivityCtrl.getInstance().openMidAutumnActivityShopMainUi());
    this.hear(MidAutumnActivityCtrl.getInstance(), MidAutumnActivityConst.SCMD_19056, this.openChest);
  }

  protected promise(): string {
    const { left_red_times = 0, left_orange_times = 0 } = this.kind.record.state ?? {};
    const within = (times: number) => `剩余<font color='#8bff70'>${times}</font>次必出`;
    return `${within(left_red_times)}红色锦囊    ${within(left_orange_times)}橙色锦囊`;
  }

  protected override refresh(): void {
    super.refresh();
    this.kitStrip.show(this.row?.show_item.split(',').map((id) => ({ base_id: Number(id) })) ?? []);
  }

  private openChest(): void {
    if (!this.visible) {
      BackpackCtrl.getInstance().showMidAutumnEndReward();
      return;
    }
    this.maskGroup.visible = true;
    // The clips have a chest of their own, unless they are still on their way.
    this.boxImg.visible = !OPENING.every(({ id }) => GlobalCtrl.getInstance().isAniExist(id));
    this.effectGroup.destroyChildren();
    for (const { id, at } of OPENING) playEffect(this.effectGroup, id, { scale: EFFECT_SCALE, delay: at });
    this.opening.run(OPEN_AFTER, () => {
      this.maskGroup.visible = false;
      this.boxImg.visible = true;
      BackpackCtrl.getInstance().showMidAutumnEndReward();
    });
  }

  override onHide(): void {
    this.opening.finish();
    super.onHide();
  }

  override onDestroy(): void {
    this.opening.finish();
    super.onDestroy();
  }
}

export class MidAutumnActivityPage3 extends KitPage {
  protected readonly activity = activityIds.activity_id2001;
}

export class PropitiousActivityPage4 extends KitPage {
  protected readonly activity = activityIds.activity_id2002;
}

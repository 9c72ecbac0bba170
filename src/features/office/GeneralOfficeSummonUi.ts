import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { playEffect } from '../../common/global/playEffect';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { goldButton, group, image, remoteIcon } from '../../core/kit/elements';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { price } from '../../player/widgets/Price';
import { GeneraloConst } from './GeneraloConst';
import { GeneralOfficeCtrl, TRIPOD } from './GeneralOfficeCtrl';
import { realmButton } from './GeneralRealmBtnItem';

const { ZHAO_XIAN_LING_ID } = GeneraloConst;

/** The great tripod's fire: it burns low, flares up when heroes are called, and bursts a second later. */
const FIRE = { id: 100_003_401, scale: 2, rate: 20, flaring: 60 };
const BURST_AFTER = 1000;
const SURGE = { id: 100_003_403, scale: 2 };
const BURST = { id: 100_003_402, scale: 4 };
const HEARTH = { x: 360, y: 812 };

const GeneralOfficeSummonUiSkin = group({}, [
  group({ id: 'group', width: 720, height: 1280, horizontalCenter: 0, verticalCenter: 0 }, [
    image({ id: 'tripodImg', horizontalCenter: 0, y: 754 }),
    group({ id: 'idleGroup', ...HEARTH, width: 0, height: 0 }),
    group({ id: 'btnGroup' }, [
      realmButton({ id: 'item0', realm: 1, x: 52, y: 350 }),
      realmButton({ id: 'item1', realm: 2, x: 518, y: 350 }),
      realmButton({ id: 'item2', realm: 3, x: 20, y: 700 }),
      realmButton({ id: 'item3', realm: 4, x: 550, y: 700 }),
    ]),
    group({ horizontalCenter: 0, y: 966, height: 44, layout: row({ gap: 6, align: 'middle' }) }, [
      remoteIcon({ icon: `item/${ZHAO_XIAN_LING_ID}.png`, width: 44, height: 44 }),
      price({ id: 'costLabel', styleName: 'count', size: 28 }),
    ]),
    goldButton({
      id: 'zhaohuanBtn',
      look: buttonLooks.goldBig,
      label: '招贤',
      horizontalCenter: 0,
      y: 1014,
      width: 280,
      height: 92,
    }),
    group({ id: 'burstGroup', ...HEARTH, width: 0, height: 0 }),
  ]),
  group({ id: 'maskGroup', left: 0, right: 0, top: 0, bottom: 0, touchEnabled: true, visible: false }),
]);

/** The player chooses a kingdom, and calls its heroes for a token. */
export class GeneralOfficeSummonUi extends skinned(ViewUiBase, GeneralOfficeSummonUiSkin) {
  private readonly banners = [this.item0, this.item1, this.item2, this.item3];
  private select_realm = 0;
  private fire: AnimationNode | undefined;
  private nextStep = 0;

  constructor() {
    super();
    this.follow(GeneralOfficeCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const office = GeneralOfficeCtrl.getInstance();
    this.tripodImg.source = loadedPicture(TRIPOD);
    for (const banner of this.banners) {
      this.addClick(banner, () => this.selectRealm(banner.realm));
      this.addClick(banner.lookBtn, () => office.openProbabilityUi(banner.realm));
    }
    this.addClick(this.zhaohuanBtn, () => {
      if (this.select_realm) office.send30301(this.select_realm);
      else GlobalCtrl.getInstance().showErrorMsg('请先选择一个国家');
    });
    this.addDataEventListener(GeneraloConst.GENERALO_ZHAO_HUAN_SUCCEED, this.flare, this);
    // The reward waits for the burst: that mustn't wait for its pictures.
    for (const { id } of [SURGE, BURST]) GlobalCtrl.getInstance().preLoadAniRes(id, EResHttpItemType.uiEft, false);
    this.fire = playEffect(this.idleGroup, FIRE.id, { count: -1, scale: FIRE.scale });
    this.costLabel.ask(1, ZHAO_XIAN_LING_ID);
    this.zhaohuanBtn.refusedWhen = () => this.costLabel.isShort;
  }

  private selectRealm(realm: number): void {
    this.select_realm = realm;
    for (const banner of this.banners) banner.setSelect(banner.realm === realm);
  }

  private flare(): void {
    this.maskGroup.visible = true;
    this.fire?.setFrameRate(FIRE.flaring);
    this.stop(this.nextStep);
    this.nextStep = this.after(BURST_AFTER, this.burst);
  }

  private burst(): void {
    this.fire?.setFrameRate(FIRE.rate);
    this.burstGroup.destroyChildren();
    playEffect(this.burstGroup, SURGE.id, { scale: SURGE.scale });
    const burst = playEffect(this.burstGroup, BURST.id, { scale: BURST.scale });
    if (burst) burst.setBackFun(() => this.showReward());
    else this.showReward();
  }

  private showReward(): void {
    this.maskGroup.visible = false;
    BackpackCtrl.getInstance().showGenerEffectEndReward();
  }

  override onDestroy(): void {
    super.onDestroy();
    BackpackCtrl.getInstance().showGenerEffectEndReward();
  }
}

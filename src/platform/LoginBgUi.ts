import { AnimationNode } from '../core/anim/AnimationNode';
import { BonesAni } from '../core/anim/BonesAni';
import { GameWorld } from '../core/GameWorld';
import { group, image, label } from '../core/kit/elements';
import { EResHttpItemType, EResHttpType } from '../core/resources/NResMgrConst';
import { ResMgr } from '../core/resources/ResMgr';
import type { PosData } from '../core/utils/geometry';
import { ViewUiBase } from '../core/views/ViewUiBase';
import { Texture } from '../engine/display/Texture';
import type { Picture } from '../engine/ui/Picture';
import { skinned } from '../engine/ui/skin';
import { LoginConst } from './LoginConst';
import { LoginCtrl } from './LoginCtrl';

/** The pictures are drawn finer than the design, for large screens. */
const FULL = { width: 720, height: 1280 };

/** The logo lies over the sun, wherever that stands on taller screens. */
const LOGO_Y = 150;
const SUN_Y = 330;

const LoginBgUiSkin = group({}, [
  image({ id: 'prebgImg', source: 'login_ini_jpg', ...FULL }),
  image({ id: 'bgImg', ...FULL, visible: false }),
  image({ id: 'channelbgImg', ...FULL, visible: false }),
  group({ id: 'bonesGroup' }),
  image({ id: 'logoImg', horizontalCenter: 0, y: LOGO_Y, visible: false }),
  image({ id: 'channelLogoImg', x: 110, y: 150, visible: false }),
  label({ id: 'warningOne', styleName: 'smallOnDark', horizontalCenter: 0, bottom: 34 }),
  label({ id: 'warningTwo', styleName: 'smallOnDark', horizontalCenter: 0, bottom: 8 }),
]);

/** Lies under every screen up to the game itself: the built-in scene, or a channel's own picture and logo. */
export class LoginBgUi extends skinned(ViewUiBase, LoginBgUiSkin) {
  private bones: BonesAni | undefined;
  private effects: AnimationNode[] = [];
  private isBuiltIn = false;
  private channelLogo = '';
  private channelBg = '';

  constructor() {
    super();
    this.follow(LoginCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const effect = (id: number, x: number, y: number) => {
      const node = new AnimationNode(false);
      const path = `assets/effect/ui/${id}`;
      node.initAniByUrl(`${path}.json`, `${path}.png`, 'action');
      node.setMcScale(4, 4);
      node.playAni(-1);
      node.moveTo(x, y);
      node.visible = false;
      return this.bonesGroup.addChild(node);
    };
    const back = effect(1000176, 0, 0);
    const model = 'assets/model/ui/login';
    this.bones = this.bonesGroup.addChild(new BonesAni());
    this.bones.bonesLoadedCb = () => this.showBuiltIn();
    this.bones.scale = 2;
    this.bones.y = 1280;
    this.bones.visible = false;
    this.bones.loadBones(`${model}_ske.json`, `${model}_tex.json`, `${model}_tex.png`, 'armatureName');
    this.bones.playAni('animation');
    this.effects = [back, effect(1000177, 720, 1280)];
    ResMgr.getInstance().loadResAsync('loginbg_jpg', (texture) => {
      if (!(texture instanceof Texture) || this.destroyed) return;
      this.bgImg.source = texture;
      this.showBuiltIn();
    });
    this.addDataEventListener(LoginConst.UPDATE_LOGIN_WARING_EVT, this.setWarning, this);
    this.addDataEventListener(LoginConst.UPDATE_LOGO_EVT, this.setLogo, this);
    this.addDataEventListener(LoginConst.UPDATE_LOGIN_BG_EVT, this.setBackground, this);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    const scale = GameWorld.reverseUiScale;
    for (const node of [this.prebgImg, this.bgImg, this.channelbgImg, this.bonesGroup]) {
      node.scale = scale;
      node.x = (width - FULL.width * scale) / 2;
    }
    this.logoImg.y = LOGO_Y + SUN_Y * (scale - 1);
  }

  private setWarning([first, second]: readonly [string, string]): void {
    if (first) this.warningOne.text = first;
    if (second) this.warningTwo.text = second;
  }

  private setLogo(name: string, isRemote: boolean, position: PosData | null): void {
    this.releaseRemote(this.channelLogo);
    this.channelLogo = isRemote ? name : '';
    this.logoImg.visible = !isRemote && name !== '';
    this.channelLogoImg.visible = isRemote;
    if (!isRemote) {
      this.logoImg.source = ResMgr.getInstance().getDefaultRes<Texture>(name);
      return;
    }
    if (position) this.channelLogoImg.moveTo(position.x, position.y);
    this.loadRemote(name, EResHttpType.map, EResHttpItemType.tile, this.channelLogoImg);
  }

  private setBackground(name: string | null): void {
    this.releaseRemote(this.channelBg);
    this.channelBg = name ?? '';
    this.isBuiltIn = !name;
    this.prebgImg.visible = true;
    this.bgImg.visible = false;
    this.channelbgImg.visible = false;
    for (const node of [this.bones!, ...this.effects]) node.visible = false;
    if (!name) {
      this.showBuiltIn();
      return;
    }
    this.loadRemote(name, EResHttpType.icon, EResHttpItemType.icon, this.channelbgImg, (hasCome) => {
      this.prebgImg.visible = !hasCome;
      this.isBuiltIn = !hasCome;
      this.showBuiltIn();
    });
  }

  /** Once its ground and its figures have come. */
  private showBuiltIn(): void {
    if (!this.isBuiltIn || !this.bgImg.texture || !this.bones?.isFinishLoaded) return;
    this.prebgImg.visible = false;
    this.bgImg.visible = true;
    for (const node of [this.bones, ...this.effects]) node.visible = true;
  }

  /** Until a channel's picture has come, and when it can't be had, the built-in one stays. */
  private loadRemote(
    path: string,
    channel: EResHttpType,
    itemType: EResHttpItemType,
    picture: Picture,
    finished?: (hasCome: boolean) => void,
  ): void {
    ResMgr.getInstance().loadGameRemoteRes(path, channel, itemType, this, (texture) => {
      const hasCome = texture instanceof Texture;
      if (hasCome) picture.source = texture;
      picture.visible = hasCome;
      finished?.(hasCome);
    });
  }

  private releaseRemote(path: string): void {
    if (path) ResMgr.getInstance().removeGameRemoteRes(path, this);
  }

  override onDestroy(): void {
    this.releaseRemote(this.channelLogo);
    this.releaseRemote(this.channelBg);
    super.onDestroy();
  }
}

import { GlobalConst } from '../../../common/global/GlobalConst';
import { goldButton, group, image, list, scroller } from '../../../core/kit/elements';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { PAGE_AREA } from '../../../core/views/SystemBaseWin';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { ItemTapEvent, type ListLayout, type RendererClass } from '../../../engine/ui/List';
import type { Picture } from '../../../engine/ui/Picture';
import { skinned } from '../../../engine/ui/skin';
import { lookOf } from '../../../player/looks/playerLooks';
import { type lookType, SettingConst } from '../../../player/looks/SettingConst';
import { type ChosenLook, SettingCtrl } from '../../../player/looks/SettingCtrl';
import { RoleCtrl } from '../../../player/role/RoleCtrl';

const { side, top, bottom } = PAGE_AREA;
/** In whose light the player looks at what he tries on; below it there is room to tell of that. */
export const STAGE = { x: side, y: top, middle: side + 336, floor: top + 376, below: top + 422 } as const;

/** Something that the player may wear, or could. */
export interface Choice {
  id: number;
  isWorn: boolean;
  /** It is his; all else is shown in grey. */
  isOwned: boolean;
}

/** One of them in the list; the chosen one has a frame. */
export abstract class LookRow<Look extends Choice> extends ItemRenderer<Look> {
  /** From the skin. */
  declare readonly selectImg: Picture;

  protected abstract show(look: Look): void;

  protected override dataChanged(): void {
    if (this.data) this.show(this.data);
  }

  protected override selectedChanged(): void {
    this.selectImg.visible = this.selected;
  }
}

const LookPageSkin = group({}, [
  image({ id: 'stageImg', x: STAGE.x, y: STAGE.y, visible: false }),
  scroller({ id: 'lookScroll', left: side, right: side, top, bottom: bottom + 86 }, [list({ id: 'lookList' })]),
  goldButton({ id: 'useBtn', label: '使用', width: 240, horizontalCenter: 0, bottom }),
]);

/** Looks of one kind: the player chooses one, looks at it and puts it on. */
export abstract class LookPage<Look extends Choice> extends skinned(ViewUiBase, LookPageSkin) {
  protected abstract readonly kind: ChosenLook;
  protected abstract readonly rowRenderer: new () => ItemRenderer<Look>;
  protected abstract readonly listLayout: ListLayout;
  /** What is said to whoever has chosen none. */
  protected abstract readonly question: string;
  /** Where the list begins when a stage stands above it. */
  protected readonly listTop: number | undefined = undefined;
  /** What the player wears is chosen from the beginning. */
  protected readonly beginsWithWorn: boolean = true;
  protected chosen: Look | undefined;

  protected abstract looks(): Look[];

  /** The button does something for the chosen one. */
  protected get canUse(): boolean {
    return this.chosen !== undefined && this.chosen.isOwned && !this.chosen.isWorn;
  }

  /** The chosen one, or the worn one as long as none is chosen. */
  protected show(_look: Look | undefined): void {}

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.lookList.itemRenderer = this.rowRenderer as RendererClass<unknown>;
    this.lookList.layout = this.listLayout;
    if (this.listTop !== undefined) {
      this.stageImg.source = loadedPicture(SettingConst.STAGE_PICTURE);
      this.stageImg.visible = true;
      this.lookScroll.top = this.listTop;
    }
    this.lookList.addEventListener(ItemTapEvent.TYPE, (tap: ItemTapEvent<unknown>) => this.choose(tap.item as Look));
    this.addDataEventListener(SettingConst.UPDATE_LOOKS, (kind) => kind === this.kind && this.update());
    this.addClick(this.useBtn, this.use);
    this.useBtn.refusedWhen = () => !this.canUse;
    this.hear(RoleCtrl.getInstance(), GlobalConst.UPDATE_ROLE_LOOK, this.lookChanged);
    SettingCtrl.getInstance().requestLooks(this.kind);
  }

  /** Now the player has seen what was new. */
  override onShow(): void {
    super.onShow();
    SettingCtrl.getInstance().getCurlModel().setNew(this.kind, false);
  }

  /** What is taken off by itself is over, and his no more. */
  private lookChanged(kind: lookType): void {
    const isOver = kind === this.kind && !lookOf(RoleCtrl.getInstance().getRoleInfo()?.looks, kind);
    if (isOver) SettingCtrl.getInstance().requestLooks(this.kind);
  }

  private update(): void {
    const looks = this.looks();
    const worn = looks.find(({ isWorn }) => isWorn);
    this.chosen = looks.find(({ id }) => id === this.chosen?.id) ?? (this.beginsWithWorn ? worn : undefined);
    this.lookList.refresh(looks);
    this.lookList.selectedIndex = this.chosen ? looks.indexOf(this.chosen) : -1;
    this.showChoice(this.chosen ?? worn);
  }

  private choose(look: Look): void {
    if (look === this.chosen) return;
    this.chosen = look;
    this.showChoice(look);
  }

  private showChoice(look: Look | undefined): void {
    this.useBtn.label = this.chosen?.isWorn ? '使用中' : '使用';
    this.show(look);
  }

  protected use(): void {
    if (this.chosen) SettingCtrl.getInstance().wear(this.kind, this.chosen.id);
    else ViewMgr.getInstance().showTips(this.question);
  }
}

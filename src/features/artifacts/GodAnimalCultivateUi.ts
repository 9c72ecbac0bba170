import { AttrNameConst } from '../../common/global/AttrNameConst';
import { goldButton, group, helpButton, image, label, redDot } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { GetWayCtrl } from '../../player/getway/GetWayCtrl';
import { HeroSkillSlot } from '../../player/heroes/HeroSkillSlot';
import { NOTICE_STRIP } from '../../player/main/MainConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { floatGain } from '../../player/widgets/floatGain';
import { heldButton } from '../../player/widgets/HeldButton';
import { price } from '../../player/widgets/Price';
import type { GodAnimalCultivateInfo } from './artifactRecords';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';

export const skillSlot = element(HeroSkillSlot);

const attribute = <const Id extends string>(key: number, id: Id, place: number) =>
  group({ x: (place % 2) * 236 + 190, y: Math.floor(place / 2) * 42, height: 40, layout: row({ gap: 8, align: 'middle' }) }, [
    image({ source: AttrNameConst.GETATTRTYPEICONIMG(key), width: 34, height: 34 }),
    label({ styleName: 'bodySmall', text: AttrNameConst.GETATTRNAME(key) }),
    label({ id, styleName: 'numberOnPaper', size: 23 }),
  ]);

/** Both pages end above the notices. */
export const PAGE = { left: 28, right: 28, bottom: NOTICE_STRIP.bottom + NOTICE_STRIP.height, height: 366 };

const GodAnimalCultivateSkin = group({}, [
  group({ id: 'group', ...PAGE }, [
    label({ styleName: 'bodySmall', text: '等级', x: 0, y: 10 }),
    label({ id: 'levLabel', styleName: 'numberOnPaper', size: 30, x: 0, y: 36 }),
    group({ id: 'addLevLabelGroup', x: 48, y: 42, width: 113, height: 30 }),
    attribute(AttrNameConst.Player_dmg, 'dmgLabel', 0),
    attribute(AttrNameConst.Player_hp_max, 'smLabel', 1),
    attribute(AttrNameConst.Player_phy_def, 'wufangLabel', 2),
    attribute(AttrNameConst.Player_spell_def, 'fafangLabel', 3),
    image({ source: 'line_paper', left: 0, right: 0, y: 92 }),
    group({ id: 'skillGroup' }, [
      skillSlot({ id: 'skillSlot', x: 0, y: 110 }),
      label({ id: 'skillLevLabel', styleName: 'name', size: 22, x: 124, y: 112 }),
      label({ id: 'descLabel', styleName: 'bodySmall', x: 124, y: 146, width: 470 }),
    ]),
    helpButton({ id: 'lookImg', right: 0, y: 112 }),
    group({ id: 'costGroup', x: 62, y: 290, height: 64, layout: row({ gap: 8, align: 'middle' }) }, [
      image({ id: 'iconImg', width: 40, height: 40 }),
      price({ id: 'costLabel', styleName: 'numberOnPaper', size: 24, showsOwned: true }),
    ]),
    label({ id: 'lvSxLabel', styleName: 'warning', text: '已达等级上限', x: 62, y: 308 }),
    heldButton({ id: 'btnGroup', right: 0, y: 280, width: 220, height: 76 }, [
      goldButton({ id: 'shengJiBtn', width: 220, height: 76, label: '升 级' }),
      redDot({ id: 'shengJiRed', x: 198, y: -6 }),
    ]),
  ]),
]);

/** What an artifact is worth and can do, and its next level; the button goes on while it is held. */
export class GodAnimalCultivateUi extends skinned(ViewUiBase, GodAnimalCultivateSkin) {
  private info: GodAnimalCultivateInfo | undefined;
  private raisedId = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.btnGroup.whileHeld(() => this.levelUp());
    this.addClick(this.btnGroup, () => this.isRising || this.levelUp());
    this.shengJiBtn.refusedWhen = () => this.costLabel.isShort;
    this.addClick(this.lookImg, () => this.info && GodAnimalCtrl.getInstance().openGodAnimalSkillUi(this.info.base_id));
    this.addDataEventListener(GodAnimalConst.UPDATE_GOD_ANIMAL_CULTIVATE_DATA, this.show, this);
  }

  private show(info: GodAnimalCultivateInfo): void {
    const { id, lev, maxLev, attrList, costList, skill, star } = info;
    const gained = this.info?.id === id ? lev - this.info.lev : 0;
    if (id && gained > 0) floatGain(this.addLevLabelGroup, `+${gained}`);
    this.info = info;
    this.levLabel.text = `${lev}/${maxLev}`;
    const canGrow = id > 0 && lev < maxLev;
    this.lvSxLabel.visible = id > 0 && !canGrow;
    this.costGroup.visible = this.btnGroup.visible = canGrow;
    if (!canGrow) this.btnGroup.letGo();

    const cost = costList.at(-1);
    if (cost) {
      this.iconImg.source = PropsCtrl.getInstance().getMoneyImgByMoneyBaseId(cost.base_id);
      this.costLabel.ask(cost.quantity, cost.base_id);
    }
    this.shengJiRed.visible = canGrow && !this.costLabel.isShort;
    const labels = [this.dmgLabel, this.smLabel, this.wufangLabel, this.fafangLabel];
    labels.forEach((part, i) => (part.text = attrList[i]?.value ?? 0));

    this.skillGroup.visible = skill !== undefined;
    if (!skill) return;
    this.skillSlot.setData(skill.skill_id);
    this.skillLevLabel.text = `技能 Lv.${star + 1}`;
    this.descLabel.text = skill.skill_desc;
  }

  /** The answer tells what the next level costs: a tap waits for it, a held button doesn't. */
  private get isRising(): boolean {
    return this.info?.id === this.raisedId && NetMgr.getInstance().isAsked(NProtoNum.S31303);
  }

  /** Asks for the next level, or shows where its price is had. False when a held button need not ask again. */
  private levelUp(): boolean {
    const { info } = this;
    if (!info?.id || info.lev >= info.maxLev) return false;
    if (this.costLabel.isShort) {
      GetWayCtrl.getInstance().showGetWayUi(info.costList.at(-1)?.base_id);
      return false;
    }
    this.raisedId = info.id;
    GodAnimalCtrl.getInstance().send31303(info.id);
    return true;
  }

  override onHide(): void {
    this.btnGroup.letGo();
    super.onHide();
  }
}

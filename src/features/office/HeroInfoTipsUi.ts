import { AttrNameConst } from '../../common/global/AttrNameConst';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { group, image, jadeButton, label, panel } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { column, row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { showStagePips, stagePips } from '../../player/heroes/heroAbilities';
import { heroCard } from '../../player/heroes/heroCard';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { HeroItemSlot } from '../../player/heroes/HeroItemSlot';
import { HeroSkillSlot } from '../../player/heroes/HeroSkillSlot';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { GeneraloConst } from './GeneraloConst';
import { GeneralOfficeCtrl } from './GeneralOfficeCtrl';
import { heroInfoGear } from './HeroInfoGear';
import type { HeroTipsData } from './officeRecords';

const WIDTH = 640;
const SKILL_DISTANCE = 160;

const attribute = <Id extends string>(place: number, id: Id) =>
  group(
    { x: 212 + (place % 2) * 200, y: 84 + Math.floor(place / 2) * 44, height: 38, layout: row({ gap: 8, align: 'middle' }) },
    [
      image({ source: `sys_attr_icon_${AttrNameConst.ATTR_POS_INDEX[place]}`, width: 34, height: 34 }),
      label({ id, styleName: 'numberOnPaper', size: 22 }),
    ],
  );

const HeroInfoTipsUiSkin = group({}, [
  group({ id: 'group', width: WIDTH, horizontalCenter: 0, verticalCenter: 0 }, [
    panel({ left: 0, right: 0, top: 0, bottom: 0 }),
    // The paper grows with what the hero wears.
    group({ width: WIDTH, layout: column() }, [
      group({ width: WIDTH, height: 410 }, [
        heroCard({ id: 'heroItem', x: 30, y: 30 }),
        group({ x: 212, y: 30, height: 44, layout: row({ gap: 6, align: 'middle' }) }, [
          image({ source: 'icon_power' }),
          label({ id: 'powerLabel', styleName: 'numberOnPaper', size: 32 }),
        ]),
        jadeButton({ id: 'gthBtn', look: buttonLooks.jadeSmall, label: '属性', right: 28, y: 26, width: 116, height: 52 }),
        attribute(0, 'attrTxt1'),
        attribute(1, 'attrTxt2'),
        attribute(2, 'attrTxt3'),
        attribute(3, 'attrTxt4'),
        group({ x: 210, y: 174, layout: row({ gap: 4 }) }, [...stagePips]),
        group({ x: 212, y: 216, height: 44, layout: row({ gap: 8, align: 'middle' }) }, [
          label({ styleName: 'body', text: '已激活' }),
          label({ id: 'talent_num_label', styleName: 'numberOnPaper' }),
          label({ styleName: 'body', text: '条天赋' }),
        ]),
        jadeButton({ id: 'talentBtn', look: buttonLooks.jadeSmall, label: '天赋', right: 28, y: 212, width: 116, height: 52 }),
        group({ id: 'skillGroup', horizontalCenter: 0, y: 276, height: 108 }),
      ]),
      heroInfoGear({ id: 'gear' }),
    ]),
  ]),
]);

/** Any hero in one popup, whoever owns it: how strong it is, and what it can do. */
export class HeroInfoTipsUi extends skinned(ViewUiBase, HeroInfoTipsUiSkin) {
  private readonly card = new HeroItemSlot(this.heroItem, true);
  private m_data: HeroTipsData | undefined;

  constructor() {
    super();
    this.follow(GeneralOfficeCtrl.getInstance());
    this.isMainDown = false;
    this.showMask();
    this.setMaskClickFunc(undefined);
    this.setTweenObject(this.group);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.talentBtn, () => this.m_data && TipsCtrl.getInstance().showTalentTips(this.m_data.talent_tips_data));
    this.addClick(this.gthBtn, () => {
      if (this.m_data?.hero_data) HeroCtrl.getInstance().openHeroAttrbuteShowUi(this.m_data.hero_data);
    });
    this.addDataEventListener(GeneraloConst.SET_HERO_INFO_TIPS_DATA, this.show, this);
  }

  private show(hero: HeroTipsData): void {
    this.m_data = hero;
    const { base_id, star, lev, power, talent_num, attrList, curStage, maxStage, skillList } = hero;
    this.card.updateData({ base_id, star, lev });
    this.powerLabel.text = power;
    this.talent_num_label.text = talent_num;
    [this.attrTxt1, this.attrTxt2, this.attrTxt3, this.attrTxt4].forEach((text, i) => (text.text = attrList[i]?.value ?? 0));
    showStagePips(this, maxStage, curStage);
    this.skillGroup.destroyChildren();
    skillList.forEach((id, i) => {
      const slot = this.skillGroup.addChild(new HeroSkillSlot());
      slot.x = SKILL_DISTANCE * i;
      slot.setData(id);
    });
    this.gear.show(hero);
    this.gthBtn.visible = hero.hero_data !== undefined;
  }
}

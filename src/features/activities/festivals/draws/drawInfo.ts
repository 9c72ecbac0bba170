import { dialogFrame } from '../../../../core/kit/dialogFrame';
import { group, image, jadeButton, label, list, panel, scroller } from '../../../../core/kit/elements';
import { CommonUtils } from '../../../../core/utils/CommonUtils';
import { HtmlUtil } from '../../../../core/utils/HtmlUtil';
import { DialogUi } from '../../../../core/views/DialogUi';
import { ItemRenderer } from '../../../../engine/ui/ItemRenderer';
import { row } from '../../../../engine/ui/layouts';
import { skinned } from '../../../../engine/ui/skin';
import { HeroCtrl } from '../../../../player/heroes/HeroCtrl';
import { PropsCtrl } from '../../../../player/items/PropsCtrl';
import { ComHeroHeadSlot } from '../../../../player/widgets/ComHeroHeadSlot';
import { HeroHeadCell } from '../../../../player/widgets/heroHeadCell';
import { rewardStrip } from '../../../../player/widgets/RewardStrip';
import { DesenoActivityCtrl } from '../../DesenoActivityCtrl';
import { MidAutumnActivityCtrl } from '../MidAutumnActivityCtrl';
import { SwingGiftCtrl } from '../SwingGiftCtrl';
import { ARTIFACTS, type DrawKind, FAMOUS_HEROES, KITS, NEW_HEROES } from './drawKinds';

const WIDTH = 640;
const LINE = { width: WIDTH - 72, height: 42 };
/** Above the button. */
const SHARES_FOOT = 108;

/** What a grade of prizes is called, which prize is meant, and how often it comes. */
interface Share {
  grade: string;
  what: string;
  share: string;
}

const ShareSkin = group(LINE, [
  image({ source: 'row_paper', left: 0, right: 0, top: 1, bottom: 1 }),
  label({ id: 'gradeLab', styleName: 'name', size: 20, x: 18, y: 9 }),
  label({ id: 'whatLab', styleName: 'body', size: 20, align: 'center', x: 170, y: 9, width: 230 }),
  label({ id: 'shareLab', styleName: 'name', size: 20, align: 'right', x: LINE.width - 130, y: 9, width: 112 }),
]);

class ShareRenderer extends skinned(ItemRenderer<Share>, ShareSkin) {
  protected override dataChanged(): void {
    this.gradeLab.text = this.data?.grade ?? '';
    this.whatLab.text = this.data?.what ?? '';
    this.shareLab.text = this.data?.share ?? '';
  }
}

const DrawInfoSkin = group({}, [
  group({ id: 'group', width: WIDTH, height: 980, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('奖励说明'),
    label({ id: 'timeLab', styleName: 'bodySmall', horizontalCenter: 0, y: 92 }),
    label({ id: 'upNameLab', styleName: 'heading', horizontalCenter: 0, y: 122 }),
    rewardStrip({ id: 'featuredStrip', horizontalCenter: 0, y: 166, layout: row({ gap: 24 }) }),
    group({ id: 'rulesGroup', left: 30, right: 30, top: 296 }, [
      panel({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
      scroller({ id: 'content', left: 18, right: 18, top: 14, bottom: 14 }, [
        label({ id: 'contentLab', styleName: 'body', size: 20, lineSpacing: 7, width: WIDTH - 96 }),
      ]),
    ]),
    list({ id: 'shareList', x: 36, bottom: SHARES_FOOT, itemRenderer: ShareRenderer, virtual: false }),
    jadeButton({ id: 'lookBtn', label: '概率详情', horizontalCenter: 0, bottom: 22 }),
  ]),
]);

/** The rules of a draw, whom or what it favours, and how often each grade comes. */
abstract class DrawInfoUi extends skinned(DialogUi, DrawInfoSkin) {
  protected abstract readonly kind: DrawKind;
  protected abstract shares(): Share[];
  protected abstract showFeatured(): void;
  protected abstract showOdds(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTweenObject(this.group);
    this.addClick(this.lookBtn, () => this.showOdds());
    const { record } = this.kind;
    const { start_time = 0, end_time = 0 } = record.state ?? {};
    const day = (time: number) => CommonUtils.timeLayout(time, false);
    this.timeLab.text = `概率有效期：${day(start_time)}~${day(end_time)}`;
    this.upNameLab.text = record.getRow()?.activity_name ?? '';
    this.contentLab.runs = HtmlUtil.parser(record.getRow()?.desc ?? '');
    this.showFeatured();
    const shares = this.shares();
    this.shareList.show(shares);
    this.rulesGroup.bottom = SHARES_FOOT + shares.length * LINE.height + 10;
  }

  /** What all libraries of a type bring together. */
  protected weightOf(type: number): string {
    return `${(this.kind.record.getLibrary(type)?.weight ?? 0) / 100}%`;
  }
}

abstract class HeroInfoUi extends DrawInfoUi {
  protected abstract override readonly kind: typeof NEW_HEROES;

  protected showFeatured(): void {
    for (const { hero_id } of this.kind.record.featured) {
      const hero = HeroCtrl.getInstance().getHeroBaseByBaseId(hero_id);
      const slot = new ComHeroHeadSlot(this.featuredStrip.addChild(new HeroHeadCell()), false);
      slot.updateData({ ...hero, base_id: hero_id, lev: 1 });
      slot.setNum(0);
    }
  }

  protected shares(): Share[] {
    const heroes = HeroCtrl.getInstance();
    return [
      ...this.kind.record.featured.map(({ hero_id, prob }) => ({
        grade: '5星 UP!',
        what: heroes.getHeroBaseByBaseId(hero_id)?.name ?? '',
        share: prob,
      })),
      { grade: '5星', what: '其他5星', share: this.weightOf(2) },
      { grade: '4星', what: '4星武将', share: this.weightOf(3) },
      { grade: '3星', what: '3星武将', share: this.weightOf(4) },
    ];
  }
}

export class SwingGiftHeroRecruitAwardInfoUi extends HeroInfoUi {
  protected readonly kind = FAMOUS_HEROES;
  constructor() {
    super(SwingGiftCtrl.getInstance());
  }
  protected showOdds(): void {
    SwingGiftCtrl.getInstance().showHeroProbabilityUi();
  }
}

export class SwingGiftHeroRecruitAwardInfoNewUi extends HeroInfoUi {
  protected readonly kind = NEW_HEROES;
  constructor() {
    super(SwingGiftCtrl.getInstance());
  }
  protected showOdds(): void {
    SwingGiftCtrl.getInstance().showHeroProbabilityNewUi();
  }
}

const nameOf = (id: number): string => PropsCtrl.getInstance().getItemDataConfigByBaseId(id)?.name ?? '';

export class MidAutumnKitRecruitAwardInfoUi extends DrawInfoUi {
  protected readonly kind = KITS;
  constructor() {
    super(MidAutumnActivityCtrl.getInstance());
  }

  protected showFeatured(): void {
    this.featuredStrip.show(this.kind.record.featured.map(({ item_id }) => ({ base_id: item_id })));
  }

  protected shares(): Share[] {
    return [
      ...this.kind.record.featured.map(({ item_id, prob }) => ({ grade: '红色锦囊 UP!', what: nameOf(item_id), share: prob })),
      { grade: '红色锦囊', what: '其他红色锦囊', share: this.weightOf(1) },
      { grade: '橙色锦囊', what: '', share: this.weightOf(2) },
      { grade: '紫色锦囊', what: '', share: this.weightOf(3) },
      { grade: '其他', what: '', share: this.weightOf(4) },
    ];
  }

  protected showOdds(): void {
    MidAutumnActivityCtrl.getInstance().showHeroProbabilityUi();
  }
}

export class GodAnimalLottoShootUpAwardInfoUi extends DrawInfoUi {
  protected readonly kind = ARTIFACTS;
  constructor() {
    super(DesenoActivityCtrl.getInstance());
  }

  private get featured(): number {
    return Number(this.kind.record.getRow()?.show_item ?? 0);
  }

  protected showFeatured(): void {
    this.featuredStrip.show([{ base_id: this.featured }]);
  }

  protected shares(): Share[] {
    const grades = ['橙色神器', '紫色神器', '蓝色神器', '其他'];
    return grades.map((grade, i) => ({
      grade,
      what: i ? '' : nameOf(this.featured),
      share: this.kind.record.getLibrary(i + 1)?.prob ?? '',
    }));
  }

  protected showOdds(): void {
    DesenoActivityCtrl.getInstance().showHeroProbabilityUi();
  }
}

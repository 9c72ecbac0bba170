import { backButton, group, image, label, panel, plaque, remoteIcon } from '../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../core/kit/scenery';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { kingdomFilter } from '../../player/widgets/KingdomFilter';
import { EmbattleCtrl } from './EmbattleCtrl';
import { spreadPlaces, teamPlaces } from './EmbattleModelItem';

const FRONT = { x: 436, y: 226 };
const BACK = { x: 128, y: 280 };
const STEP = 146;
/** Star, stage and level. */
const GROWN = [10, 6, 255] as const;
const KINDS = ['输出控制阵', '暴力输出阵', '后排输出阵', '毒伤阵'];
/** What each career does in a team; its heroes are named before it. */
const DUTIES: readonly [career: number, duty: string][] = [
  [3, '顶在最前，替全队承受攻击。'],
  [1, '是全队的利刃，怒气一满便重创敌阵。'],
  [2, '打乱敌人的步调，让他们有力无处使。'],
  [4, '守在身后，让同伴久战不倒。'],
];

const RecommondBattleSkUiSkin = group({}, [
  ...scenery,
  group({ id: 'modelGroup', horizontalCenter: 0, width: 720, top: 0, height: 740 }, teamPlaces(FRONT, BACK, STEP)),
  backButton({ id: 'closeBtn', x: 16, y: 134 }),
  ...plaque({ text: '推荐阵容', y: 132 }),
  group({ id: 'zhenFaBtn', right: 14, y: 132, width: 110, height: 124, centred: true, touchEnabled: true }, [
    image({ source: 'nonematrix', horizontalCenter: 0, y: 0 }),
    remoteIcon({ id: 'zhenFaImg', horizontalCenter: 0, y: 0, width: 90, height: 90 }),
    label({ id: 'zhenFaNameLabel', styleName: 'nameOnPicture', size: 20, horizontalCenter: 0, y: 92 }),
  ]),
  panel({ left: 4, right: 4, bottom: 100, height: 420 }),
  group({ left: 0, right: 0, bottom: 100, height: 420 }, [
    kingdomFilter({ id: 'typeGroup', horizontalCenter: 0, y: 10, layout: row({ gap: 14 }), hasAll: false }),
    image({ source: 'line_paper', left: 30, right: 30, y: 100 }),
    image({ id: 'zyImg', x: 40, y: 116, width: 36, height: 36 }),
    label({ id: 'teamTypeLab', styleName: 'heading', x: 86, y: 114 }),
    label({ id: 'contentLab', styleName: 'body', x: 40, y: 164, width: 640 }),
  ]),
]);

/** Four teams that have proved themselves, one of each kingdom, and what its heroes are good for. */
export class RecommondBattleUi extends skinned(ViewUiBase, RecommondBattleSkUiSkin) {
  private readonly modelItemList = [this.item1, this.item2, this.item3, this.item4, this.item5, this.item6];
  private hero_list: readonly number[] = [];

  constructor() {
    super();
    this.follow(EmbattleCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showScenery(this, 'hero/wj_pic_bzdi.jpg', 'hero/wj_pic_bzdi_shang.png', 'hero/wj_pic_bzdi_xia.png');
    this.modelItemList.forEach((item, i) => {
      item.setIndex(i + 1);
      item.touchEnabled = true;
      this.addClick(item, () => this.showHero(this.hero_list[i]));
    });
    this.addClick(this.closeBtn, this.onHide);
    this.addClick(this.zhenFaBtn, () => EmbattleCtrl.getInstance().showMatrixUiFromEmbattle(this.hero_list));
    this.typeGroup.whenChosen((kingdom) => this.showTeam(kingdom));
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    const rest = fitScenery(this);
    this.modelGroup.top = rest / 2;
    spreadPlaces(this.modelItemList, STEP + rest / 3);
  }

  private showTeam(kingdom: number): void {
    this.zyImg.source = HeroConst.HERO_REALM_ICON_LIST[kingdom];
    this.teamTypeLab.text = KINDS[kingdom - 1];
    const row = HeroCtrl.getInstance().getRecommondBattle(kingdom);
    if (!row) return;
    this.hero_list = row.array.split(',').map(Number);
    this.modelItemList.forEach((item, i) => item.setModel(this.hero_list[i]));
    this.zhenFaImg.icon = `matrix/halo${row.array_id}.png`;
    this.zhenFaNameLabel.text = row.name;
    this.contentLab.runs = HtmlUtil.parser(this.introduce());
  }

  /** As strong as it can ever be. */
  private showHero(baseId: number): void {
    const heroes = HeroCtrl.getInstance();
    heroes.openHeroHandBookMainUi(heroes.getHeroInfoDataByParam(baseId, ...GROWN), false);
  }

  /** One sentence for each career that is there. */
  private introduce(): string {
    const heroes = this.hero_list.flatMap((id) => HeroCtrl.getInstance().getHeroBaseByBaseId(id) ?? []);
    const sentences = DUTIES.flatMap(([career, duty]) => {
      const names = heroes.filter((hero) => hero.career === career).map(({ name }) => name);
      return names.length ? `<font color=#b32a1e>${names.join('、')}</font>${duty}` : [];
    });
    return sentences.join('\n');
  }
}

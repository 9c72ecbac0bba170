/*
 * Draws the two rankings that span all servers, one of heroes and one of artifacts. Asking for
 * pages and placing the first player is left to RankListUi; the windows here supply texts, rules
 * and renderers. One cell class serves twice in each window: in the first player's panel through
 * `cells`, and in every row through `crossRow`. The cells read a player's `extra` entries, with
 * extra1 as the base id and extra2 as the stars.
 */
import { group, image, list, scroller } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import type { RendererClass } from '../../engine/ui/List';
import { skinned } from '../../engine/ui/skin';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { ComHeroHeadSlot } from '../../player/widgets/ComHeroHeadSlot';
import { goodsCell } from '../../player/widgets/goodsCell';
import { heroHeadCell } from '../../player/widgets/heroHeadCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { rankedPlayer } from '../../player/widgets/RankedPlayer';
import { RankType } from './RankConst';
import { RankListUi, STRIP } from './RankListUi';
import type { RankData, RankExtraEntry, RankItemData } from './rankMessages';
import { ARTIFACT_RULES, HERO_RULES } from './rankRules';
import { formatStarCounts } from './starCounts';

const CELL = 70;
/**
 * 70 / 114 is about 0.61, and it follows CELL. The strips that hold the cells are only 72 and 74
 * high, so a larger CELL needs taller scrollers too.
 */
const SCALE = CELL / 114;

const RankHeroHeadItemSkin = group({ width: CELL, height: CELL }, [
  heroHeadCell({ id: 'item', scale: SCALE, touchEnabled: false }),
]);

class RankHeroHeadItem extends skinned(ItemRenderer<RankExtraEntry>, RankHeroHeadItemSkin) {
  private readonly slot = new ComHeroHeadSlot(this.item);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { extra1: base_id, extra2: star } = this.data;
    const realm = HeroCtrl.getInstance().getHeroBaseByBaseId(base_id)?.realm;
    // A base id without a config still gets its slot: the realm key is then left out altogether
    // instead of being passed as undefined.
    this.slot.updateData({ base_id, star, ...(realm !== undefined && { realm }) });
  }
}

const RankGodAnimalSlotItemSkin = group({ width: CELL, height: CELL }, [
  goodsCell({ id: 'item', scale: SCALE, touchEnabled: false }),
]);

class RankGodAnimalSlotItem extends skinned(ItemRenderer<RankExtraEntry>, RankGodAnimalSlotItemSkin) {
  private readonly slot = new ItemSlot(this.item, true);

  protected override dataChanged(): void {
    if (!this.data) return;
    this.slot.updateData([], PropsCtrl.getInstance().getItemDataConfigByBaseId(this.data.extra1));
    // The config is looked up by base id alone, so the stars this player has reached must come
    // from the entry.
    this.slot.setStarNum(this.data.extra2);
  }
}

/** Where all servers meet, names say from which one a player comes. */
export const withServer = ({ name, zone_id }: RankItemData): string => `${name} S${zone_id}`;

const CrossRowSkin = group({ width: 632, height: 190 }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  rankedPlayer({ id: 'line' }),
  scroller({ id: 'tabScroll', x: 100, y: 108, width: 512, height: 72, horizontal: true, vertical: false }, [
    list({ id: 'tabList', layout: STRIP }),
  ]),
]);

/** A player of any server, above a strip of what he has. */
const crossRow = (cells: RendererClass<RankExtraEntry>, valueOf: (player: RankItemData) => string) =>
  class extends skinned(ItemRenderer<RankItemData>, CrossRowSkin) {
    /**
     * The skin's parts exist once super() has returned, so the strip gets its renderer here,
     * before any data is shown.
     */
    constructor() {
      super();
      this.line.ground.visible = false;
      // The list accepts renderers of unknown data; the parameter's type has already made sure
      // that the cells take a RankExtraEntry.
      this.tabList.itemRenderer = cells as RendererClass<unknown>;
    }

    protected override dataChanged(): void {
      if (!this.data) return;
      // The keys after the spread win over those of the data: "Li" from zone 12 is shown as "Li
      // S12". The data itself stays unchanged.
      this.line.show({ ...this.data, name: withServer(this.data), value: valueOf(this.data) });
      this.tabList.show(this.data.extra);
    }
  };

abstract class CrossListUi extends RankListUi {
  /**
   * Used for the first player's panel only; the rows call withServer themselves.
   */
  protected override readonly nameOf = withServer;
  protected override readonly ground = 'pm_terrace_night';
}

const heroCount = (count: number): string => `十星武将数量 : ${count}`;
const heroesOf = ({ val2 }: RankItemData): string => heroCount(val2);

export class RankCrossHeroViewUi extends CrossListUi {
  protected readonly type = RankType.kfHeroTop;
  protected readonly caption = '十星武将榜';
  protected override readonly cells = RankHeroHeadItem;
  protected override readonly rules = HERO_RULES;
  protected readonly rows = crossRow(RankHeroHeadItem, heroesOf);
  /**
   * The player's own count comes from the page's self_ field, since he may have no entry in the
   * list.
   */
  protected readonly ownValue = ({ self_val2 }: RankData): string => heroCount(self_val2);
  /**
   * With val4 = 5000 and val2 = 12 this gives 战力 : 5000 and, on a second line, 十星武将数量 : 12.
   */
  protected readonly firstValue = (first: RankItemData): string => `战力 : ${first.val4}\n${heroesOf(first)}`;
}

const starsOf = ({ val1 }: RankItemData): string => formatStarCounts(val1.dataNum);

export class RankCrossGodAnimalViewUi extends CrossListUi {
  protected readonly type = RankType.kfGodAnimal;
  protected readonly caption = '上古神器榜';
  protected override readonly cells = RankGodAnimalSlotItem;
  protected override readonly rules = ARTIFACT_RULES;
  protected readonly rows = crossRow(RankGodAnimalSlotItem, starsOf);
  protected readonly ownValue = ({ self_val1 }: RankData): string => formatStarCounts(self_val1.dataNum);
  protected readonly firstValue = (first: RankItemData): string => `战力 : ${first.val4}\n${starsOf(first)}`;
}

/*
 * Builds one block of the equipment tip in one of two shapes: the attributes of a piece, or the
 * bonuses of a set with the number of pieces worn. Both shapes are in the skin, and the
 * constructor shows the one that the type asks for and fills it. The filling methods are private
 * and run just once, so new data needs a new block.
 */
import { group, image, label } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import type { AttrMap, EquipSetTable, OrEmpty } from '../../common/tables/playerTables';
import { AttrNameConst } from '../../common/global/AttrNameConst';
import { attrTexts } from './attrText';
import { TIP_ROOM, tipTitle } from './tipFrame';

export enum GROUP_TYPE {
  /** What a piece gives by itself. */
  BASE = 1,
  /** What its set gives, by the number of pieces worn. */
  TZ = 2,
}

type SetBonus = EquipSetTable['suitAttr'][string];
/** The attributes of a piece, or the bonuses of a set. */
type Attrs = OrEmpty<AttrMap> | readonly SetBonus[];

const PIECES = 4;
const FIRST_ROW = 44;
const ROW = 40;

/**
 * Rows 1, 2 and 3 start at y 44, 84 and 124. The number also ends the ids, by which showSet
 * gathers the parts of each row.
 */
const bonusRow = <const N extends 1 | 2 | 3>(n: N) =>
  group({ y: FIRST_ROW + (n - 1) * ROW, width: TIP_ROOM, height: ROW }, [
    image({ id: `typeImg${n}`, width: 34, height: 34 }),
    label({ id: `attrValueLabel${n}`, x: 46, y: 4, width: 330, height: 28, fits: true }),
    label({ id: `descLabel${n}`, align: 'right', right: 0, y: 4, width: 180, height: 28, fits: true }),
  ]);

const EquipTipsAttrNodesSkin = group({ width: TIP_ROOM }, [
  group({ id: 'baseAttrGroup', width: TIP_ROOM }, [
    tipTitle('baseTitleLabel'),
    label({ id: 'baseValueLabel', styleName: 'newfontStyle2', y: FIRST_ROW, width: TIP_ROOM }),
  ]),
  group({ id: 'tzAttrGroup', width: TIP_ROOM }, [tipTitle('tzTitleLabel'), bonusRow(1), bonusRow(2), bonusRow(3)]),
]);

/** A block of attributes in the tip of a piece of equipment. */
export class EquipTipsAttrNodes extends skinned(Group, EquipTipsAttrNodesSkin) {
  constructor(title: string, type: GROUP_TYPE, attrs: Attrs, worn = 0) {
    super();
    const isSet = type === GROUP_TYPE.TZ;
    // Hiding alone isn't enough: the unused shape must leave the layout as well, so that it takes
    // no room.
    this.baseAttrGroup.visible = this.baseAttrGroup.includeInLayout = !isSet;
    this.tzAttrGroup.visible = this.tzAttrGroup.includeInLayout = isSet;
    // The type alone says which form attrs has, and the casts check nothing at run time. A caller
    // has to pass a list of bonuses with TZ and a map of attributes with BASE.
    if (isSet) this.showSet(title, attrs as readonly SetBonus[], worn);
    else this.showPiece(title, attrs as OrEmpty<AttrMap>);
  }

  private showPiece(title: string, attrs: OrEmpty<AttrMap>): void {
    this.baseTitleLabel.text = title;
    this.baseValueLabel.text = attrTexts(attrs).join('\n');
  }

  private showSet(title: string, bonuses: readonly SetBonus[], worn: number): void {
    // With two pieces worn, the title ends in (2/4).
    this.tzTitleLabel.text = `${title}(${worn}/${PIECES})`;
    const rows = [
      [this.typeImg1, this.attrValueLabel1, this.descLabel1],
      [this.typeImg2, this.attrValueLabel2, this.descLabel2],
      [this.typeImg3, this.attrValueLabel3, this.descLabel3],
    ] as const;
    rows.forEach(([icon, value, condition], i) => {
      const bonus = bonuses[i];
      // A set with fewer than three bonuses leaves the last rows empty, and a fourth bonus would
      // have no row.
      if (!bonus) return;
      // The row has room for one icon, so the first attribute picks it, while the text beside it
      // lists them all.
      icon.source = AttrNameConst.GETATTRTYPEICONIMG(Number(Object.keys(bonus.attr)[0]));
      value.text = attrTexts(bonus.attr).join('  ');
      condition.text = `（${bonus.num}件激活）`;
      // With two pieces worn, a bonus that needs 2 gets newfontStyle28 and one that needs 3 gets
      // newfontStyle2. Value and condition change style together.
      value.styleName = condition.styleName = worn < bonus.num ? 'newfontStyle2' : 'newfontStyle28';
    });
  }
}

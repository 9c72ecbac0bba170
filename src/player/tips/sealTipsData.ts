/*
 * Turns a seal into the record that its tip shows: one block for strengthening and one for
 * refining. Each block joins the seal's own level and attributes with the master level of whoever
 * wears it. The seal's levels are read from its exattr, while the master levels come from the
 * whole set of worn seals.
 */
import { refineMasterAttrs, getSealInfoDataByBaseId, strengthenMasterAttrs } from '../gear/sealMasters';
import { getSealJlAttr, getSealStrengAttr } from '../gear/sealAttributes';
import { HeroCtrl } from '../heroes/HeroCtrl';
import type { HeroGearEntry } from '../heroes/HeroRecord';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import type { AttrEntry } from '../../common/global/AttrNameConst';
import { attrText } from './attrText';
import { ESealBlock, type SealEntry, type SealTipsData, type SealTxtLine } from './tipRecords';
import { tipsType } from './TipsConst';

/** Numbers of text styles. */
const PLAIN = 2;
const MASTER = 28;

const lines = (attrs: readonly AttrEntry[], style: number): SealTxtLine[] =>
  attrs.map(({ key, value }) => ({ string: attrText(key, value), style }));

/**
 * What a seal has become and what its wearer gains by it; nothing for what isn't a seal. `worn` are all seals of a wearer whom
 * somebody else owns.
 */
export function sealTipsData(seal: SealEntry, type: tipsType, worn?: readonly HeroGearEntry[]): SealTipsData | null {
  const { base_id, exattr } = seal;
  // A seal from the bag or the catalogue has no hero_id, so both values stay undefined in the
  // record.
  const { hero_id, pos } = 'hero_id' in seal ? seal : {};
  const info = getSealInfoDataByBaseId(base_id);
  if (!info) return null;
  const backpack = BackpackCtrl.getInstance();
  const strengthened = backpack.getSealStrengLev(exattr);
  const refined = backpack.getSealRefineLev(exattr);
  const { seals } = HeroCtrl.getInstance();
  // A given list replaces the lookup among the player's own heroes, whose ids say nothing about
  // another player's. A seal without a wearer is looked up as hero 0.
  const masters = seals.mastersOf(worn ?? seals.wornBy(hero_id ?? 0));
  // A master level of 0 leaves dsAttrList empty, while the first line of attrList is there even at
  // level 0, as in 0/30. The refine block sets is_show_line only for the heroEquip type; the
  // strengthen block sets it for every type.
  return {
    base_id,
    sealData: seal,
    hero_id,
    pos,
    tips_type: type,
    jl_lev: refined,
    jl_ds_lev: masters.refine,
    streng_lev: strengthened,
    streng_ds_lev: masters.strengthen,
    arrtList: [
      {
        type: ESealBlock.strengthen,
        lev: strengthened,
        ds_lev: masters.strengthen,
        is_show_line: true,
        attrList: [
          { string: `强化等级：${strengthened}/${info.max_lev}`, style: PLAIN },
          ...lines(getSealStrengAttr(base_id, strengthened), PLAIN),
        ],
        dsAttrList: masters.strengthen ? lines(strengthenMasterAttrs(masters.strengthen), MASTER) : [],
      },
      {
        type: ESealBlock.refine,
        lev: refined,
        ds_lev: masters.refine,
        is_show_line: type === tipsType.heroEquip,
        attrList: [
          { string: `精炼等级：${refined}/${info.max_refine_lev}`, style: PLAIN },
          ...lines(getSealJlAttr(base_id, refined), PLAIN),
        ],
        dsAttrList: masters.refine ? lines(refineMasterAttrs(masters.refine), MASTER) : [],
      },
    ],
  };
}

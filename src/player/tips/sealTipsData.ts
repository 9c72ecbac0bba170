import { refineMaster, refineMasterAttrs, sealInfo, strengthenMaster, strengthenMasterAttrs } from '../heroes/sealMasters';
import { sealRefinedAttrs, sealStrengthenedAttrs } from '../heroes/sealAttributes';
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

/** What a seal has become and what its wearer gains by it; nothing for what isn't a seal. */
export function sealTipsData(seal: SealEntry, type: tipsType): SealTipsData | null {
  const { base_id, exattr, hero_id, pos } = seal;
  const info = sealInfo(base_id);
  if (!info) return null;
  const backpack = BackpackCtrl.getInstance();
  const strengthened = backpack.getSealStrengLev(exattr);
  const refined = backpack.getSealRefineLev(exattr);
  // Nobody but the player's own heroes is a master of their seals.
  const masters = { strengthen: strengthenMaster(0), refine: refineMaster(0) };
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
          ...lines(sealStrengthenedAttrs(base_id, strengthened), PLAIN),
        ],
        dsAttrList: lines(strengthenMasterAttrs(masters.strengthen), MASTER),
      },
      {
        type: ESealBlock.refine,
        lev: refined,
        ds_lev: masters.refine,
        is_show_line: type === tipsType.heroEquip,
        attrList: [
          { string: `精炼等级：${refined}/${info.max_refine_lev}`, style: PLAIN },
          ...lines(sealRefinedAttrs(base_id, refined), PLAIN),
        ],
        dsAttrList: lines(refineMasterAttrs(masters.refine), MASTER),
      },
    ],
  };
}

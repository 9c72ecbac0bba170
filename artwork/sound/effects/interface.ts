import { dust, paper, whoosh } from '../synth/air';
import { chimes, percussion } from '../synth/percussion';
import { pipa, zheng } from '../synth/strings';
import { dizi } from '../synth/winds';
import { BATTLE, effect, part, type Effect } from './effect';

/** Sounds of the interface, by their names below "sound/". */
export const interfaceSounds: Record<string, Effect> = {
  /** A knuckle on wood. */
  'ui/btnclick': effect(-29, 600, 1, [part(percussion, 0, 'w')]),
  /** A page turned and laid down. */
  'ui/viewclick': effect(-29, 600, 1, [part(paper, 0, '1'), part(percussion, -11, '0k')]),
  /** A card flies in over the strings. */
  'ui/recruitfly': effect(-19, 60, 1, [part(whoosh, 2, '1----0'), part(zheng, -9, "5,6,123561'2'3'5'6'", 0.4)]),
  /** The hero stands there. */
  'ui/recruitshow': effect(-15, 110, 3, [
    part(percussion, -3, 'G 0 0', 0.4),
    part(percussion, -6, 'c 0 0', 0.4),
    part(zheng, -3, '[1,5,135] 0 0', 0.4),
    part(dizi, -7, "0561' 3'^ -", 0.4),
    part(chimes, -12, "0 0 [1'3']", 0.5),
  ]),
  /** Drums and a call that climbs to the top. */
  'ui/fightsuccess': effect(
    -14,
    132,
    6,
    [
      part(percussion, 1, 'D ttt D 0t D! 0', 0.3),
      part(percussion, -4, '0 0 0 0 c 0', 0.4),
      part(dizi, -5, "5 555 1' 2' 3'~ -", 0.35),
      part(pipa, -5, "[15] 555 [1'5] [2'5] [1'3'5']~ -", 0.3),
      part(zheng, -4, '[1,5,] 0 [6,3] [5,2] [1,5,135] -', 0.4),
    ],
    BATTLE,
  ),
  /** A few coins. */
  'ui/gainsound1': effect(-19, 240, 2, [part(chimes, 0, "5'1'' 3''", 0.25), part(percussion, -16, 'ii i', 0.2)]),
  /** A purse of them. */
  'ui/gainsound2': effect(-18, 200, 3, [
    part(zheng, -4, "135 1'3'5' 1''", 0.35),
    part(chimes, -5, "0 05' 1''", 0.35),
    part(percussion, -20, 'i0i 0ii i', 0.2),
  ]),
  /** Two blows of the hammer, and the piece shines. */
  'ui/equipcomb': effect(-20, 200, 5, [
    part(percussion, 0, 'i 0 i 0 0', 0.3),
    part(percussion, -6, 't 0 t 0 0', 0.2),
    part(chimes, -3, "0 0 0 5'1'' 3''", 0.4),
  ]),
  /** It falls back into what it was made of. */
  'ui/resolve': effect(-19, 75, 1, [
    part(dust, 0, '1'),
    part(zheng, -7, "5'3'2'1'6532160", 0.4),
    part(percussion, -17, 'kk0kk0k0k0k00k0', 0.2),
  ]),
};

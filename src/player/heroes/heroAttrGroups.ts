import { AttrNameConst } from '../../common/global/AttrNameConst';
import { doors } from '../main/doors';
import type { AttrShowData, HeroRecord } from './HeroRecord';

const { BASE_ATTR_LIST, SPECIAL_ATTR_LIST, ADDITION_ATTR_LIST } = AttrNameConst;
/** One value raises both defences. */
const DEFENCES: readonly number[] = [AttrNameConst.Player_phy_def_per, AttrNameConst.Player_spell_def_per];

/** All attributes of a hero as the popup lists them. */
export function attrGroups(
  { attr_list, career }: Pick<HeroRecord, 'attr_list' | 'career'>,
  isWithoutAdditions: boolean,
): AttrShowData {
  const valueOf = (key: number) => attr_list.findLast((attr) => attr.key === key)?.value ?? 0;
  const entry = (key: number) => ({ key, value: valueOf(DEFENCES.includes(key) ? AttrNameConst.Player_defence_per : key) });
  const groups: AttrShowData['list'] = [
    { titleName: '基础属性', attrList: BASE_ATTR_LIST.map(entry), type: 0 },
    { titleName: '特殊属性', attrList: SPECIAL_ATTR_LIST.map(entry), type: 1 },
  ];
  if (!isWithoutAdditions) {
    const key = ADDITION_ATTR_LIST[career - 1];
    // The player's own skills may have risen since he got the hero.
    const isTold = attr_list.some((attr) => attr.key === key);
    const value = isTold ? valueOf(key) : (doors.guildSkillLevel?.(career) ?? 0);
    groups.push({ titleName: '加成项', attrList: [{ key, value }], type: 2 });
  }
  return { list: groups };
}

import { ModelBase } from '../core/ModelBase';
import { ResMgr } from '../core/resources/ResMgr';
import { CommonUtils } from '../core/utils/CommonUtils';
import { randNameData } from './platformTables';

interface NameLists {
  surname: string[];
  male: string[];
  woman: string[];
}

/** Carries the events of the login screens, and finds names for new roles. */
export class LoginModel extends ModelBase {
  private names: NameLists | undefined;

  /** 0 is a woman's name, everything else a man's. */
  getRandomNamedNodeMap(sex: number): string {
    if (!this.names) {
      const row = ResMgr.getInstance().getTable(randNameData)?.['1']['1'];
      if (!row) return '';
      this.names = { surname: row.surname.split(','), male: row.male.split(','), woman: row.woman.split(',') };
    }
    const pick = (list: string[]) => list[CommonUtils.randomArrayIndex(list.length)];
    return pick(this.names.surname) + pick(sex === 0 ? this.names.woman : this.names.male);
  }
}

import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import type { Received } from '../../net/received';
import { EActivityId } from '../../player/main/NCityConst';
import { CityCtrl } from '../mainscreen/city/CityCtrl';
import { type SevenLoginConfig, sevenDayLoginData } from './firstWeekTables';
import { SevenLoginConst } from './SevenLoginConst';

export const DAYS = 7;

/** What the icon promises, by the number of claimed days: tomorrow, and as soon as it can be had. */
const CAPTIONS: readonly (readonly [tomorrow: string, now: string])[] = [
  ['领取元宝', '领取元宝'],
  ['明日领貂蝉', '领五星貂蝉'],
  ['明日领大乔', '领五星大乔'],
  ['明日领神兵', '领取神兵'],
  ['明日领橙武', '领取橙武'],
  ['明日领宝图', '领取藏宝图'],
  ['明日招贤令', '领取招贤令'],
  ['', ''],
];

/** A package for each of a player's first seven days of login. */
export class SevenLoginModel extends ModelBase {
  private state: Received<30801> | undefined;

  clear(): void {
    this.state = undefined;
  }

  /** Counted from 1; it goes on after the seventh. */
  get day(): number {
    return this.state?.day ?? 0;
  }

  getAwardConfigByDay(day: number): SevenLoginConfig | undefined {
    return Object.values(ResMgr.getInstance().getTable(sevenDayLoginData)?.['1'] ?? {}).find((row) => row.day === day);
  }

  /** Claimed. */
  getAwardStatusByDay(day: number): boolean {
    return day <= this.day && (this.state?.day_list.some((one) => one.day === day) ?? false);
  }

  isDue(day: number): boolean {
    return day <= this.day && !this.getAwardStatusByDay(day);
  }

  private get firstDue(): number | undefined {
    return Array.from({ length: DAYS }, (_, i) => i + 1).find((day) => this.isDue(day));
  }

  /** What the player looks at first. */
  get selectDay(): number {
    return this.day >= DAYS ? DAYS : (this.firstDue ?? this.day + 1);
  }

  scmd30801Handler(state: Received<30801>): void {
    this.state = state;
    const { day, day_list } = state;
    const city = CityCtrl.getInstance();
    if (day > DAYS && day_list.length === DAYS) {
      city.delAcivityBtn(EActivityId.sevenDays);
      return;
    }
    const [tomorrow, now] = CAPTIONS[day_list.length];
    city.addAcivityBtn(EActivityId.sevenDays);
    city.setActivyBtnDesc(EActivityId.sevenDays, day === day_list.length ? tomorrow : now);
    city.setAcivityBtnRed(EActivityId.sevenDays, this.firstDue !== undefined);
    this.sendEvent(SevenLoginConst.SCMD_30801);
  }

  scmd30802Handler({ day }: Received<30802>): void {
    if (this.state) this.scmd30801Handler({ ...this.state, day_list: [...this.state.day_list, { day }] });
  }
}

import { ModelBase } from '../../core/ModelBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ResMgr } from '../../core/resources/ResMgr';
import type { TableName } from '../../core/table';
import { compareUp } from '../../core/utils/sorting';
import { RoleCtrl } from '../role/RoleCtrl';
import {
  type BubbleRow,
  bubbleData,
  type CityRow,
  cityData,
  designationData,
  type FigureRow,
  figureData,
  type HeadBorderRow,
  type HeadRow,
  imageData,
  imageFrameData,
  type QuestionRow,
  type ServiceRow,
  serviceTipsData,
  type TitleRow,
} from './lookTables';
import { lookType, SettingConst } from './SettingConst';

/** A look that the player may wear, or could. */
export interface OwnLook {
  id: number;
  isWorn: boolean;
  /** When it ends, in server seconds; 0 never. Titles, borders and chat bubbles. */
  time?: number;
  /** 1 once the condition is met. Heads and figures. */
  cond1?: number;
  cond2?: number;
}

const rowsOf = <Row>(table: TableName<{ '1': Record<string, Row> }>): Readonly<Record<string, Row>> =>
  ResMgr.getInstance().getTable(table)?.['1'] ?? {};

const byId = compareUp('id');
const byCity = compareUp('cid');

/** What the player may wear, and what the tables tell of looks, places and the customer service. */
export class SettingModel extends ModelBase {
  /** The page on which the window of looks opens. */
  m_select_index = 0;
  private readonly ownLooks = new Map<lookType, readonly OwnLook[]>();

  // ---- What the player may wear

  /** Nothing until the server has told it. */
  getLooks(kind: lookType): readonly OwnLook[] | undefined {
    return this.ownLooks.get(kind);
  }

  getLook(kind: lookType, id: number): OwnLook | undefined {
    return this.getLooks(kind)?.find((look) => look.id === id);
  }

  setLooks(kind: lookType, looks: readonly OwnLook[] | undefined): void {
    if (!looks) return;
    this.ownLooks.set(kind, [...looks].sort(byId));
    this.sendEvent(SettingConst.UPDATE_LOOKS, kind);
  }

  /** One of a kind at most is worn. */
  wear(kind: lookType, id: number): void {
    this.setLooks(
      kind,
      this.getLooks(kind)?.map((look) => ({ ...look, isWorn: look.id === id })),
    );
  }

  takeOff(kind: lookType, id: number): void {
    if (this.getLook(kind, id)?.isWorn) this.wear(kind, 0);
  }

  /** Something new to wear, or more time for what the player has. */
  gain(kind: lookType, { id, time }: { id: number; time: number }): void {
    this.setNew(kind, true);
    const look = { id, time, isWorn: this.getLook(kind, id)?.isWorn ?? false };
    const others = this.getLooks(kind)?.filter((one) => one.id !== id);
    this.setLooks(kind, others && [...others, look]);
  }

  /** Whether something of this kind waits to be seen. */
  setNew(kind: lookType, isNew: boolean): void {
    RedCtrl.getInstance().setRedDotState(SettingConst.SETTING_RED_ + kind, SettingConst.SETTING_RED, isNew);
  }

  clear(): void {
    this.ownLooks.clear();
    for (const kind of [lookType.title, lookType.headBorder, lookType.bubble]) this.setNew(kind, false);
  }

  // ---- How looks look

  getHeadConfigById(id: number): HeadRow | null {
    return rowsOf(imageData)[id] ?? null;
  }

  getHeadBorderConfigById(id: number): HeadBorderRow | null {
    return rowsOf(imageFrameData)[id] ?? null;
  }

  getFigureConfigById(id: number): FigureRow | null {
    return rowsOf(figureData)[id] ?? null;
  }

  getBubbleConfigById(id: number): BubbleRow | null {
    return rowsOf(bubbleData)[id] ?? null;
  }

  /** Those that the player has recharged enough to see. */
  getHeadBorderList(): HeadBorderRow[] {
    const money = RoleCtrl.getInstance().getRoleInfo()?.money ?? 0;
    return Object.values(rowsOf(imageFrameData))
      .filter(({ show }) => show <= money)
      .sort(byId);
  }

  getTitleList(): TitleRow[] {
    return Object.values(rowsOf(designationData)).sort(byId);
  }

  // ---- Where players live

  /** One city for each province: the first of the table. */
  getProviceList(): CityRow[] {
    const provinces = new Map<number, CityRow>();
    for (const row of Object.values(rowsOf(cityData))) if (!provinces.has(row.pid)) provinces.set(row.pid, row);
    return [...provinces.values()].sort(byCity);
  }

  getArenaListById(province: number): CityRow[] {
    return Object.values(rowsOf(cityData))
      .filter(({ pid }) => pid === province)
      .sort(byCity);
  }

  getCityConfigByName(name: string): CityRow | undefined {
    return Object.values(rowsOf(cityData)).find(({ city }) => city === name);
  }

  // ---- Customer service

  getServiceConfigBychannel(channelId: string): ServiceRow | null {
    const { service = {} } = ResMgr.getInstance().getTable(serviceTipsData) ?? {};
    return Object.hasOwn(service, channelId) ? service[channelId] : null;
  }

  /** In the order of the table. */
  getQuestionConfig(): QuestionRow[] {
    return Object.values(ResMgr.getInstance().getTable(serviceTipsData)?.fqa ?? {});
  }
}

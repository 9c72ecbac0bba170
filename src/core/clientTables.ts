import type { Node } from '../engine/display/Node';
import type { CtrlClass } from './CtrlBase';
import type { EStateGroup } from './state/EStateGroup';
import type { PosData, SizeData } from './utils/geometry';
import type { ViewClass } from './views/ViewUiBase';

/** How the world lies on the stage: the window in design units, and what of the stage shows the game. */
export interface WorldSizes {
  window: SizeData;
  stageArea: SizeData;
  /** Stage pixels for each pixel of a land. */
  openSceneScale: number;
}

/** A layer of the world below the windows, as the world root places it. */
export interface WorldLayer extends Node {
  /** Called once, when the world is laid out, and again after every resize. */
  fit(world: WorldSizes): void;
}

/** The land of the campaign. */
export interface OpenScene extends WorldLayer {
  /** A point of the map in the space around the layer; nothing before it was laid out. */
  convertMapLayerToWorld(point: PosData): PosData | undefined;
}

/**
 * Everything that the core must know of the features. `game/` fills it in before the client starts; the core itself
 * names no feature.
 */
export interface ClientTables {
  /** Views by id. */
  views: ReadonlyMap<string, ViewClass>;
  /** Ends once a view that comes later is there; nothing where nobody has to wait. */
  findView?: (id: string) => Promise<void> | undefined;
  /** Run once a view has been opened, by view id. */
  afterOpen: Readonly<Record<string, () => void>>;
  /** Run once a view is gone, whoever closed it, by view id. */
  afterClose?: Readonly<Record<string, () => void>>;
  /** How long the pictures of a closed view stay, in milliseconds. */
  releaseDelays: Readonly<Record<string, number>>;
  /** A stage is missing until what it shows has arrived. */
  states: Readonly<Partial<Record<EStateGroup, { enter(): void; leave(): void }>>>;
  controllers: {
    register: readonly CtrlClass[];
    requestData: readonly CtrlClass[];
    clearData: readonly CtrlClass[];
    startAutoConnect: readonly CtrlClass[];
    finishAutoConnect: readonly CtrlClass[];
  };
  /** The world below the windows, bottom to top. */
  openScene?: () => OpenScene;
  rollScene?: () => Node;
  roundFight?: () => WorldLayer;
  tips: {
    /** The node that shows floating lines. */
    create(): Node;
    showText(text: string): void;
    showItem(item: object): void;
  };
  /** While a tutorial runs a tap beside a window doesn't close it. */
  isGuiding(): boolean;
}

let tables: ClientTables | undefined;

export function setClientTables(next: ClientTables): void {
  tables = next;
}

export function clientTables(): ClientTables {
  if (!tables) throw new Error('The client was started before its tables were set');
  return tables;
}

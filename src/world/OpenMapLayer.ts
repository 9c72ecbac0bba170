import { loadTexture, SpriteNode } from '../core/anim/SpriteNode';
import { EResHttpItemType, EResHttpType } from '../core/resources/NResMgrConst';
import { ResMgr } from '../core/resources/ResMgr';
import { PosData, SizeData } from '../core/utils/geometry';
import { Node } from '../engine/display/Node';
import { Texture } from '../engine/display/Texture';
import { whenBack } from '../engine/resources/download';
import { ticker } from '../engine/time/Ticker';
import { OpenMapInfo } from './OpenMapInfo';
import { AStar } from './path/AStar';
import { walkPath } from './path/walkPath';

/** Edges of a cell and of a picture of the land, in map pixels, and how many cells such a picture is wide. */
export const LOGIC_TILE_PIXEL = 32;
export const MAP_TILE_PIXEL = 128;
const TILE_GRID_LENGTH = MAP_TILE_PIXEL / LOGIC_TILE_PIXEL;

/** A land on its way: shown once its cells are there and its small picture has come, or can't be had. */
interface MapLoad {
  readonly info: OpenMapInfo;
  readonly tilePath: string;
  readonly miniPath: string;
  readonly callback: (success: boolean) => void;
  isInfoRead: boolean;
  isMiniSettled: boolean;
  mini?: Texture;
}

const clamp = (centre: number, half: number, size: number) =>
  centre < half ? half : centre + half > size ? size - half : centre;

/** The land below the figures: the whole map as one small picture, and sharp ones where the camera looks. */
export class OpenMapLayer extends Node {
  private m_cameraPos: PosData;
  /** The camera's last step. */
  private m_moveDiffPos = new PosData();
  private m_mapSize = new SizeData();
  private m_mapInfo = new OpenMapInfo();
  private m_mapTilePathPrex = '';
  /** A land is there; it stays usable while the next one loads. */
  private m_isInfoSuccess = false;
  private m_isDraw = false;
  /** From which column and row to which the sharp pictures are placed. */
  private shownArea = '';
  /** By their place on the map, counted row by row. */
  private readonly m_tileSpriteGroup = new Map<number, SpriteNode>();
  private readonly m_tileSpritePool: SpriteNode[] = [];
  /** Paths that this land has asked for, and whether they have come. */
  private readonly m_texNamePool = new Map<string, boolean>();
  private readonly m_miniMapSprite = this.addChild(new SpriteNode());
  private m_miniPath = '';
  private readonly m_astar = new AStar();
  private m_load: MapLoad | undefined;

  constructor(private m_cameraSize: SizeData) {
    super();
    this.name = 'map';
    this.moveAsOne();
    this.m_cameraPos = this.cornerPos;
    ticker.add(this.drawTimerTick, this);
  }

  /** The window has another size. */
  resetMapView(cameraSize: SizeData): void {
    this.m_cameraSize = cameraSize;
    this.m_isDraw ||= this.m_isInfoSuccess;
  }

  /** Where the camera stands when it looks at the map's top left corner. */
  private get cornerPos(): PosData {
    return new PosData(this.m_cameraSize.width / 2, this.m_cameraSize.height / 2);
  }

  // ---- Loading

  /** From what is loaded already, by keys. */
  initMapInfo(mapKey: string, tilePath: string, miniKey: string): boolean {
    const info = new OpenMapInfo();
    if (!info.loadFromRes(mapKey)) return false;
    this.cancelMapLoad();
    this.showMap(info, tilePath, ResMgr.getInstance().getDefaultRes<Texture>(miniKey));
    return true;
  }

  /** The old land stays until the new one has come; only the newest load counts. */
  syncInitMapInfo(mapUrl: string, tilePath: string, miniPath: string, callback: (success: boolean) => void): void {
    this.cancelMapLoad();
    const load: MapLoad = { info: new OpenMapInfo(), tilePath, miniPath, callback, isInfoRead: false, isMiniSettled: !miniPath };
    this.m_load = load;
    load.info.loadFromRemote(mapUrl, (success) => this.finishLoadMapInfo(load, success));
    if (!miniPath) return;
    const { map } = EResHttpType;
    const arrived = (asset: unknown) => this.finishLoadMiniMap(load, asset);
    ResMgr.getInstance().loadGameRemoteRes(miniPath, map, EResHttpItemType.mini, this, arrived);
  }

  /** Its callback never comes. */
  cancelMapLoad(): void {
    if (this.m_load?.miniPath) ResMgr.getInstance().removeGameRemoteRes(this.m_load.miniPath, this);
    this.m_load = undefined;
  }

  private finishLoadMapInfo(load: MapLoad, success: boolean): void {
    if (load !== this.m_load) return;
    load.isInfoRead = success;
    if (success) this.finishLoad(load);
    else {
      this.cancelMapLoad();
      load.callback(false);
    }
  }

  private finishLoadMiniMap(load: MapLoad, asset: unknown): void {
    load.isMiniSettled = true;
    if (asset instanceof Texture) load.mini = asset;
    this.finishLoad(load);
  }

  private finishLoad({ info, tilePath, miniPath, mini, callback, isInfoRead, isMiniSettled }: MapLoad): void {
    if (!isInfoRead || !isMiniSettled) return;
    this.m_load = undefined;
    this.showMap(info, tilePath, mini);
    this.m_miniPath = mini ? miniPath : '';
    callback(true);
  }

  private showMap(info: OpenMapInfo, tilePath: string, mini: Texture | undefined): void {
    this.reset();
    this.m_isInfoSuccess = true;
    this.m_mapInfo = info;
    this.m_mapTilePathPrex = tilePath;
    this.m_mapSize = new SizeData(info.getWidth() * LOGIC_TILE_PIXEL, info.getHeight() * LOGIC_TILE_PIXEL);
    this.m_cameraPos = this.cornerPos;
    this.m_moveDiffPos = new PosData();
    this.m_miniMapSprite.texture = mini;
    this.m_miniMapSprite.setSize(this.m_mapSize.width, this.m_mapSize.height);
    this.m_astar.initGrid(info);
  }

  /** Takes the land away. */
  reset(): void {
    this.recycleTileSpriteGroup();
    this.removeAllLoadTexture();
    this.m_miniMapSprite.resetTexStatus();
    if (this.m_miniPath) ResMgr.getInstance().removeGameRemoteRes(this.m_miniPath);
    this.m_miniPath = '';
    this.m_isDraw = false;
  }

  private removeAllLoadTexture(): void {
    for (const path of this.m_texNamePool.keys()) ResMgr.getInstance().clearOneRemoteRes(path);
    this.m_texNamePool.clear();
  }

  // ---- The camera

  /** Looks at a point, as far as the map reaches. */
  moveCamera(x: number, y: number): void {
    if (!this.m_isInfoSuccess) return;
    const { m_cameraSize: camera, m_mapSize: map, m_cameraPos: before } = this;
    const next = new PosData(clamp(x, camera.width / 2, map.width), clamp(y, camera.height / 2, map.height));
    this.m_moveDiffPos = new PosData(next.x - before.x, next.y - before.y);
    this.m_cameraPos = next;
    this.m_isDraw = true;
  }

  getCurCameraPos(): PosData {
    return new PosData(this.m_cameraPos.x, this.m_cameraPos.y);
  }

  /** Where the layers stand so that the camera sees its part of them. */
  getMapMovePos(): PosData {
    const { m_cameraSize: camera, m_cameraPos: at } = this;
    return new PosData(camera.width / 2 - at.x, camera.height / 2 - at.y);
  }

  // ---- The sharp pictures

  /** Once a frame at most: places what the camera sees, and one row or column more where it moves to. */
  private drawTimerTick(): void {
    if (!this.m_isDraw) return;
    this.m_isDraw = false;
    const { m_cameraPos: at, m_cameraSize: camera, m_mapSize: map, m_moveDiffPos: step, m_tileSpriteGroup: shown } = this;
    const [left, right] = tilesBetween(at.x, camera.width / 2, step.x, map.width);
    const [top, bottom] = tilesBetween(at.y, camera.height / 2, step.y, map.height);
    const area = `${left} ${right} ${top} ${bottom}`;
    if (area === this.shownArea) return;
    this.shownArea = area;
    const columns = Math.ceil(map.width / MAP_TILE_PIXEL);
    for (const [key, tile] of shown) {
      const column = key % columns;
      const row = (key - column) / columns;
      if (column >= left && column < right && row >= top && row < bottom) continue;
      shown.delete(key);
      this.recycleSpriteItem(tile);
    }
    for (let row = top; row < bottom; row++) {
      for (let column = left; column < right; column++) {
        const key = row * columns + column;
        if (!shown.has(key)) shown.set(key, this.placeTile(column, row));
      }
    }
  }

  private placeTile(column: number, row: number): SpriteNode {
    const tile = this.makeSpriteItem();
    tile.moveTo(column * MAP_TILE_PIXEL, row * MAP_TILE_PIXEL);
    this.addChildAt(tile, 1);
    const name = this.m_mapInfo.getTileName(column * TILE_GRID_LENGTH, row * TILE_GRID_LENGTH);
    if (!name) {
      tile.resetTexStatus();
      return tile;
    }
    const path = this.m_mapTilePathPrex + name;
    tile.preTextureName = path;
    if (!this.m_texNamePool.has(path)) this.m_texNamePool.set(path, false);
    const { x, y } = tile;
    const load = () => ResMgr.getInstance().loadGameRemoteRes(path, EResHttpType.map, EResHttpItemType.tile, tile, arrived);
    const arrived = (asset: unknown) => {
      if (asset instanceof Texture) {
        // The small picture shows below it.
        asset.letComeLate();
        loadTexture(tile, this.m_texNamePool, [asset, path]);
        return;
      }
      tile.resetTexStatus();
      whenBack(() => {
        const isElsewhere = !tile.parent || tile.x !== x || tile.y !== y || tile.preTextureName || tile.texture;
        if (isElsewhere || !this.m_texNamePool.has(path)) return;
        tile.preTextureName = path;
        load();
      });
    };
    load();
    // What it showed elsewhere goes, unless the new picture was here at once.
    if (tile.preTextureName) tile.texture = undefined;
    return tile;
  }

  private makeSpriteItem(): SpriteNode {
    return this.m_tileSpritePool.pop() ?? new SpriteNode();
  }

  private recycleSpriteItem(tile: SpriteNode): void {
    const path = tile.preTextureName || tile.textureName;
    if (path) ResMgr.getInstance().removeGameRemoteRes(path, tile);
    tile.removeFromParent();
    this.m_tileSpritePool.push(tile);
  }

  private recycleTileSpriteGroup(): void {
    for (const tile of this.m_tileSpriteGroup.values()) this.recycleSpriteItem(tile);
    this.m_tileSpriteGroup.clear();
    this.shownArea = '';
  }

  // ---- Ways

  /** The points between which somebody walks straight from one place to another, the last one first. */
  getWalkPath(fromX: number, fromY: number, toX: number, toY: number): PosData[] | undefined {
    const [from, to] = [new PosData(fromX, fromY), new PosData(toX, toY)];
    return walkPath(this.m_mapInfo, this.m_astar, LOGIC_TILE_PIXEL, from, to);
  }
}

/** Along one axis: the first picture that the camera sees and the one behind the last, with one more ahead of its step. */
function tilesBetween(centre: number, half: number, step: number, mapSize: number): [first: number, end: number] {
  const from = Math.max(centre - half - (step < 0 ? MAP_TILE_PIXEL : 0), 0);
  const to = Math.min(centre + half + (step > 0 ? MAP_TILE_PIXEL : 0), mapSize);
  return [Math.floor(from / MAP_TILE_PIXEL), Math.ceil(to / MAP_TILE_PIXEL)];
}

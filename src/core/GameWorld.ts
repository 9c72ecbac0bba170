import { pixelDensity } from '../engine/app';
import { Node } from '../engine/display/Node';
import { Stage } from '../engine/display/Stage';
import { setTextResolution } from '../engine/text/resolution';
import { Picture } from '../engine/ui/Picture';
import { clientTables, type OpenScene, type WorldLayer } from './clientTables';
import { DESIGN_RESOLUTION, fitScreen, OPEN_SCENE_MAX_SIZE } from './fitScreen';
import { EGameFixType, GameConfig } from './GameConfig';
import { ResMgr } from './resources/ResMgr';
import { Schedule } from './Schedule';
import { EStateGroup } from './state/EStateGroup';
import { StateMgr } from './state/StateMgr';
import { PosData, SizeData } from './utils/geometry';
import { ViewNode } from './views/ViewNode';

/** The bars beside the game area are at least this wide; where there is no room for them they lie off the stage. */
const SMALLEST_BAR = 220;

/** The root of everything drawn: the layers of the game, fitted to the screen, and the bars around them. */
export class GameWorld extends Node {
  static readonly DESIGN_RESOLUTION = DESIGN_RESOLUTION;
  static readonly OPEN_SCENE_MAX_SIZE = OPEN_SCENE_MAX_SIZE;
  static worldStage: Stage | undefined;
  static stageWidth = 0;
  static stageHeight = 0;
  static fixStageWidth = 0;
  static fixStageHeight = 0;
  static stageOrigX = 0;
  static stageOrigY = 0;
  static uiScale = 1;
  static winWidth = 0;
  static winHeight = 0;
  static reverseUiScale = 1;
  static openSceneWidth = 0;
  static openSceneHeight = 0;
  static openSceneScale = 1;

  private static G_GameWorld: GameWorld | undefined;

  static get instance(): GameWorld {
    return (this.G_GameWorld ??= new GameWorld());
  }

  private m_openSceneNode: OpenScene | undefined;
  private m_sceneNode: Node | undefined;
  private m_roundFightNode: WorldLayer | undefined;
  private readonly m_viewNode = new ViewNode();
  private m_leftFixHeightBg: Picture | undefined;
  private m_rightFixHeightBg: Picture | undefined;
  private m_topFixWidthBg: Picture | undefined;
  private m_bottomFixWidthBg: Picture | undefined;

  constructor() {
    super();
    this.name = 'world';
    this.addChild(this.m_viewNode);
  }

  /** The layers below the windows come with the game itself, after the login screen. */
  addGameLayers(): void {
    const { openScene, rollScene, roundFight } = clientTables();
    this.m_openSceneNode ??= openScene?.();
    this.m_sceneNode ??= rollScene?.();
    this.m_roundFightNode ??= roundFight?.();
    const layers = [this.m_openSceneNode, this.m_sceneNode, this.m_roundFightNode];
    layers.filter((layer) => layer !== undefined).forEach((layer, i) => this.addChildAt(layer, i));
    this.fitLayers();
  }

  /** Keeps the stage and begins the run. */
  initWorld(stage: Stage | undefined, width: number, height: number): void {
    if (!stage) return;
    GameWorld.worldStage = stage;
    GameWorld.stageWidth = width;
    GameWorld.stageHeight = height;
    StateMgr.getInstance().setState(EStateGroup.start);
  }

  /** Lays the world out, once the first resources are there. No layout depends on the notch. */
  startEnterWorld(_hairHeight = 0): void {
    GameWorld.worldStage?.addEventListener(Stage.RESIZE, this.fixWinFormResize, this);
    this.takeStageSize();
    this.fixViewport();
    this.fitLayers();
    this.m_viewNode.initView();
  }

  /** It may have changed since the last fit. A hidden frame has no size: until it is shown the game keeps the one it had. */
  private takeStageSize(): void {
    const { worldStage: stage, stageWidth, stageHeight } = GameWorld;
    const size = stage?.width && stage.height ? stage : stageWidth && stageHeight ? undefined : DESIGN_RESOLUTION;
    if (size) Object.assign(GameWorld, { stageWidth: size.width, stageHeight: size.height });
  }

  fixViewport(): void {
    const { stageWidth, stageHeight } = GameWorld;
    Object.assign(GameWorld, fitScreen(GameConfig.gameFixType, stageWidth, stageHeight, GameWorld));
    setTextResolution(GameWorld.uiScale * pixelDensity());
  }

  private fitLayers(): void {
    const { winWidth, winHeight, openSceneScale, fixStageWidth, fixStageHeight, stageOrigX, stageOrigY, uiScale } = GameWorld;
    const world = {
      window: new SizeData(winWidth, winHeight),
      openSceneScale,
      stageArea: new SizeData(fixStageWidth, fixStageHeight),
    };
    this.m_openSceneNode?.fit(world);
    this.m_roundFightNode?.fit(world);
    const scales: [Node | undefined, number][] = [
      [this.m_openSceneNode, openSceneScale],
      [this.m_roundFightNode, uiScale],
      [this.m_viewNode, uiScale],
    ];
    for (const [layer, scale] of scales) {
      if (!layer) continue;
      layer.scale = scale;
      layer.moveTo(stageOrigX, stageOrigY);
    }
  }

  /** Covers what lies beside the game area, above everything that a layer might draw there. */
  fixStageBg(): void {
    const { gameFixType } = GameConfig;
    if (gameFixType === EGameFixType.auto) return;
    const bar = (key: string, grid: Picture['grid']) => {
      const picture = new Picture(ResMgr.getInstance().getDefaultRes(key));
      picture.grid = grid;
      return this.addChild(picture);
    };
    const side = { x: 2, y: 0, width: 2, height: 1280 };
    this.m_leftFixHeightBg = bar('loginfixbg_jpg', side);
    this.m_rightFixHeightBg = bar('loginfixbg_jpg', side);
    this.m_rightFixHeightBg.scaleX = -1;
    if (gameFixType === EGameFixType.fixAll) {
      const end = { x: 2, y: 2, width: 2, height: 2 };
      this.m_topFixWidthBg = bar('fixbg', end);
      this.m_bottomFixWidthBg = bar('fixbg', end);
    }
    this.fitBars();
  }

  private fitBars(): void {
    const { stageWidth, stageHeight, fixStageWidth, fixStageHeight, stageOrigX, stageOrigY } = GameWorld;
    const width = Math.max((stageWidth - fixStageWidth) / 2, SMALLEST_BAR);
    const sides = [
      [this.m_leftFixHeightBg, stageOrigX],
      [this.m_rightFixHeightBg, stageOrigX + fixStageWidth],
    ] as const;
    for (const [bar, x] of sides) {
      if (!bar) continue;
      bar.setSize(width, Math.max(1280, stageHeight));
      bar.anchorOffsetX = width;
      bar.x = x;
    }
    const height = (stageHeight - fixStageHeight) / 2;
    const ends = [
      [this.m_topFixWidthBg, stageOrigY],
      [this.m_bottomFixWidthBg, stageOrigY + fixStageHeight],
    ] as const;
    for (const [bar, y] of ends) {
      if (!bar) continue;
      bar.setSize(fixStageWidth, height);
      bar.anchorOffsetY = bar === this.m_topFixWidthBg ? height : 0;
      bar.y = y;
    }
  }

  private fixWinFormResize(): void {
    this.takeStageSize();
    this.fixViewport();
    this.fitLayers();
    this.m_viewNode.resizeAllView(GameWorld.winWidth, GameWorld.winHeight);
    this.fitBars();
  }

  exePause(): void {}

  exeResume(): void {
    Schedule.getInstance().exeResume();
  }

  /** A point of the campaign's land on the stage; nothing while there is none. */
  static convertOpenToWorldPos(point: PosData): PosData | undefined {
    const place = GameWorld.instance.m_openSceneNode?.convertMapLayerToWorld(point);
    return place && new PosData(place.x + GameWorld.stageOrigX, place.y + GameWorld.stageOrigY);
  }

  /** A stage point in the space of the windows. */
  static convertWorldToViewPos(point: PosData): PosData {
    const { stageOrigX, stageOrigY, uiScale } = GameWorld;
    return new PosData((point.x - stageOrigX) / uiScale, (point.y - stageOrigY) / uiScale);
  }
}

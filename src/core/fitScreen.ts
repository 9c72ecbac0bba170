import { EGameFixType } from './GameConfig';
import { SizeData } from './utils/geometry';

/** Every screen is drawn for this size. */
export const DESIGN_RESOLUTION = new SizeData(720, 1280);
/** The largest part of the idle map that is shown, in map units. */
export const OPEN_SCENE_MAX_SIZE = new SizeData(720, 1280);

/** How the design lies on a stage; lengths are stage pixels unless said otherwise. */
export interface ScreenFit {
  /** The part of the stage that shows the design, and its top-left corner. */
  fixStageWidth: number;
  fixStageHeight: number;
  stageOrigX: number;
  stageOrigY: number;
  /** Stage pixels a design unit. */
  uiScale: number;
  /** The game area in design units. */
  winWidth: number;
  winHeight: number;
  /** How much full-screen backgrounds are enlarged. */
  reverseUiScale: number;
  openSceneWidth: number;
  openSceneHeight: number;
  openSceneScale: number;
}

export function fitScreen(
  mode: EGameFixType,
  width: number,
  height: number,
  before: Pick<ScreenFit, 'stageOrigX' | 'stageOrigY'>,
): ScreenFit {
  const across = width / DESIGN_RESOLUTION.width;
  const down = height / DESIGN_RESOLUTION.height;
  let area = { width, height, x: before.stageOrigX, y: before.stageOrigY };
  if (mode !== EGameFixType.auto) {
    const designWide = DESIGN_RESOLUTION.width * down;
    const designHigh = DESIGN_RESOLUTION.height * across;
    if (across > down) {
      area = { width: designWide, height: DESIGN_RESOLUTION.height * down, x: (width - designWide) / 2, y: before.stageOrigY };
    } else if (mode === EGameFixType.fixAll && down > across) {
      area = { width, height: designHigh, x: 0, y: (height - designHigh) / 2 };
    } else area = { ...area, x: 0 };
    if (mode === EGameFixType.fixAll && across >= down) area.y = 0;
  }
  const uiScale = Math.min(area.width / DESIGN_RESOLUTION.width, area.height / DESIGN_RESOLUTION.height);
  const winWidth = area.width / uiScale;
  const winHeight = area.height / uiScale;
  const openSceneWidth = Math.min(Math.max(area.width, DESIGN_RESOLUTION.width), OPEN_SCENE_MAX_SIZE.width);
  const openSceneHeight = Math.min(Math.max(area.height, DESIGN_RESOLUTION.height), OPEN_SCENE_MAX_SIZE.height);
  return {
    fixStageWidth: area.width,
    fixStageHeight: area.height,
    stageOrigX: area.x,
    stageOrigY: area.y,
    uiScale,
    winWidth,
    winHeight,
    reverseUiScale: Math.max(winWidth / DESIGN_RESOLUTION.width, winHeight / DESIGN_RESOLUTION.height),
    openSceneWidth,
    openSceneHeight,
    openSceneScale: Math.max(area.width / openSceneWidth, area.height / openSceneHeight),
  };
}

import { SpriteNode } from '../../../core/anim/SpriteNode';
import { GameWorld } from '../../../core/GameWorld';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { PosData } from '../../../core/utils/geometry';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import type { Node } from '../../../engine/display/Node';
import { ease } from '../../../engine/time/ease';
import { tween } from '../../../engine/time/Tween';

const ICONS = ['tubiao_1', 'tubiao_13', 'tubiao_14', 'tubiao_4'];
/** Around the fallen. */
const PLACES = [new PosData(20, 20), new PosData(10, -30), new PosData(-30, -10), new PosData(-20, 30)];
const FALL = { height: 50, time: 200, rest: 350 };
/** The chest of the idle screen, from its lower edge. */
const CHEST_Y = 411;
/** Pixels a second; faster from the left part of a screen that is higher than wide. */
const SPEED = { left: 800, right: 600 };

const takeAny = <T>(list: T[]): T => list.splice(CommonUtils.randomArrayIndex(list.length), 1)[0];

/** One to four things fall to the ground around a fallen enemy and fly into the chest. */
export function dropSpoils({ x, y }: PosData, addChildToMap: (child: Node) => void): void {
  const icons = [...ICONS];
  const places = [...PLACES];
  for (let less = CommonUtils.randomArrayIndex(ICONS.length); less > 0; less--) takeAny(icons);
  for (const name of icons) {
    const place = takeAny(places);
    const icon = new SpriteNode();
    icon.textureName = name;
    icon.setAnthor(0.5, 0.5);
    icon.moveTo(x + place.x, y + place.y - FALL.height);
    addChildToMap(icon);
    tween<Node>(icon)
      .to({ y: y + place.y }, FALL.time, ease.bounceOut)
      .wait(FALL.rest)
      .call(() => awardMove(icon));
  }
}

/** Nobody sees it fly while the idle screen is closed. */
function awardMove(icon: SpriteNode): void {
  const view = ViewMgr.getInstance().getViewByName(ViewConst.hangupUi);
  const place = GameWorld.convertOpenToWorldPos(new PosData(icon.x, icon.y));
  if (!view || !place) {
    icon.destroy();
    return;
  }
  const { winWidth, winHeight } = GameWorld;
  const from = GameWorld.convertWorldToViewPos(place);
  const chest = new PosData(winWidth / 2, winHeight - CHEST_Y);
  const time = CommonUtils.calculateLineTime(from, chest, from.x < winHeight / 2 ? SPEED.left : SPEED.right);
  view.addChild(icon).moveTo(from.x, from.y);
  tween<Node>(icon)
    .to(chest, time, ease.circOut)
    .call(() => icon.destroy());
}

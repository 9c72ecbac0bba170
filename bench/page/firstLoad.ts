import { GameWorld } from '../../src/core/GameWorld';
import { ViewConst } from '../../src/core/views/ViewConst';
import { ViewMgr } from '../../src/core/views/ViewMgr';
import type { Node } from '../../src/engine/display/Node';
import { ticker } from '../../src/engine/time/Ticker';
import type { HangupHeroActor } from '../../src/features/idle/squad/HangupHeroActor';

/** Runs in the client's page: when the player saw what. */

const SQUAD = 6;
const seen = { town: Infinity, squad: Infinity };

const isOpen = (id: string) => ViewMgr.getInstance().openViews.has(id);

/** Enemies have no number in the catalogue of heroes. The class itself would come along with the page. */
const isOfSquad = (node: Node): node is HangupHeroActor => Boolean((node as HangupHeroActor).getBaseId?.());

/** Figures stand in the land's last layer. */
const squad = () => GameWorld.instance.getChildByName('openScene')?.children.at(-1)?.children.filter(isOfSquad) ?? [];

const watch = () => {
  if (seen.town === Infinity && isOpen(ViewConst.cityMainUi)) seen.town = Date.now();
  if (!isOpen(ViewConst.hangupUi) || squad().filter(({ isFinishInit }) => isFinishInit).length < SQUAD) return;
  seen.squad = Date.now();
  ticker.remove(watch);
};
ticker.add(watch);

declare global {
  interface Window {
    seen: typeof seen;
  }
}
window.seen = seen;

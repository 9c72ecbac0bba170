import { GameWorld } from './core/GameWorld';
import { ViewMgr } from './core/views/ViewMgr';
import { pageRectOf, pictures } from './engine/app';
import { Node, type Rect } from './engine/display/Node';
import { loader } from './engine/resources/Loader';
import { tweenCount } from './engine/time/Tween';
import { ticker } from './engine/time/Ticker';
import { Component } from './engine/ui/Component';
import { Label } from './engine/ui/Label';
import { List } from './engine/ui/List';
import { ResMgr } from './core/resources/ResMgr';

/** What a development tool or a test can learn of a part of a view. */
export interface PartInfo {
  /** On the page, in its pixels. */
  rect: Rect;
  text: string;
  visible: boolean;
  /** A tap on its middle would reach it. */
  tappable: boolean;
}

/** Texts inside a part, in drawing order. */
function textOf(node: Node): string {
  if (!node.visible) return '';
  if (node instanceof Label) return node.text;
  return node.children.map(textOf).filter(Boolean).join(' ');
}

/**
 * A child by name, directly below or, where the names in between don't matter, the first further down, on the page that is
 * shown before those behind it; a list's row by its number.
 */
function findBelow(node: Node, name: string): Node | undefined {
  if (node instanceof List && /^\d+$/.test(name)) return node.getRenderer(Number(name));
  const below = (visible: boolean) =>
    node.children.reduce<Node | undefined>(
      (found, child) => found ?? (child.visible === visible ? findBelow(child, name) : undefined),
      undefined,
    );
  return node.getChildByName(name) ?? below(true) ?? below(false);
}

function find(viewId: string, path: string): Node | undefined {
  // The layers below the windows go by their names.
  const view: Node | undefined = ViewMgr.getInstance().openViews.get(viewId) ?? GameWorld.instance.getChildByName(viewId);
  // Names hold "_" themselves: a whole name wins over its first half.
  const walk = (node: Node, rest: string): Node | undefined => {
    if (!rest) return node;
    const names = rest.split('_');
    for (let length = names.length; length > 0; length--) {
      const child = findBelow(node, names.slice(0, length).join('_'));
      const end = child && walk(child, names.slice(length).join('_'));
      if (end) return end;
    }
    return undefined;
  };
  return view && walk(view, path);
}

const isShown = (node: Node): boolean => {
  for (let at: Node | undefined = node; at; at = at.parent) if (!at.visible || at.alpha < 0.05) return false;
  return node.stage !== undefined;
};

const client = {
  /** Ids of the open views, in the order in which they opened. */
  get views(): string[] {
    return [...ViewMgr.getInstance().openViews.keys()];
  },

  /** Leaves this window open, and the bars along the screen's edges. */
  closeOthers: (viewId: string) => ViewMgr.getInstance().closeExceptPointView({ [viewId]: true }),

  /** The texts that float over all views right now. */
  get floating(): string {
    const layer = GameWorld.worldStage && findBelow(GameWorld.worldStage, 'up');
    return layer ? textOf(layer) : '';
  },

  /** A part by the names that lead to it, joined by "_"; nothing when there is none. */
  part(viewId: string, path = ''): PartInfo | undefined {
    const node = find(viewId, path);
    if (!node) return undefined;
    // What was opened since the last frame has no place yet.
    node.stage?.validateNow();
    const rect = node instanceof Component ? pageRectOf(node) : { ...node.localToGlobal(), width: 0, height: 0 };
    const touched = node.stage?.findTouched(rect.x + rect.width / 2, rect.y + rect.height / 2);
    const visible = isShown(node);
    const meetsFinger = touched instanceof Node && touched !== node.stage && (node.contains(touched) || touched.contains(node));
    const isInSight = meetsFinger && node.stage!.wasInSight(touched);
    const isUnseen = ViewMgr.getInstance().getViewByName(viewId)?.isUnseen;
    return { rect, text: textOf(node), visible, tappable: visible && isInSight && !isUnseen };
  },

  /** Ends when the picture on the screen is that of this moment. */
  async drawn(): Promise<void> {
    const { rest } = pictures;
    pictures.rest = 0;
    for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
    pictures.rest = rest;
  },

  /** The campaign's squad behind the town rests, until the land is entered anew. */
  async stopSquad(): Promise<void> {
    const { HangupCtrl } = await import('./features/idle/HangupCtrl');
    HangupCtrl.getInstance().roaming.clear();
  },

  /** Counts that must be the same before a window opens and after it has closed. */
  get counts() {
    let nodes = 0;
    let listeners = 0;
    const count = (node: Node) => {
      nodes++;
      listeners += node.listenerCount;
      node.children.forEach(count);
    };
    const world = [...ViewMgr.getInstance().openViews.values()][0]?.stage;
    if (world) count(world);
    const { holds } = ResMgr.getInstance();
    return { nodes, listeners, tweens: tweenCount(), frameCalls: ticker.size, holds, assets: loader.heldNames.length };
  },
};

export type ClientInspector = typeof client;

declare global {
  interface Window {
    /** Development builds only. */
    client?: ClientInspector;
    /** Set before the page's own code, milliseconds: the game draws no more often. */
    pictureRest?: number;
  }
}

window.client = client;
pictures.rest = window.pictureRest ?? 0;

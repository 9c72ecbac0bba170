import { beforeEach } from 'vitest';
import type { ViewUiBase } from '../src/core/views/ViewUiBase';
import type { Node } from '../src/engine/display/Node';
import { Stage } from '../src/engine/display/Stage';
import { Touch, TouchEvent } from '../src/engine/events/TouchEvent';
import type { Component } from '../src/engine/ui/Component';

const WINDOW = { width: 720, height: 1280 };

/** Opens views without a screen, laid out and with their lists' rows; they are closed after each test. */
export function useViews() {
  let stage: Stage;
  beforeEach(() => {
    stage = new Stage();
    return () => {
      for (const view of [...stage.children] as ViewUiBase[]) {
        view.onDestroy();
        view.destroy();
      }
    };
  });
  return {
    show<V extends ViewUiBase>(type: new () => V, id: string): V {
      const view = new type();
      view.m_viewName = id;
      stage.addChild(view);
      view.resize(WINDOW.width, WINDOW.height);
      stage.validateNow();
      return view;
    },
  };
}

export const tap = (node: Node): void => void node.dispatchEvent(new TouchEvent(Touch.tap, 0, 0));

/** A finger over the button; each call taps whatever lies there by then. */
function fingerOver(button: Component): () => void {
  const { touch } = button.stage!;
  const { x, y } = button.localToGlobal(button.width / 2, button.height / 2);
  return () => {
    touch.begin(1, x, y);
    touch.end(1, x, y);
  };
}

export const press = (button: Component): void => fingerOver(button)();

/** The answer comes between its halves. */
export function doubleTap(button: Component, answer: () => void): void {
  const tapThere = fingerOver(button);
  tapThere();
  answer();
  tapThere();
}

export const within = (node: Node): Node[] => (node.visible ? [node, ...node.children.flatMap(within)] : []);

/** What the view's skin or its pages call so, if it can be seen. */
export const partOf = (view: Node, id: string): Node | undefined =>
  within(view)
    .flatMap((node) => (node.name === id ? node : (Reflect.get(node, id) as Node | undefined)) ?? [])
    .find(({ visible }) => visible);

import { ETurn } from './Turns';
import type { Button } from '../../engine/ui/Button';
import type { Node } from '../../engine/display/Node';
import { Touch, type TouchEvent } from '../../engine/events/TouchEvent';
import { Label } from '../../engine/ui/Label';
import { clientTables } from '../clientTables';
import type { CtrlBase } from '../CtrlBase';
import { ViewUiBase } from './ViewUiBase';

const wordsIn = (node: Node): string =>
  !node.visible ? '' : node instanceof Label ? node.text : node.children.map(wordsIn).join();

/** A dialog over a mask: its close button closes it, and so does a tap beside it. */
export abstract class DialogUi extends ViewUiBase {
  declare readonly closeBtn: Button;

  constructor(ctrl: CtrlBase, isDark = false) {
    super();
    this.follow(ctrl);
    this.showMask(isDark);
    this.setMaskClickFunc(this.tapBeside);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.closeBtn, this.onHide);
  }

  protected tapBeside(): void {
    this.onHide();
  }

  /** The player agrees to what he has read, such as a price: where `ask` makes it read otherwise by now he is asked anew. */
  protected agree(ask: () => void, act: () => boolean): void {
    const read = wordsIn(this);
    ask.call(this);
    if (wordsIn(this) === read && act()) this.onHide();
  }
}

interface DialogWays {
  /** False opens it above everything, not below the top bar. */
  isMainDown?: boolean;
  /** False shows it at once, without the opening movement. */
  grows?: boolean;
  /** True: while a guide runs a tap beside it doesn't close it. */
  staysInGuide?: boolean;
  /** Darkens what lies below more than usual. */
  isDark?: boolean;
}

/** The dialog of a feature: it hears what the controller tells, and its group grows out of the middle. */
export function dialog(
  ctrl: { getInstance(): CtrlBase },
  { isMainDown = true, grows = true, isDark = false, staysInGuide = false }: DialogWays = {},
): abstract new () => DialogUi {
  abstract class Dialog extends DialogUi {
    declare readonly group: Node;

    constructor() {
      super(ctrl.getInstance(), isDark);
      this.isMainDown = isMainDown;
    }

    protected override childrenCreated(): void {
      super.childrenCreated();
      if (grows) this.setTweenObject(this.group);
    }

    protected override tapBeside(): void {
      if (!staysInGuide || !clientTables().isGuiding()) super.tapBeside();
    }
  }
  return Dialog;
}

/** Tells of something over a darkened screen, above everything: a tap on its group closes it, and so does one beside it. */
export abstract class PopupUi extends ViewUiBase {
  override readonly holdsUp: ETurn = ETurn.guide;
  declare readonly group: Node;

  constructor(ctrl: CtrlBase) {
    super();
    this.follow(ctrl);
    this.isMainDown = false;
    this.showMask(true);
    this.setMaskClickFunc(this.close);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addObjEvtListener(this.group, Touch.tap, this.tapped, this);
  }

  /** What is shown in it may answer taps itself, as goods do with their tips. */
  private tapped({ target }: TouchEvent): void {
    if (this.isUnseen) return;
    for (let at = target; at !== this.group; at = at.parent!) if (at.hasEventListener(Touch.tap)) return;
    this.close();
  }

  protected abstract close(): void;
}

export const popup = (ctrl: { getInstance(): CtrlBase }): abstract new () => PopupUi => {
  abstract class Popup extends PopupUi {
    constructor() {
      super(ctrl.getInstance());
    }
  }
  return Popup;
};

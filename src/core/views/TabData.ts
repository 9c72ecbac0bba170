import type { BaseEvent } from '../../engine/events/BaseEvent';

/** One tab of a row. */
export interface TabData {
  /** The caption, or the icon's key for tabs that show one. */
  tabName: string;
  /** 1 picks the second look, or hides the tab, as its renderer says. */
  btnType?: number;
  isSelect: boolean;
  isVisible: boolean;
  isRedVisible: boolean;
  /** Its place in the tree of red dots: the tab's dot then keeps itself. */
  red?: string | undefined;
  isShowNum?: boolean;
  num?: number | string;
  /** Receives the tap, or the tab's key where the renderer says so. */
  clickCb?: ((tapOrKey?: BaseEvent | string) => void) | undefined;
  extraData?: unknown;
  tabKey?: string;
}

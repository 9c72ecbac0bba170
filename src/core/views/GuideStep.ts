import type { Node } from '../../engine/display/Node';

/** One step of the tutorial: a story, or a control of a view that the player shall tap. */
export interface GuideStep {
  /** Unique over all guides; steps follow each other by it. */
  key: number;
  guideId: number;
  /** The story that this step tells; empty for all others. */
  story_id: number | '';
  /** What the player shall see before the step, an `EGuideStart`. */
  story_win: number | '';
  voice: string;
  /** The view that performs the step, and the names that lead to its control, joined by "_". */
  uiName: string;
  targetPath: string;
  /** A hint beside the pointer, and the side on which it stands. */
  txt: string;
  arrow_type: number | '';
  /** 1: once the control was tapped the guide waits for what comes of it. */
  pause: number | '';
  /** 1: with this tap the guide counts as done. */
  save: number | '';
  /** 1: the player may skip the guide. */
  skip: number | '';
}

/**
 * The control to which the names in a step's path, or in a text, lead from a node; nothing when one is missing. `dropFirst`
 * is for steps whose first name is that of a page, when the page or one of its rows is the root.
 */
export function getTarget(where: GuideStep | string, root: Node | undefined, dropFirst = false): Node | undefined {
  const names = typeof where === 'string' ? where.split('_') : where.targetPath.split('_').slice(dropFirst ? 1 : 0);
  return names.reduce<Node | undefined>((node, name) => node?.getChildByName(name), root);
}

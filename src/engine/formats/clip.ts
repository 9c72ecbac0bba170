import type { SheetFrame } from './sheet';

/** Frame clips: a document (".json") of clips by name, drawn from one picture (".png") beside it. */
export interface ClipFile {
  /** Picture pixels per design unit; 1 when absent. */
  resolution?: number;
  clips: Record<string, ClipData>;
  /** The pictures that frames refer to by name, where they lie in the texture. */
  pictures: Record<string, SheetFrame>;
}

export interface ClipData {
  frameRate: number;
  frames: ClipFrame[];
  /** Ranges that can be played by name, both ends included. */
  labels: { name: string; first: number; last: number }[];
  /** Marks inside a label ("@normal"), told when the play head passes them. */
  events?: { name: string; frame: number }[];
}

/** One frame: a picture and where its uncut top-left corner stands, in design units from the clip's origin. */
export interface ClipFrame {
  picture: string;
  x: number;
  y: number;
}

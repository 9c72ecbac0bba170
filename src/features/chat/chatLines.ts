import { HtmlUtil } from '../../core/utils/HtmlUtil';
import type { TextRun } from '../../engine/text/markup';
import type { ChatData } from '../../player/chat/ChatData';
import { MessageParser } from '../../player/chat/MessageParser';
import { ChatCtrl } from './ChatCtrl';
import type { FaceRow } from './chatTables';

/** A line as a list shows it. */
export interface ChatRow {
  line: ChatData;
  /** So much later than the line before it that it says when. */
  isLater: boolean;
}

/** Seconds. */
const PAUSE = 300;

export const rowAfter = (line: ChatData, before: ChatData | undefined): ChatRow => ({
  line,
  isLater: before !== undefined && line.timeInfo - before.timeInfo >= PAUSE,
});

// ---- Faces

const FACE = /\[#(.+?)\]/g;
/** A line with a face in it is higher than others. */
const FACE_LINE = 30;
const USUAL_WIDTH = 45;

export const faceCode = (id: number): string => `[#${id}]`;
export const countFaces = (text: string): number => text.match(FACE)?.length ?? 0;

/** What a player has said, with a gap for each of its faces. */
export function spoken({ msgData }: ChatData): { runs: TextRun[]; faces: (FaceRow | undefined)[] } {
  const faces: (FaceRow | undefined)[] = [];
  const runs = HtmlUtil.parser(MessageParser.OneMethod(msgData.sourceString, true).showString).flatMap((run) =>
    // Codes stand at every second place.
    run.text.split(FACE).map((text, i): TextRun => {
      if (i % 2 === 0) return { ...run, text };
      const face = ChatCtrl.getInstance().getCurlModel().getFaceDataById(text);
      faces.push(face);
      return { text: '', gap: face?.width ?? USUAL_WIDTH, size: FACE_LINE };
    }),
  );
  return { runs, faces };
}

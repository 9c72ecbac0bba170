import { restart } from '../engine/app';
import { reportError } from '../engine/errors';
import { copyText } from '../engine/io/clipboard';
import { PlatformConst } from './PlatformConst';

declare global {
  interface Window {
    /** Put into the page by the app shell: takes the client's messages. */
    callNative?: (message: string) => void;
    /** Put into the page by the client: takes the app shell's messages. */
    callTs?: (message: string) => void;
  }
}

/** A message to the app shell; `evtName` stands first. */
export interface ShellMessage {
  evtName: string;
  itemName?: string;
  content?: string;
  [member: string]: unknown;
}

const isWebPage = (url: string) => /^https?:\/\//i.test(url);

/** The app around the client: it runs the SDKs, downloads patches and ends the game. In a browser there is none. */
export const nativeShell = {
  get isThere(): boolean {
    return typeof window !== 'undefined' && typeof window.callNative === 'function';
  },

  listen(handler: (message: string) => void): void {
    if (typeof window !== 'undefined') window.callTs = handler;
  },

  send(message: ShellMessage): void {
    if (message.itemName === 'openUrl' && !isWebPage(message.content ?? '')) return;
    if (nativeShell.isThere) window.callNative!(JSON.stringify(message));
    else doWithoutShell(message);
  },
};

/** What a browser can do itself. It can't end the game, but begin it anew, with whatever version the server has now. */
function doWithoutShell({ evtName, itemName, content = '' }: ShellMessage): void {
  if (evtName === PlatformConst.GAME_QUIT_TYPE) restart();
  else if (itemName === 'clipText') void copyText(content);
  else if (itemName === 'openUrl') window.open(content, '_blank', 'noopener');
  else reportError(new Error('only the app shell can do this; is the client built for another platform?'), evtName);
}

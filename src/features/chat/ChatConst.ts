import { ChatChannel } from '../../player/chat/MsgEumn';

const { Province, MixWorld, World, Guild, Private, System } = ChatChannel;

/** The tabs, by their places. */
export const CHANNELS: readonly number[] = [Province, MixWorld, World, Guild, Private, System];

export const CHANNEL_NAMES: Readonly<Record<number, string>> = {
  [Province]: '同省',
  [MixWorld]: '跨服',
  [World]: '世界',
  [Guild]: '军团',
  [Private]: '私聊',
  [System]: '系统',
};

/** The player's level from which on the chat has its button. */
export const OPEN_LEVEL = 8;
const MOST_COUNTED = 99;
/** How many lines wait, as a badge has room for it. */
export const unreadWords = (count: number): string => (count > MOST_COUNTED ? `${MOST_COUNTED}+` : String(count));

/** From which on its tabs open, and from which on he may speak to the world. */
export const CHANNEL_LEVELS = { [Province]: 35, [MixWorld]: 50 } as const;
export const WORLD_LEVEL = 20;

/** On these channels everybody speaks once in so many seconds. */
export const WAIT: { seconds: number; channels: readonly number[] } = { seconds: 10, channels: [World, Province, MixWorld] };
/** Faces in one line, and letters. */
export const MOST_FACES = 5;
export const MOST_LETTERS = 60;

/** Of the lists' lines. */
export const ROW_WIDTH = 656;
/** The ground of lines whose speaker has chosen none. */
export const USUAL_BUBBLE = 20000001;

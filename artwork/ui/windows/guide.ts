/*
 * Draws what the tutorial lays over the game: a pointing hand, a ring, a hint bubble, a story
 * frame and three pieces of lettering. Ring, hint and frame are made with fixed borders, so that
 * they can stretch around contents of different sizes. The hand and the lettering have none.
 */
import {
  centred,
  COLOUR,
  FILL,
  lettered,
  lifted,
  linear,
  notched,
  type Picture,
  piece,
  place,
  stretching,
  title,
} from '../drawing';

/**
 * One closed outline with the finger pointing straight up, its tip near a y of -46. The tilt comes
 * later, in hand.
 */
const PALM =
  'M-8,14V-38C-8,-49 9,-49 9,-38V-4C13,-10 22,-8 22,0C26,-5 34,-2 34,7V24C34,40 26,50 10,50H0C-12,50 -18,42 ' +
  '-23,33L-33,17C-38,8 -27,1 -21,9L-8,24Z';

/**
 * The sleeve comes first, so that the palm, which reaches down to 50, covers its upper edge at 46.
 * The turn of -24 degrees leans the finger to the left.
 */
const hand = centred(
  'guide_hand',
  100,
  116,
  place(
    0,
    -3,
    lifted(
      piece('M-12,46H26L30,66H-16Z', { colour: '#c23a28', pattern: 'cloud', patternOpacity: 0.4, rim: 3 }) +
        piece(PALM, { fill: linear(['#fff0d8', '#f3d3a4', '#d8a468']), inline: '#fffbe8', inlineWidth: 1.6, rim: 3.4 }) +
        '<path d="M9,-4V14M22,2V15" fill="none" stroke="#8a5a34" stroke-width="2" stroke-linecap="round"/>',
    ),
    { rotate: -24, scale: 0.82 },
  ),
);

/** Around the hole in the tutorial's dark layer, as large as the control in it. */
const ring: Picture = {
  ...centred(
    'guide_ring',
    70,
    70,
    '<circle r="31" fill="none" stroke="#ffb53a" stroke-width="6" opacity=".3"/>' +
      `<circle r="31" fill="none" stroke="${COLOUR.ink}" stroke-width="3.6"/>` +
      '<circle r="31" fill="none" stroke="#ffe27a" stroke-width="2"/>',
  ),
  grid: [34, 34, 2, 2],
};

/** A hint; its point hangs at the lower right end. Mirrored for the other corners. */
const hint: Picture = {
  name: 'guide_hint',
  width: 104,
  height: 86,
  grid: [30, 30, 30, 10],
  body: lifted(
    piece('M14,3H90A11,11 0 0 0 101,14V46A11,11 0 0 0 90,57H88L94,79L66,57H14A11,11 0 0 0 3,46V14A11,11 0 0 0 14,3Z', {
      fill: FILL.paper,
      inline: '#c2924a',
      inlineWidth: 2.2,
      rim: 3.4,
    }),
  ),
};

/**
 * A border of 30 holds the whole notch, which ends 16 from the side, and leaves 20 by 12 in the
 * middle to stretch.
 */
const story = stretching(
  'guide_story',
  80,
  72,
  30,
  lifted(
    piece(notched(72, 64, 12, 4, 2), { fill: linear(['#2a120e', '#1c0c09']), inline: COLOUR.gold, inlineWidth: 2, rim: 3.2 }),
  ),
);

export const sheet: Picture[] = [
  hand,
  ring,
  hint,
  title('guide_level_up', '等级提升'),
  title('guide_unlocked', '新功能开启'),
  lettered('guide_skip', '跳过引导', linear(['#5c261a', '#2a110c']), COLOUR.gold),
  story,
];

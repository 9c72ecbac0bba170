/*
 * Letters a name for each growth offer and draws a picture for each milestone scene, at the one
 * size that PACK gives. The names are exported whole as well, so that a second sheet can take up
 * where this one stops.
 */
import { GROWTH_OFFERS } from '../../../sandbox/world/momentOffers';
import { MILESTONES, PACK } from '../../scene/stalls';
import { fixed, linear, type Picture, text } from '../drawing';

/** A pack's name in brush letters; the windows show it larger. */
const name = ({ active, name: words }: (typeof GROWTH_OFFERS)[number]): Picture =>
  fixed(
    `xl_art_libao${active}`,
    192,
    48,
    text(97, 36, words, {
      face: 'brush',
      size: 35,
      anchor: 'middle',
      colour: linear(['#fffbe0', '#ffd25a']),
      outline: '#4a1208',
      outlineWidth: 6,
    }),
  );

export const names: Picture[] = GROWTH_OFFERS.map(name);
const HALF = 8;
/**
 * The other sheet starts at the length of this slice, so a new HALF moves names between the two
 * without losing or repeating one.
 */
export const sheet: Picture[] = names.slice(0, HALF);

export const singles: Picture[] = Object.entries(MILESTONES).map(([file, scene]) =>
  fixed(file, PACK.width, PACK.height, scene()),
);

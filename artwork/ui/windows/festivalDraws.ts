/*
 * Draws what the festival draws need: a chest, a lucky bag, four halls and the card on which the
 * bag hangs. The halls are shrunk on their way out, while the card keeps its full size. The bag's
 * bare drawing is exported beside the pictures.
 */
import { casket } from '../../scene/casket';
import { artifactCavern, FESTIVAL_HALL, hanVault, moonTerrace, peachGarden } from '../../scene/festivalHalls';
import { cloud } from '../../scene/sky';
import { centred, clip, COLOUR, fixed, linear, MOTIFS, notched, type Picture, piece, place, radial } from '../drawing';

export const LUCKY_BAG = MOTIFS.bag(5, '#c22a20', '福');

/** Callers show the halls larger: they are soft. */
const SHRUNK = 0.7;
/**
 * Frame and drawing take the same factor; with only one of them changed, the hall would be cut off
 * or leave a bare edge.
 */
const hall = (name: string, drawing: string) =>
  fixed(name, FESTIVAL_HALL.width * SHRUNK, FESTIVAL_HALL.height * SHRUNK, place(0, 0, drawing, { scale: SHRUNK }));

export const sheet: Picture[] = [
  fixed('draw_chest', 300, 220, place(150, 204, casket())),
  centred('lucky_bag', 150, 166, place(0, 0, LUCKY_BAG, { scale: 1.58 })),
];

const CARD = { width: 640, height: 760 };

/** Red lacquer and gold light, where the lucky bag hangs. */
function bagCard(): string {
  const { width, height } = CARD;
  const rim = notched(width - 12, height - 12, 26, 6, 6);
  // 18 rays at 20 degrees from each other close the circle. Each is about 6 degrees wide, so the
  // lacquer shows between them.
  const rays = Array.from(
    { length: 18 },
    (_, i) => `<path d="M0,0L-34,-620L34,-620Z" transform="rotate(${i * 20})" fill="#ffd98a" opacity=".13"/>`,
  ).join('');
  // The rays reach 620 from 320,400, past the farthest corner at about 512. The clip holds them
  // and the clouds 18 units inside the card's edge, so the border of the first piece stays clear.
  return (
    piece(rim, { fill: linear(['#c8362a', '#8a1a14@.6', '#5a0e0a']), inline: COLOUR.gold, inlineWidth: 4, rim: 6 }) +
    `<g clip-path="${clip(notched(width - 36, height - 36, 22, 18, 18))}"><g transform="translate(320,400)">${rays}` +
    `<circle r="270" fill="${radial(['#fff0b8@0@.95', '#ffc860@.5@.45', '#ffc860@1@0'])}"/></g>` +
    cloud(70, 690, { scale: 1.5, colour: '#e8a04a' }) +
    cloud(570, 700, { scale: 1.6, colour: '#e8a04a', mirrored: true }) +
    cloud(60, 150, { scale: 1, colour: '#e8a04a' }) +
    cloud(590, 160, { scale: 1, colour: '#e8a04a', mirrored: true }) +
    '</g>'
  );
}

export const singles: Picture[] = [
  hall('swingGift/jq_bg_tyjy.jpg', peachGarden()),
  hall('midAutumnActivity/dd_bg_qlyy.jpg', moonTerrace()),
  hall('midAutumnActivity/hh_bg_03.jpg', hanVault()),
  hall('godAnimal/ss_bg_hdcq.jpg', artifactCavern()),
  fixed('propitiousActivity/xr_bg_xrsc.png', CARD.width, CARD.height, bagCard()),
];

/*
 * Draws three small signs as strings of vector shapes and gathers them in one sheet, then prepares
 * two large grounds as files of their own. The signs are composed once, when the module loads, out
 * of shapes laid round the point 0,0, which is why the sheet places them with centred.
 */
import { hallGround } from '../../scene/throneHall';
import { championsHall, tournamentEdges, tournamentField } from '../../scene/tournament';
import { centred, COLOUR, linear, type Picture, piece, text } from '../drawing';
import { cuts } from '../scenery';

/** A won game beside a player's name: a small pennant. */
const victory =
  piece('M-15,-17H15V14L0,6L-15,14Z', {
    fill: linear(['#f0684a', '#b3261e', '#7a1812']),
    inline: COLOUR.goldLight,
    inlineWidth: 1.8,
    rim: 2.6,
  }) + text(0, 5, '胜', { size: 19, anchor: 'middle', colour: '#fff3cf' });

/** On whom the player has bet. */
const bet =
  `<circle r="34" fill="${linear(['#fff2cf', '#e9cf94'])}" stroke="#b3261e" stroke-width="5"/>` +
  `<circle r="27" fill="none" stroke="#b3261e" stroke-width="1.8"/>` +
  text(0, 9, '已投', { size: 25, anchor: 'middle', colour: '#b3261e' });

/** Shows the games of a match. */
const look =
  `<circle r="28" fill="${linear(['#7cc4ac', '#2f8a76', '#175246'])}" stroke="${COLOUR.ink}" stroke-width="3.4"/>` +
  `<circle r="24" fill="none" stroke="${COLOUR.goldLight}" stroke-width="1.8"/>` +
  piece('M-8,-13L15,0L-8,13Z', { fill: linear(['#fff8e2', '#f0d79c']), inlineWidth: 0, rim: 2.6 });

/**
 * The boxes leave room for the strokes: the bet's outer circle reaches 34 + 2.5 = 36.5 from the
 * middle, within the 38 that a side of 76 gives.
 */
export const sheet: Picture[] = [
  centred('zl_win', 36, 40, victory),
  centred('zl_bet', 76, 76, bet),
  centred('zl_look', 64, 64, look),
];

export const singles: Picture[] = [
  ...cuts(
    ['guildWar/jt_bg_cj.jpg', 'guildWar/jt_bg_cj_shang.jpg', 'guildWar/jt_bg_cj_xia.jpg'],
    tournamentField(),
    tournamentEdges(),
  ),
  ...cuts(
    ['warlords/zy_bg_wzdt.jpg', 'warlords/zy_bg_wzdt_shang.png', 'warlords/zy_bg_wzdt_xia.png'],
    championsHall(),
    hallGround(),
  ),
];

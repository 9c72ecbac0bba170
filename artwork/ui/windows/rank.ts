/*
 * Draws an emblem for each of seven rankings and a stamp for the worship already done. An emblem
 * is a motif around the origin, shrunk to 0.66, over a faint disc, so a further ranking needs only
 * a name, a colour and a drawing.
 */
import { stamp } from '../common/badges';
import { centred, MOTIFS, type Picture, place } from '../drawing';

/** What a ranking compares, on a disc of its own colour. */
const emblem = (name: string, colour: string, drawing: string): Picture =>
  centred(name, 84, 80, `<circle r="38" fill="${colour}" opacity=".3"/>` + place(0, 0, drawing, { scale: 0.66 }));

export const sheet: Picture[] = [
  emblem('pm_campaign', '#e0663a', MOTIFS.flag(3, '#b3261e', '征')),
  emblem('pm_tower', '#3f8ab0', MOTIFS.pagoda(3)),
  emblem('pm_trial', '#8a5ac0', MOTIFS.shield(3)),
  emblem('pm_guild', '#3f9a62', MOTIFS.drum(3, '#2f7a5e', '军')),
  emblem('pm_power', '#d8402c', MOTIFS.twinSwords(3)),
  emblem('pm_heroes', '#e8a020', MOTIFS.crown(3)),
  emblem('pm_artifacts', '#2f9a8a', MOTIFS.cauldron(3)),
  stamp('pm_worshipped', '已膜拜'),
];

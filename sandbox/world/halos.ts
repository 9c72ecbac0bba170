/** What heroes gain who share their kingdoms: the client tells it, fights count it. */
import { EEmbattleHaloType as Halo } from '../../src/battle/formation/halo';

interface HaloSheet {
  id: Halo;
  name: string;
  who: string;
  /** Percent of attack and life. */
  gain: number;
}

const sheet = (id: Halo, name: string, who: string, gain: number): HaloSheet => ({ id, name, who, gain });

export const HALOS: readonly HaloSheet[] = [
  sheet(Halo.san, '三分天下', '三个国家的武将各2名', 6),
  sheet(Halo.tong, '同袍同泽', '同国武将3名', 4),
  sheet(Halo.dang, '两军激荡', '两个国家的武将各3名', 8),
  sheet(Halo.ming, '名将云集', '同国武将4名', 7),
  sheet(Halo.an, '安邦定国', '同国武将5名', 10),
  sheet(Halo.yi, '一统三国', '同国武将6名', 15),
];

export const haloRow = ({ id, name, who, gain }: HaloSheet) => ({
  id,
  name,
  desc: `上阵${who.replace(/\d/g, '<font color=#b32a1e>$&</font>')}`,
  buff_desc: `全体攻击+${gain}%，生命+${gain}%`,
});

/** What attack and life are multiplied with. */
export const haloFactor = (halo: Halo): number => 1 + (HALOS.find(({ id }) => id === halo)?.gain ?? 0) / 100;

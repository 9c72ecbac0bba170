import { GOODS } from '../../sandbox/world/items';
import { clientTable } from '../../sandbox/world/getWays';
import { ARTIFACTS } from '../../sandbox/world/items/artifacts';
import { TITLES } from '../../sandbox/world/items/titles';
import { expTable } from '../../sandbox/world/roleLevels';
import { AREAS, areaSkillId } from '../../sandbox/world/areaSkills';
import { skillTable } from '../../sandbox/world/guild';
import { SKILLS } from '../../sandbox/world/skills';
import type { Files, Job } from '../job';
import { KINGDOM, type Kingdom } from '../kit/colours';
import { draw, encodeFlat } from '../kit/render';
import { place } from '../kit/svg';
import { MEDAL, medal } from '../scene/medals';
import { bubbleIcons } from './bubbles';
import { modePicture, MODES } from '../scene/modes';
import { attributeMotif } from '../ui/attributes';
import { icon } from './icon';
import type { MotifLook } from './look';
import { MOTIFS } from './motifs';
import { PLACE_SIGNS } from './places';
import { BANNER, nameBanner, OFFICE, officeBadge, OFFICES, TITLE, titlePlate } from './plates';
import { tombIcons } from './tomb';
import { trialSeals } from './trialSeals';
import { artifactSkill, favour, guildSkill, skillIcon } from './skillIcon';
import { weekGifts } from './weekGifts';
import { notices } from './welcome';

/** Single icons, fetched when they are shown: assets/icon/FOLDER/NAME.png. */
interface IconFile {
  path: string;
  width: number;
  height: number;
  /** From the top-left corner. */
  drawing: () => string;
}

/** Pixels per design unit. */
const RESOLUTION = 1.5;
/** Icons lie inside frames, clear of their edges. */
const SLOT = { size: 100, scale: 0.86 };
/** Long weapons must not touch the picture's edge. */
const MEDAL_SCALE = 0.88;
const FILES_PER_JOB = 60;

const inSlot = (path: string, drawing: () => string, scale = SLOT.scale): IconFile => ({
  path,
  width: SLOT.size,
  height: SLOT.size,
  drawing: () => place(SLOT.size / 2, SLOT.size / 2, drawing(), { scale }),
});

function emblem(name: string): { drawing: string; caption: string } {
  const sign = PLACE_SIGNS[name];
  if (!sign) throw new Error(`no icon shows ${name}`);
  const { caption = name, ...look } = sign;
  return { drawing: icon(plain(look)), caption };
}

/** Medals have no room for a precious thing's light. */
const plain = (look: MotifLook): MotifLook => ({ ...look, tier: Math.min(look.tier ?? 3, 3) });

const onMedal = (path: string, name: string, hasCaption = true): IconFile => ({
  path,
  ...MEDAL,
  drawing: () => {
    const { drawing, caption } = emblem(name);
    return medal(place(0, 0, drawing, { scale: MEDAL_SCALE }), hasCaption ? caption : '');
  },
  ...(!hasCaption && { height: MEDAL.width }),
});

const modes = (prefix: string): IconFile[] =>
  Object.entries(MODES)
    .filter(([path]) => path.startsWith(prefix))
    .map(([path, { width, height }]) => ({ path, width, height, drawing: () => modePicture(path) }));

/** The day's chests, as their lights show them. */
const GOAL_CHESTS = ['#2f6a8a', '#7a3ab0', '#b3261e', '#b3261e'];

/** Deeds for the guild, in the order of their numbers. */
const GUILD_DEEDS: readonly MotifLook[] = [
  { motif: 'drum' },
  { motif: 'book', sign: '技' },
  { motif: 'trident' },
  { motif: 'bag' },
  { motif: 'censer' },
  { motif: 'cauldron' },
  { motif: 'pearl' },
];

/** The signs of the markets: most take a token of their own. */
const MARKET_SIGNS: readonly MotifLook[] = [
  { motif: 'mint', sign: '庆' },
  { motif: 'tablet', tier: 4, sign: '牛' },
  { motif: 'tablet', tier: 5, sign: '马' },
  { motif: 'envelope' },
  { motif: 'lantern', sign: '福' },
];

const FOLDERS: Record<string, IconFile[]> = {
  item: GOODS.map(({ id, look }) => inSlot(`${id}`, () => icon(look))),
  skill: [
    ...SKILLS.map((skill) => inSlot(`${skill.id}`, () => skillIcon(skill), 0.98)),
    ...ARTIFACTS.map(({ id, look }) => inSlot(`${id}`, () => artifactSkill(icon(plain(look as MotifLook))), 0.98)),
    ...AREAS.map(({ favoured }, i) =>
      inSlot(`${areaSkillId(i + 1)}`, () => favour((Object.keys(KINGDOM) as Kingdom[])[favoured - 1]), 0.98),
    ),
  ],
  guildSkill: Object.values(skillTable()['1']).map(({ career, pos, base_attr }) =>
    inSlot(`${career}_${pos}`, () => guildSkill(career, attributeMotif(Number(Object.keys(base_attr)[0]))), 0.98),
  ),
  guildActive: GUILD_DEEDS.map((look, i) => inSlot(`${i + 1}`, () => icon(look))),
  activityIcon: [
    ...MARKET_SIGNS.map((look, i) => inSlot(`xh_icon_cycle${i + 1}`, () => icon(look))),
    inSlot('hh_icon_mbsc1', () => MOTIFS.silkBag(4)),
    inSlot('xr_icon_yxrsc1', () => MOTIFS.bag(4, '#c22a20', '瑞')),
  ],
  experience: modes('ll_'),
  relicsAdv: modes('ra_'),
  crossFight: modes('kf_'),
  getWayIcon: Object.entries(clientTable()['1']).map(([key, { name }]) => onMedal(`bb_icon_${key}`, name)),
  openfunction: Object.entries(expTable()['2']).map(([id, row]) => onMedal(id, row.function, false)),
  adventure: tombIcons.map(({ path, drawing }) => inSlot(path, drawing)),
  bubble: bubbleIcons,
  buff: trialSeals,
  week: weekGifts,
  notice: notices,
  godAnimal: ARTIFACTS.map(({ id, name }) => ({ path: `${id}`, ...BANNER, drawing: () => nameBanner(name) })),
  goal: GOAL_CHESTS.map((dye, i) => inSlot(`chest${i + 1}`, () => MOTIFS.chest(Math.min(i + 4, 6), dye))),
  office: OFFICES.map((_, grade) => ({ path: `${grade}`, ...OFFICE, drawing: () => officeBadge(grade) })),
  designation: TITLES.map(({ id, name, look }) => ({
    path: `${id}`,
    ...TITLE,
    drawing: () => titlePlate(name, 'tier' in look ? look.tier! : 3, 'dye' in look ? look.dye! : '#8d1d16'),
  })),
};

async function make(folder: string, files: IconFile[]): Promise<Files> {
  const made: Files = new Map();
  for (const { path, width, height, drawing } of files) {
    made.set(`assets/icon/${folder}/${path}.png`, await encodeFlat(await draw(drawing(), width, height, RESOLUTION)));
  }
  return made;
}

export const jobs = (): Job[] =>
  Object.entries(FOLDERS).flatMap(([folder, files]) =>
    Array.from({ length: Math.ceil(files.length / FILES_PER_JOB) }, (_, i) => {
      const part = files.slice(i * FILES_PER_JOB, (i + 1) * FILES_PER_JOB);
      return { name: `icons ${folder} ${part[0].path} to ${part.at(-1)!.path}`, make: () => make(folder, part) };
    }),
  );

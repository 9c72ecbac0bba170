/**
 * Silhouettes taken from Game Icons (game-icons.net) and adapted: by Lorc, Delapouite and contributors, CC BY 3.0.
 * Only these can be drawn, so that CREDITS.md can name each of them.
 */
export const SILHOUETTES = [
  'anchor', 'angry-eyes', 'arrow-cluster', 'axe-swing', 'bamboo', 'barrel', 'battle-axe', 'big-wave', 'bleeding-wound',
  'bordered-shield', 'bowl-of-rice', 'bowman', 'breaking-chain', 'breastplate', 'broken-shield', 'burning-forest',
  'burning-tree', 'camping-tent', 'cavalry', 'chained-heart', 'charging-bull', 'claw-slashes', 'cloud-ring', 'coffin',
  'crossbow', 'crossed-axes', 'crossed-chains', 'crossed-sabres', 'crossed-swords', 'defensive-wall', 'dragon-head',
  'dragon-shield', 'drama-masks', 'droplets', 'duality-mask', 'eagle-emblem', 'elephant-head', 'eye-target', 'falling-leaf',
  'feathered-wing', 'fire-bowl', 'fire-ring', 'fire-wave', 'guards', 'handcuffs', 'heart-shield', 'herbs-bundle', 'hidden',
  'hooded-figure', 'horse-head', 'horseshoe', 'hunting-horn', 'imbricated-arrows', 'jewel-crown', 'kneeling',
  'knocked-out-stars', 'lightning-storm', 'linked-rings', 'lotus', 'lotus-flower', 'lyre', 'moon', 'mountain-road',
  'mountains', 'mountaintop', 'mounted-knight', 'muscle-up', 'old-wagon', 'open-treasure-chest', 'pagoda', 'peach',
  'pocket-bow', 'poison-cloud', 'rally-the-troops', 'run', 'running-ninja', 'saber-slash', 'sailboat', 'scales',
  'scroll-unfurled', 'shaking-hands', 'sharp-halberd', 'shield-echoes', 'shouting', 'snowflake-2', 'spears', 'spell-book',
  'split-arrows', 'sprint', 'sprout', 'stairs-goal', 'stone-bridge', 'stone-throne', 'sun', 'sun-spear', 'swan',
  'sword-clash', 'talk', 'tattered-banner', 'temple-gate', 'thrown-daggers', 'tied-scroll', 'tiger-head', 'trident',
  'triple-yin', 'trumpet-flag', 'water-splash', 'wave-crest', 'wheat', 'wing-cloak', 'wolf-howl',
] as const;

export type Silhouette = (typeof SILHOUETTES)[number];

/** Limits of heroes and their gear, and the pictures that stand for kingdoms, careers and kinds of skills. */
export const HeroConst = {
  HERO_MAX_TALENT_LEV: 10,
  HERO_STAGE_MAX: 6,
  HERO_SHEN_BING_MAX_LEV: 75,
  /** Silk bags: places of a hero, the stars it needs for them, and the role level that opens them. */
  HERO_SILK_MAX_NUM: 10,
  HERO_SILK_NEED_STAR: 6,
  HERO_SILK_OPEN_LEV: 56,
  HERO_SEAL_OPEN_LEV: 75,

  /** By kind of skill, 1 to 3. */
  HERO_SKILL_TYPE_LIST: ['', 'sys_art_pu', 'sys_art_ji', 'sys_art_he'],
  /** By career, 1 to 4. */
  HERO_CAREER_ICON_LIST: ['', 'wj_icon_sxsc', 'wj_icon_sxkz', 'wj_icon_sxrd', 'wj_icon_sxfz'],
  HERO_CAREER_ICON_LIST2: ['', 'sys_art_1jtsc1', 'sys_art_2jtkz2', 'sys_art_3jtrd3', 'sys_art_4jtfz4'],
  /** By kingdom, 1 to 4; 0 stands for all. The first ones are buttons, the others marks on cards and goods. */
  HERO_BAR_TYPE_ICON_LIST: [
    'sys_icon_zhenying0',
    'sys_icon_zhenying1',
    'sys_icon_zhenying2',
    'sys_icon_zhenying3',
    'sys_icon_zhenying4',
  ],
  HERO_REALM_ICON_LIST: ['sys_icon_zhenying0', 'sys_icon_zy1', 'sys_icon_zy2', 'sys_icon_zy3', 'sys_icon_zy4'],
} as const;

/** What is said over the heroes of a fight. */
export enum EAttrType {
  cutHp = 0,
  addHp = 1,
  cutCrit = 2,
  addCrit = 3,
  benumb = 4,
  clear = 5,
  avoid = 6,
  uncontrol = 7,
  invincible = 8,
  dizzy = 9,
  poison = 10,
  burn = 11,
  hurtAll = 12,
  treatAll = 13,
  cutAngle = 14,
  addAngle = 15,
  poisonCutHp = 16,
  burnCutHp = 17,
  addAtk = 18,
  enchant = 19,
  beburn = 20,
  kindness = 21,
  saving = 22,
  revive = 23,
  taoCutHp = 24,
  untreat = 25,
  unInvincible = 26,
  silent = 27,
  hunted = 28,
  immunity = 29,
  addHurt = 30,
  reduceHurt = 31,
}

export interface FloatLook {
  word?: string;
  /** The letters of its number. */
  font?: string;
  /** A "+" stands before it. */
  isGain?: boolean;
}

const DAMAGE = 'fightnum1_fnt';
const HEALING = 'fightnum2_fnt';

/** Kinds without a look say nothing. */
export const floatLooks: Partial<Record<EAttrType, FloatLook>> = {
  [EAttrType.cutHp]: { font: DAMAGE },
  [EAttrType.addHp]: { font: HEALING, isGain: true },
  [EAttrType.cutCrit]: { word: 'txt_baoji1', font: 'fightnum3_fnt' },
  [EAttrType.addCrit]: { word: 'txt_baoji2', font: HEALING, isGain: true },
  [EAttrType.benumb]: { word: 'txt_mabi' },
  [EAttrType.clear]: { word: 'txt_qingchu' },
  [EAttrType.avoid]: { word: 'txt_shabi' },
  [EAttrType.invincible]: { word: 'txt_wudi' },
  [EAttrType.dizzy]: { word: 'txt_xuanyun' },
  [EAttrType.poison]: { word: 'txt_zhongdu' },
  [EAttrType.burn]: { word: 'txt_zhuoshao' },
  [EAttrType.cutAngle]: { word: 'nuqilan', font: 'fightnum4_fnt' },
  [EAttrType.addAngle]: { word: 'nuqi', font: DAMAGE, isGain: true },
  [EAttrType.poisonCutHp]: { word: 'txt_zhongdu', font: DAMAGE },
  [EAttrType.burnCutHp]: { word: 'txt_zhuoshao', font: DAMAGE },
  [EAttrType.addAtk]: { word: 'sys_art_zhandou4' },
  [EAttrType.enchant]: { word: 'sys_art_zhandou1' },
  [EAttrType.beburn]: { word: 'sys_art_zhandou7' },
  [EAttrType.kindness]: { word: 'sys_art_zhandou3' },
  [EAttrType.saving]: { word: 'sys_art_zhandou2' },
  [EAttrType.revive]: { word: 'sys_art_zhandou8' },
  [EAttrType.taoCutHp]: { word: 'sys_art_zhandou18', font: DAMAGE },
  [EAttrType.untreat]: { word: 'sys_art_zhandou17' },
  [EAttrType.unInvincible]: { word: 'sys_art_zhandou15' },
  [EAttrType.silent]: { word: 'sys_art_zhandou19' },
  [EAttrType.hunted]: { word: 'sys_art_zhandou10' },
  [EAttrType.immunity]: { word: 'sys_art_zhandou13' },
  [EAttrType.addHurt]: { word: 'sys_art_zhandou16' },
  [EAttrType.reduceHurt]: { word: 'sys_art_zhandou21' },
};

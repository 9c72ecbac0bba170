/** Blessings for the next fight, in the order in which they are shown; their pictures count from 1. */
export const BLESSINGS = [
  { id: 20001, name: '【怒火】', text: '仅下一场战斗，每层祝福提高全队20%攻击' },
  { id: 20101, name: '【磐石】', text: '仅下一场战斗，每层祝福提高全队20%防御' },
  { id: 20201, name: '【生机】', text: '仅下一场战斗，每层祝福恢复全队20%气血' },
] as const;

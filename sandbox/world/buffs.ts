/** What can lie on a hero in a fight, and how the client's table tells it. */
import { buffData, type BuffTable } from '../../src/common/tables/battleTables';
import { type AttrName, byKey } from './awards';
import { sample } from './sample';

export interface BuffSheet {
  id: number;
  name: string;
  /** As the client codes it: it shows kinds below 20 in a way of their own. */
  kind: number;
  effect: number;
  /** What its caster shows: 1 charm, 2 fire. */
  caster?: number;
  desc: string;
}

const sheet = (id: number, name: string, kind: number, effect: number, desc: string, caster?: number): BuffSheet => ({
  id,
  name,
  kind,
  effect,
  desc,
  ...(caster && { caster }),
});

export const BUFFS = {
  stun: sheet(3001, '眩晕', 1, 2000015, '无法行动'),
  poison: sheet(3002, '中毒', 2, 2000013, '每回合损失生命，无法被治疗'),
  guard: sheet(3003, '减伤', 3, 2000022, '受到的伤害降低'),
  regrowth: sheet(3004, '回春', 4, 2000021, '每回合恢复生命'),
  palsy: sheet(3005, '麻痹', 5, 2000016, '无法获得怒气'),
  silence: sheet(3006, '沉默', 6, 2000016, '无法释放怒气技'),
  burn: sheet(3008, '灼烧', 8, 2000012, '每回合损失生命'),
  wildfire: sheet(3009, '烈焰', 8, 2000012, '每回合损失生命', 2),
  shield: sheet(3015, '护盾', 15, 2000022, '抵挡攻击'),
  sunder: sheet(3016, '破甲', 16, 2000017, '防御降低'),
  weaken: sheet(3021, '虚弱', 21, 2000017, '攻击降低'),
  charm: sheet(3022, '魅惑', 22, 2000017, '攻击降低', 1),
  inspire: sheet(3023, '鼓舞', 23, 2000023, '攻击提高'),
  bond: sheet(3024, '同心', 24, 2000023, '攻击提高'),
  taunt: sheet(3025, '嘲讽', 25, 2000018, '普通攻击只能针对嘲讽者'),
  bleed: sheet(3026, '流血', 26, 2000014, '每回合损失生命'),
} satisfies Record<string, BuffSheet>;

export type BuffName = keyof typeof BUFFS;

/** What the endless trial lends a team for five stages. */
export interface TrialBuff {
  id: number;
  name: string;
  /** What the heroes' attributes are multiplied with, and what is added to them. */
  times?: Partial<Record<AttrName, number>>;
  plus?: Partial<Record<AttrName, number>>;
  /** The share of its life that comes back to each hero who stands. */
  heals?: number;
}

export const TRIAL_BUFFS: readonly TrialBuff[] = [
  { id: 3101, name: '全队攻击+30%', times: { attack: 1.3 } },
  { id: 3102, name: '全队双防+40%', times: { physicalDefence: 1.4, spellDefence: 1.4 } },
  { id: 3103, name: '全队暴击+25%', plus: { crit: 2500 } },
  { id: 3104, name: '全队受伤-20%', plus: { damageDown: 2000 } },
  { id: 3105, name: '全队闪避+15%', plus: { evasion: 1500 } },
  { id: 3106, name: '立即恢复30%生命', heals: 0.3 },
];

const inColour = (name: string) => name.replace(/[+-]?\d+%/, "<font color='#8bff70'>$&</font>");

export const tables = [
  sample(buffData, (): BuffTable => ({
    buffData: {
      ...byKey(
        Object.values<BuffSheet>(BUFFS),
        ({ id }) => id,
        ({ name, kind, effect, caster = 0, desc }) => ({
          name,
          eft_group: String(effect),
          eff_type: kind,
          caster_eff: caster,
          desc,
        }),
      ),
      ...byKey(
        TRIAL_BUFFS,
        ({ id }) => id,
        ({ name, heals }) => ({
          name,
          eft_group: '',
          eff_type: 0,
          caster_eff: 0,
          desc: inColour(name) + (heals ? '' : '，持续5关'),
        }),
      ),
    },
  })),
];

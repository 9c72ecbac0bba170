import { tips } from '../../src/features/idle/hangupTables';
import { byKey } from './awards';
import { sample } from './sample';

/** What the heroes of the squad say on their way. The client picks among the first nine. */
const HINTS = [
  '宝箱满了别忘了领！',
  '武将升级，战力大涨！',
  '将军府里招良将！',
  '前排要能挨打！',
  '同国武将有光环！',
  '快速作战省时间！',
  '装备越好，攻城越稳！',
  '打不过就先练兵。',
  '升阶能学新本领！',
  '多余的武将可以献祭。',
  '铜雀台上可以升星！',
  '将军府里能换武将。',
  '酒肆每天有免费招募！',
  '先破前排，再取后排。',
  '怒气满了放绝技！',
  '首领奖励别错过！',
  '每过五关有赏！',
  '背包满了要整理。',
  '神兵可以强化！',
  '集齐六将再攻城！',
  '阵位换一换，胜负不同。',
  '今晚在此扎营？',
];

export const tables = [
  sample(tips, () =>
    byKey(
      HINTS.map((describe, i) => ({ describe, key: i + 1 })),
      ({ key }) => key,
      ({ describe }) => ({ describe }),
    ),
  ),
];

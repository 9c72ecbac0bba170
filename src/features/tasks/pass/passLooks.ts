import { EActivityId } from '../../../player/main/NCityConst';

/** What the kinds of the pass look like: by their number, which is also that of their icon in the town. */
interface PassLook {
  name: string;
  icon: EActivityId;
  /** The pass page's ground, and the trials'. */
  windowGrounds: readonly [pass: string, trials: string];
  dialogGround: string;
  title: string;
  token: string;
  /** What the advanced pass promises. */
  offer: string;
}

const look = (sign: string, name: string, icon: EActivityId, offer: string): PassLook => ({
  name,
  icon,
  windowGrounds: [`zhanling/${sign}_bg_zl.png`, `zhanling/${sign}_bg_sl.png`],
  dialogGround: `zhanling/${sign}_bg_jinjie.png`,
  title: `${sign}_title_h`,
  token: `${sign}_icon_lp`,
  offer,
});

const PLAIN = "解锁高阶战令，\n激活专属奖励<font color='#ffba00'>+直升15级</font>";
const WITH_LOOKS =
  "解锁高阶战令，\n激活进阶<font color='#ffba00'>专属奖励+直升15级</font>\n解锁立获<font color='#ffba00'>限定称号+限定气泡</font>";

/** What they have in common, in words that are drawn. */
export const PASS_PROMISE = 'zhanling/zl_artf_1.png';

export const PASS_LOOKS: Readonly<Record<number, PassLook>> = {
  1: look('zl', '五虎战令', EActivityId.zhanling1, PLAIN),
  2: look('xr', '祥瑞战令', EActivityId.zhanling2, WITH_LOOKS),
  3: look('ql', '青龙战令', EActivityId.zhanling3, WITH_LOOKS),
};

/*
 * Shows the arena's rules in one scrolling dialog with three sections. The texts are constants
 * with markup; when the window's children are created, each group of lines is joined, parsed into
 * styled runs and put into its section's label. Nothing here asks the controller for values.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label, scroller } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { dialog } from '../../core/views/DialogUi';
import { column } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { ArenaCtrl } from './ArenaCtrl';

/**
 * Shared by scroller, sections and labels, so that text wraps at the scroller's width.
 */
const WIDTH = 580;
/**
 * Marks words to stand out. The markup only takes effect through `HtmlUtil.parser`; set as plain
 * text it would be seen as written.
 */
const lit = (text: string): string => `<font color='#448822' bold=true>${text}</font>`;

/**
 * The numbers are part of the wording. ArenaCtrl takes the free challenges and the season's end
 * from the server, so a changed rule has to be changed here by hand.
 */
const TEXTS = {
  ladder: [
    '1、在竞技场中，可以挑战本服中的其他玩家，提升竞技分数',
    `2、每天有${lit('3')}次免费挑战机会，可消耗元宝购买额外次数`,
    `3、每${lit('7天')}为一个赛季，每个赛季第7天${lit('21:00')}结算排名奖励，${lit('23:59')}结算后的竞技场积分为当前的${lit('70%')}，最低${lit('1000')}`,
  ],
  fights: [
    '1、根据自身竞技积分匹配对手，优先匹配和自己竞技积分接近的其他玩家',
    '2、挑战其他玩家胜利，自己竞技积分增加，对方积分减少，进攻失败不会减少积分',
    '3、战胜的对手积分比自己高越多，胜利获得的积分就越高，相反则越低',
    '4、竞技场布阵的防守阵容，将作为他人的进攻的战斗对象',
    `5、每次进攻若超过${lit('20')}回合没战胜对手，则本次进攻失败`,
  ],
  rewards: [
    `1、每次挑战对手后有机会获得${lit('名望')}或其他资源，${lit('名望')}可用于在竞技商城中兑换道具`,
    '2、每个赛季挑战达到指定次数即可领取对应的宝箱奖励，赛季结束后宝箱奖励重置',
    '3、每个赛季结束时，根据积分排名发放排名奖励',
  ],
};

/**
 * `Id` keeps the literal name, which lets `skinned` offer the label as a typed field such as
 * `firstLabel`.
 */
const section = <const Id extends string>(id: Id, title: string) =>
  group({ width: WIDTH, layout: column({ gap: 8 }) }, [
    label({ styleName: 'heading', size: 26, colour: '#b32a1e', text: title }),
    image({ source: 'line_paper', width: WIDTH }),
    label({ id, styleName: 'body', width: WIDTH }),
  ]);

const ArenaDesUiSkin = group({}, [
  group({ id: 'group', width: 648, height: 960, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('规则说明'),
    scroller({ id: 'scroll', horizontalCenter: 0, width: WIDTH, top: 104, bottom: 36 }, [
      group({ layout: column({ gap: 24 }) }, [
        section('firstLabel', '玩法说明'),
        section('secLabel', '战斗说明'),
        section('thirdLabel', '奖励说明'),
      ]),
    ]),
  ]),
]);

/** The arena's rules. */
export class ArenaDesUi extends skinned(dialog(ArenaCtrl, { grows: false }), ArenaDesUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.firstLabel.runs = HtmlUtil.parser(TEXTS.ladder.join('\n'));
    this.secLabel.runs = HtmlUtil.parser(TEXTS.fights.join('\n'));
    this.thirdLabel.runs = HtmlUtil.parser(TEXTS.rewards.join('\n'));
  }
}

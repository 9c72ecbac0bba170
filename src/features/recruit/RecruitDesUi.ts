import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { column, row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { ERecruitType } from './RecruitConst';
import { RecruitCtrl } from './RecruitCtrl';
import { type DrawKind, RECRUIT_ODDS, type StarOdds } from './recruitOdds';

const WIDTH = 572;
const STARS = [5, 4, 3, 2, 1];

const share = (odds: StarOdds, stars: number) =>
  group({ width: 108, height: 66 }, [
    image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ styleName: 'bodySmall', text: `${stars}星`, horizontalCenter: 0, y: 7 }),
    label({ styleName: 'name', size: 22, text: odds[stars] ? `${odds[stars]}%` : '—', horizontalCenter: 0, y: 32 }),
  ]);

const section = (kind: DrawKind, name: string, words: string) =>
  group({ layout: column({ gap: 8 }) }, [
    label({ styleName: 'heading', size: 26, colour: '#b32a1e', text: name }),
    group(
      { layout: row({ gap: 8 }) },
      STARS.map((stars) => share(RECRUIT_ODDS[kind], stars)),
    ),
    label({ styleName: 'body', width: WIDTH, text: words }),
  ]);

const RecruitDesUiSkin = group({}, [
  group({ id: 'group', width: 640, height: 860, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('招募说明'),
    scroller({ id: 'scroll', horizontalCenter: 0, width: WIDTH, top: 104, bottom: 36 }, [
      group({ layout: column({ gap: 26 }) }, [
        section(ERecruitType.war, '普通招募', '消耗招募令，每8小时可免费招募一次。每招募一名武将得1点招募积分。'),
        section(ERecruitType.friend, '友情招募', '消耗友情点。'),
        section(
          ERecruitType.famous,
          '名将招募',
          '消耗名将招募令，不足时可用元宝，每48小时可免费招募一次。每招募一名武将得10点招募积分。首次十连招募必得五星武将。',
        ),
        section(ERecruitType.point, '积分招募', '消耗1000点招募积分。累计充值达到100元后可用。'),
        label({
          styleName: 'bodySmall',
          width: WIDTH,
          text: '同星级的武将出现机会均等。新手引导中的前两次免费招募，所得武将是固定的。',
        }),
      ]),
    ]),
  ]),
]);

/** What each kind of draw costs, and what it brings how often. */
export class RecruitDesUi extends skinned(dialog(RecruitCtrl, { grows: false }), RecruitDesUiSkin) {}

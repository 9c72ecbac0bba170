import { closeHint } from '../../core/kit/closeHint';
import { group, image, label, panel, plaque } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ETurn } from '../../core/views/Turns';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { escapeMarkup } from '../../engine/text/markup';
import { skinned } from '../../engine/ui/skin';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import type { ContestCtrl } from './ContestCtrl';
import { WarlordsConst } from './WarlordsConst';
import { WarlordsCtrl } from './WarlordsCtrl';

const value = <const Id extends string>(id: Id, words: string, x: number) =>
  [
    label({ styleName: 'bodySmall', text: words, align: 'center', x, y: 168, width: 150 }),
    label({ id, styleName: 'numberOnPaper', size: 46, align: 'center', x, y: 198, width: 150 }),
  ] as const;

const WarlordsLatelyInfoSkin = group({}, [
  group({ id: 'group', width: 560, height: 290, horizontalCenter: 0, verticalCenter: 0, touchEnabled: true }, [
    panel({ left: 0, right: 0, top: 24, bottom: 0 }),
    ...plaque({ text: '最近战绩' }),
    image({ source: 'input_lacquer', left: 40, right: 40, y: 96, height: 52 }),
    label({ id: 'nameLab', styleName: 'nameOnDark', horizontalCenter: 0, y: 107 }),
    ...value('rankLab', '最终排名', 40),
    ...value('fightNumLab', '参赛场次', 205),
    ...value('winNumLab', '胜利场次', 370),
    closeHint(),
  ]),
]);

/** How the player did in the tournament that is just over. */
export class WarlordsLatelyInfoUi extends skinned(ViewUiBase, WarlordsLatelyInfoSkin) {
  override readonly holdsUp = ETurn.guide;

  constructor(private readonly ctrl: ContestCtrl = WarlordsCtrl.getInstance()) {
    super();
    this.follow(ctrl);
    this.showMask(true);
    this.setMaskClickFunc(undefined);
    this.setTweenObject(this.group);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const name = escapeMarkup(RoleCtrl.getInstance().getRoleInfo()?.name ?? '');
    this.nameLab.runs = HtmlUtil.parser(`恭喜 <font color='#ffba00'>${name}</font>`);
    this.addDataEventListener(WarlordsConst.UPDATE_RESULT_EVT, this.show, this);
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.askResult();
  }

  private show(rank: number, games: number, victories: number): void {
    const { top } = this.ctrl.getCurlModel();
    if (top) top.is_recent_record = 1;
    this.rankLab.text = rank;
    this.fightNumLab.text = games;
    this.winNumLab.text = victories;
  }
}

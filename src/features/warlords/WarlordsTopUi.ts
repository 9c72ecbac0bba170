import { buttonLooks } from '../../core/kit/buttonLooks';
import { countdown, group, image, jadeButton, label, remoteIcon } from '../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../core/kit/scenery';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { PlayerFigure } from '../../player/heroes/PlayerFigure';
import { figureOf } from '../../player/looks/figures';
import { daysUntil, eveningIn, isContestDay } from './contest';
import type { ContestCtrl } from './ContestCtrl';
import { playerName } from './ContestModel';
import { FLOOR } from './ground';
import { WarlordsConst } from './WarlordsConst';
import type { ContestTopEntry } from './warlordsMessages';

/** Where the best four stand in the hall, the champion highest; their names are on the blocks below them. */
const FEET = [
  { x: 360, y: 448 },
  { x: 130, y: 630 },
  { x: 590, y: 670 },
  { x: 360, y: 856 },
];
const SIZE = 1.04;
/** How near weapons and feathers come to the screen's edge. */
const EDGE = 4;
const TITLE = { width: 150, height: 44 };
const PLATE = { width: 190, y: 30 };
const [HOUR, MINUTE] = [3600, 60];
const GREEN = "<font color='#8bff70'>";

const RoleGroupSkin = group({ width: 0, height: 0 }, [
  remoteIcon({ id: 'title', x: -TITLE.width / 2, y: -256, ...TITLE }),
  image({ id: 'noRankImg', source: 'figure_waits', x: -50, y: -186 }),
  label({
    id: 'nameLab',
    styleName: 'nameOnPicture',
    size: 21,
    align: 'center',
    wraps: false,
    fits: true,
    x: -94,
    y: 28,
    width: 188,
    height: 28,
  }),
  label({ id: 'noRank', styleName: 'nameOnDark', size: 21, text: '虚位以待', horizontalCenter: 0, y: 28 }),
]);

/** One of the four places, with the middle of its feet at 0,0. */
const roleGroup = element(class extends skinned(Group, RoleGroupSkin) {});

type Index = 0 | 1 | 2 | 3;
const PLACES = { 0: 1, 1: 2, 2: 3, 3: 4 } as const;
const placeAt = <const N extends Index>(n: N) => {
  const place = PLACES[n];
  const { x, y } = FEET[n];
  return [
    group({ id: `modelGroup${place}`, x, y, width: 0, height: 0, touchEnabled: false }),
    roleGroup({ id: `roleGroup${place}`, x, y, touchEnabled: false }),
    group(
      {
        x: x - PLATE.width / 2,
        y: y + 58,
        width: PLATE.width,
        height: 52,
        layout: row({ gap: 8, align: 'middle', justify: 'middle' }),
      },
      [
        label({ id: `worshipLab${place}`, styleName: 'nameOnPicture', size: 21, colour: '#ffd25a' }),
        jadeButton({
          id: `praiseBtn${place}`,
          look: buttonLooks.jadeSmall,
          label: '点赞',
          width: 96,
          height: 50,
          touchMargin: 10,
          visible: false,
        }),
      ],
    ),
  ] as const;
};

const WarlordsTopSkin = group({}, [
  ...scenery,
  group({ horizontalCenter: 0, verticalCenter: 0, width: 720, height: 1280, touchEnabled: false }, [
    ...placeAt(0),
    ...placeAt(1),
    ...placeAt(2),
    ...placeAt(3),
  ]),
  group({ horizontalCenter: 0, bottom: FLOOR, width: 708, height: 60 }, [
    image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
    group({ x: 18, y: 1, height: 30, layout: row({ gap: 26, align: 'middle' }) }, [
      label({ id: 'curRankLab', styleName: 'nameOnDark', size: 21 }),
      label({ id: 'bestRankLab', styleName: 'nameOnDark', size: 21 }),
      group({ height: 30, layout: row({ gap: 6, align: 'middle' }) }, [
        label({ styleName: 'nameOnDark', size: 21, text: '获赞' }),
        label({ id: 'worshipLab', styleName: 'number', size: 21 }),
      ]),
    ]),
    countdown({ id: 'timeLab', styleName: 'smallOnDark', wraps: false, fits: true, x: 18, y: 30, width: 560, height: 26 }),
    jadeButton({
      id: 'embBtn',
      look: buttonLooks.jadeSmall,
      label: '布阵',
      right: 8,
      y: 4,
      width: 112,
      height: 52,
      touchMargin: 10,
    }),
  ]),
]);

/** The best four of the last tournament, and when the next one is. */
export class WarlordsTopUi extends skinned(ViewUiBase, WarlordsTopSkin) {
  private readonly places = [
    { role: this.roleGroup1, model: this.modelGroup1, likes: this.worshipLab1, praise: this.praiseBtn1 },
    { role: this.roleGroup2, model: this.modelGroup2, likes: this.worshipLab2, praise: this.praiseBtn2 },
    { role: this.roleGroup3, model: this.modelGroup3, likes: this.worshipLab3, praise: this.praiseBtn3 },
    { role: this.roleGroup4, model: this.modelGroup4, likes: this.worshipLab4, praise: this.praiseBtn4 },
  ].map((place) => ({ ...place, figure: place.model.addChild(new PlayerFigure()) }));

  private wasRunning = false;

  private get ctrl(): ContestCtrl {
    return this.m_curCtrl as ContestCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showScenery(this, 'warlords/zy_bg_wzdt.jpg', 'warlords/zy_bg_wzdt_shang.png', 'warlords/zy_bg_wzdt_xia.png');
    this.places.forEach(({ praise, figure }, i) => {
      figure.scale = SIZE;
      figure.room = { from: EDGE - FEET[i].x, to: 720 - EDGE - FEET[i].x };
      this.addClick(praise, () => this.ctrl.like(i + 1));
    });
    this.addClick(this.embBtn, () => this.ctrl.openTeam());
    this.addDataEventListener(WarlordsConst.UPDATE_TOP_EVT, this.showTop, this);
    this.addDataEventListener(WarlordsConst.UPDATE_LIKES_EVT, this.showLikes, this);
    this.wasRunning = this.ctrl.getCurlModel().isRunning;
    this.addDataEventListener(WarlordsConst.UPDATE_STATUS_EVT, this.updateStatus, this);
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.askTop();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    fitScenery(this);
  }

  /** Whoever is best when it has ended takes his place at once. */
  private updateStatus(): void {
    const { isRunning } = this.ctrl.getCurlModel();
    if (this.wasRunning && !isRunning && this.visible) this.ctrl.askTop();
    this.wasRunning = isRunning;
    this.showNext();
  }

  private get best(): readonly ContestTopEntry[] {
    return this.ctrl.getCurlModel().top?.top_list ?? [];
  }

  private showTop(): void {
    const { rank = 0, max_rank = 0, worship = 0 } = this.ctrl.getCurlModel().top ?? {};
    this.places.forEach(({ role, model, figure }, i) => {
      const player = this.best.find(({ pos }) => pos === i + 1);
      role.title.icon = `designation/${this.ctrl.contest.titles[i]}.png`;
      role.noRankImg.visible = role.noRank.visible = !player;
      model.visible = player !== undefined;
      role.nameLab.text = player ? playerName(player) : '';
      if (player) figure.show(figureOf(player.looks));
    });
    this.worshipLab.text = worship;
    this.curRankLab.text = `当前排名：${rank || '未上榜'}`;
    this.bestRankLab.runs = HtmlUtil.parser(`历史最高排名：${GREEN}${max_rank || '无'}</font>`);
    this.showLikes();
    this.showNext();
  }

  private showLikes(): void {
    this.places.forEach(({ likes, praise }, i) => {
      const player = this.best.find(({ pos }) => pos === i + 1);
      if (!player) return;
      likes.text = `${player.worship}赞`;
      praise.visible = true;
      praise.enabled = !player.is_worship;
    });
  }

  private showNext(): void {
    const { contest } = this.ctrl;
    const { isRunning } = this.ctrl.getCurlModel();
    const net = NetMgr.getInstance();
    const now = net.getTime();
    const open = `活动时间：${GREEN}开启中</font>`;
    this.timeLab.halt();
    if (net.getTheServerDay() < contest.firstDay) this.timeLab.text = contest.schedule;
    else if (isRunning && isContestDay(contest, now)) {
      this.timeLab.runs = HtmlUtil.parser(`${contest.runningWords}：${GREEN}开启中</font>`);
    } else {
      this.timeLab.words = (left) => {
        const time = `${Math.floor(left / HOUR)}小时${Math.floor((left % HOUR) / MINUTE)}分钟`;
        return `${contest.schedule}${GREEN}（剩余时间：${time}）</font>`;
      };
      const start = eveningIn(now, contest.daysToShow?.(now) ?? daysUntil(contest, now));
      this.timeLab.run(start - now, () => (this.timeLab.runs = HtmlUtil.parser(open)));
    }
  }
}

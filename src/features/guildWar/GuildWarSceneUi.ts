import { playEffect } from '../../common/global/playEffect';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import {
  backButton,
  closeButton,
  goldButton,
  group,
  helpButton,
  image,
  label,
  panel,
  plaque,
  redDot,
} from '../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../core/kit/scenery';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { column, row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { EGuildWarType, GuildWarConst, ROADS } from './GuildWarConst';
import { FIELD, GuildWarCtrl } from './GuildWarCtrl';
import type { MatchedGuild } from './guildWarMessages';
import { type CityState, type WarCity, warCity } from './WarCity';
import { WAR_RULES } from './warRules';
import { nextWar } from './weekText';

const { noopen, normal, biandui, xingjun, zhandou, jiesu } = EGuildWarType;
const { GUILD_WAR_RED_BIAN_DUI, GUILD_WAR_RED_REWARD_BOX, GUILD_WAR_RED_MO_BAI } = GuildWarConst;

type Road = 1 | 2 | 3;
/** The middles of the roads, and how far a front can be driven to both sides. */
const X = [0, 150, 360, 570];
const MIDDLE = 613;
const HALF = [0, 220, 305, 220];
const CITY = { width: 168, height: 150 };
/** The upper cities leave room for the buttons beside them. */
const UPPER_X = [0, 164, 360, 556];
const UP = [0, 262, 206, 262];
const DOWN = [0, 856, 944, 856];
const MARK = 84;
const CLASH = 1_000_174;
/** The columns that press on behind the front. */
const COLUMNS = [
  { id: 1_000_178, y: 92 },
  { id: 1_000_179, y: -86 },
];
/** Below it the buttons of the peak war and of the declaration stand. */
const BUTTON = { x: 633, y: 301, step: 99 };

const road = <const N extends Road>(n: N) =>
  [
    warCity({ id: `upBtn${n}`, x: UPPER_X[n] - CITY.width / 2, y: UP[n] }),
    warCity({ id: `downBtn${n}`, x: X[n] - CITY.width / 2, y: DOWN[n] }),
  ] as const;
/** The castles between the wars, by their colour; nothing is counted below them. */
const resting = ROADS.flatMap((n) => [
  warCity({ name: 'hong', x: UPPER_X[n] - CITY.width / 2, y: UP[n] }),
  warCity({ name: 'lan', x: X[n] - CITY.width / 2, y: DOWN[n] + 24 }),
]);
/** Where two armies meet. */
const front = <const N extends Road>(n: N) =>
  group(
    {
      id: `fightImg${n}`,
      x: X[n] - MARK / 2,
      y: MIDDLE - MARK / 2,
      width: MARK,
      height: MARK,
      centred: true,
      touchEnabled: true,
    },
    [group({ id: `effect${n}`, x: MARK / 2, y: MARK / 2 })],
  );

const medal = <const Id extends string>(id: Id, source: string, x: number, y: number, red = '') =>
  group({ id, x, y: y - 42, width: 78, height: 83, centred: true, touchEnabled: true }, [
    image({ source }),
    redDot({ follows: red, x: 53, y: -1 }),
  ]);

const line = (caption: string) => label({ styleName: 'bodySmall', size: 21, text: caption });
const value = <const Id extends string>(id: Id) => label({ id, styleName: 'name', size: 22 });

const GuildWarSceneSkin = group({}, [
  ...scenery,
  group({ id: 'field', width: 720, height: 1280, horizontalCenter: 0, verticalCenter: 0 }, [
    group({ id: 'restingGroup', touchChildren: false }, resting),
    ...road(1),
    ...road(2),
    ...road(3),
    front(1),
    front(2),
    front(3),
    group({ id: 'zbTips', horizontalCenter: 0, y: 556, width: 440, height: 112, visible: false }, [
      image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
      group({ left: 0, right: 0, top: 0, bottom: 0, layout: column({ gap: 6, justify: 'middle', align: 'middle' }) }, [
        label({ id: 'jztipsLabel', styleName: 'nameOnDark', size: 28, align: 'center', width: 420 }),
        label({ id: 'hintLabel', styleName: 'bodyOnDark', align: 'center', width: 420 }),
      ]),
    ]),
    image({ id: 'resultTxt', horizontalCenter: 0, y: 520, visible: false }),
    image({ id: 'titleImg', x: 12, y: 200, visible: false }),
    medal('rewardBtn', 'jt_btn_boxes', 9, BUTTON.y, GUILD_WAR_RED_REWARD_BOX),
    medal('zdxyBtn', 'jt_btn_call', BUTTON.x, BUTTON.y),
    medal('jtzBtn', 'jt_btn_peak', BUTTON.x, BUTTON.y, GUILD_WAR_RED_MO_BAI),
    group({ id: 'bianduiGroup', x: 512, y: 1020, width: 204, height: 80, visible: false }, [
      goldButton({ id: 'bianduiBtn', label: '编队' }),
      redDot({ follows: GUILD_WAR_RED_BIAN_DUI, x: 178, y: -4 }),
      image({ id: 'ybdTxt', source: 'jt_pic_placed', x: -70, y: 36, visible: false }),
    ]),
  ]),
  group({ horizontalCenter: 0, top: 0, width: 720, height: 200 }, [
    image({ source: 'panel_dark', horizontalCenter: 0, y: 120, width: 500, height: 72 }),
    group(
      { horizontalCenter: 0, y: 120, width: 500, height: 72, layout: column({ gap: 4, align: 'middle', justify: 'middle' }) },
      [
        label({ id: 'stageLabel', styleName: 'nameOnDark', size: 23, align: 'center', width: 480 }),
        label({ id: 'guildNameLabel', styleName: 'smallOnDark', size: 20, align: 'center', width: 480 }),
      ],
    ),
    helpButton({ id: 'wenhaoBtn', x: 650, y: 132 }),
    backButton({ id: 'closeBtn', x: 12, y: 124 }),
  ]),
  group(
    { id: 'tipsGroup', width: 560, height: 470, horizontalCenter: 0, verticalCenter: 0, touchEnabled: true, visible: false },
    [
      panel({ left: 0, right: 0, top: 24, bottom: 0 }),
      ...plaque({ text: '敌方军团' }),
      closeButton({ id: 'closeTipsBtn', right: 6, top: 16 }),
      label({ id: 'guildName', styleName: 'heading', align: 'center', horizontalCenter: 0, y: 108, width: 480 }),
      group({ x: 64, y: 166, layout: column({ gap: 14 }) }, [
        group({ layout: row({ gap: 12 }) }, [line('团长'), value('roleName')]),
        group({ layout: row({ gap: 12 }) }, [line('人数'), value('roleNum')]),
        group({ layout: row({ gap: 12 }) }, [line('战力'), value('guildPower')]),
      ]),
      image({ source: 'panel_inset', x: 44, y: 300, width: 472, height: 124 }),
      label({ id: 'guildDesc', styleName: 'body', x: 66, y: 320, width: 430 }),
    ],
  ),
]);

/** The battlefield: the player's guild below, its rivals above, and three roads between them. */
export class GuildWarSceneUi extends skinned(ViewUiBase, GuildWarSceneSkin) {
  private readonly war = GuildWarCtrl.getInstance();
  private readonly rivals = [this.upBtn1, this.upBtn2, this.upBtn3];
  private readonly own = [this.downBtn1, this.downBtn2, this.downBtn3];
  private readonly fronts = [
    { mark: this.fightImg1, holder: this.effect1 },
    { mark: this.fightImg2, holder: this.effect2 },
    { mark: this.fightImg3, holder: this.effect3 },
  ];
  private readonly clashes: (AnimationNode | undefined)[] = [];

  constructor() {
    super();
    this.follow(this.war);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { war } = this;
    showScenery(this, FIELD.middle, FIELD.above, FIELD.below);
    ROADS.forEach((line, i) => {
      this.rivals[i].belongsTo('hong', line);
      this.own[i].belongsTo('lan', line);
      this.addClick(this.rivals[i], () => (this.tipsGroup.visible = this.rival !== undefined));
      this.addClick(this.own[i], () => this.openRoad(line));
      this.addClick(this.fronts[i].mark, () => this.openRoad(line));
    });
    for (const [i, city] of (this.restingGroup.children as WarCity[]).entries()) {
      city.belongsTo(city.name as 'hong' | 'lan', ROADS[Math.floor(i / 2)]);
      city.show(undefined, false);
    }
    this.addClick(this.closeTipsBtn, () => (this.tipsGroup.visible = false));
    this.addClick(this.closeBtn, this.onHide);
    this.addClick(this.bianduiBtn, () => war.teams.openWarEmbattle());
    this.addClick(this.zdxyBtn, () => war.openGuildWarNoticeUi());
    this.addClick(this.jtzBtn, () => war.peak.send18106());
    this.addClick(this.rewardBtn, () => war.openRewardBoxUi());
    this.addClick(this.wenhaoBtn, () => TipsCtrl.getInstance().showRules(WAR_RULES));
    this.addDataEventListener(GuildWarConst.CHANGE_GUILD_WAR_STATUS, this.show, this);
    this.addDataEventListener(GuildWarConst.SET_GUILD_WAR_SCENE_DATA, this.show, this);
    this.addDataEventListener(GuildWarConst.SET_ROLE_CIRCUIT_UI_DATA, this.show, this);
    this.addDataEventListener(GuildWarConst.SET_ENEMY_GUILD_INFO, this.showGuilds, this);
    this.show();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    fitScenery(this);
  }

  private get rival(): MatchedGuild | undefined {
    return this.war.isJoin ? this.war.guilds.find((guild) => !this.war.isOwnGuild(guild)) : undefined;
  }

  /** Before the battle one looks at teams, from then on at fights. */
  private openRoad(line: number): void {
    const { war } = this;
    if (war.guideWarStats < zhandou || war.isLunKong) war.lines.openRoleCircuitUi();
    else war.fights.openFightInfoSysUi(line);
  }

  private showGuilds(): void {
    const { rival } = this;
    if (this.guildName.text !== rival?.guild_name) this.tipsGroup.visible = false;
    if (rival) {
      this.guildName.text = rival.guild_name;
      this.roleName.text = rival.leader_name;
      this.roleNum.text = rival.mem_num;
      this.guildPower.text = rival.guild_fc;
      this.guildDesc.text = `军团宣言：${rival.board}`;
    }
    this.show();
  }

  // ---- The phase

  private show(): void {
    const { war } = this;
    const { guideWarStats: status, jiQiang: stage, isLeader } = war;
    const isOpen = war.isJoin && status > noopen;
    this.zdxyBtn.visible = isLeader;
    this.jtzBtn.y = BUTTON.y + (isLeader ? BUTTON.step : 0);
    this.titleImg.visible = isOpen && stage > 0;
    if (stage) this.titleImg.source = `jt_artf_bisai${stage}`;
    this.stageLabel.text = this.phaseText();
    const rival = this.rival ? `敌方军团：${this.rival.guild_name}` : '';
    this.guildNameLabel.text = !isOpen ? '' : war.isLunKong ? '本轮轮空，直接获胜' : rival;
    this.guildNameLabel.includeInLayout = this.guildNameLabel.text !== '';
    const [heading, hint] = this.hint();
    this.zbTips.visible = heading !== '';
    this.jztipsLabel.text = heading;
    this.hintLabel.text = hint;
    this.hintLabel.includeInLayout = hint !== '';
    this.bianduiGroup.visible = isOpen && status === biandui;
    this.ybdTxt.visible = !war.lines.lacksOwn;
    this.showRoads(isOpen);
  }

  private phaseText(): string {
    const { guideWarStats: status, isJoin, isLunKong, starTime } = this.war;
    if (status === noopen) return '军团战尚未开启';
    if (!isJoin) return '很遗憾，本轮军团战无对手可匹配';
    if (status === biandui) return '编队阶段：3:00-19:00';
    if (status === xingjun) return '行军阶段：19:00-20:00';
    if (status === jiesu) return '本次军团战已结束';
    if (status !== zhandou || isLunKong) return '';
    const minutes = Math.ceil((NetMgr.getInstance().getTime() - starTime) / 60);
    return `战斗阶段：已进行了${Math.max(minutes, 0)}分钟`;
  }

  /** What the player can do now, over the middle of the field. */
  private hint(): [heading: string, hint: string] {
    const { guideWarStats: status, isJoin, isLeader } = this.war;
    if (status === noopen) {
      const isNew = NetMgr.getInstance().getTheServerDay() < 3;
      return isNew
        ? ['开服3天后，每周一、三、五开启', '']
        : ['军团战每周一、三、五开启', nextWar(NetMgr.getInstance().getTime())];
    }
    if (!isJoin) return ['', ''];
    if (status === biandui) return ['20:00开战', '请在19点前派出队伍'];
    if (status === xingjun) return ['20:00开战', isLeader ? '点击我方城池，调整各路队伍' : '团长正在调兵'];
    return ['', ''];
  }

  // ---- The roads

  private stateOf(isOwn: boolean, line: number): CityState | undefined {
    const { war } = this;
    // Nothing runs: what was counted last is over.
    if (war.guideWarStats === normal) return undefined;
    if (war.guideWarStats < zhandou) {
      const count = war.counts.find(({ line_id }) => line_id === line)?.total_num;
      return isOwn && count !== undefined ? { left: count, total: count, isFallen: false } : undefined;
    }
    const road = war.fronts.find((one) => war.isOwnGuild(one) === isOwn)?.line_list.find(({ line_id }) => line_id === line);
    return road && { left: road.left_num, total: road.total_num, isFallen: road.result === -1 };
  }

  private showRoads(isOpen: boolean): void {
    const { war } = this;
    const isBattle = war.guideWarStats >= zhandou;
    const lost = { own: 0, rival: 0 };
    this.restingGroup.visible = !isOpen;
    ROADS.forEach((line, i) => {
      const [own, rival] = [this.stateOf(true, line), this.stateOf(false, line)];
      lost.own += Number(own?.isFallen ?? false);
      lost.rival += Number(rival?.isFallen ?? false);
      this.own[i].visible = isOpen;
      this.rivals[i].visible = isOpen && !war.isLunKong;
      this.own[i].show(own, isBattle);
      this.own[i].ownFlag.visible = war.lines.on(line).some((team) => war.lines.isOwn(team));
      this.rivals[i].show(rival, isBattle);
      this.showFront(i, isOpen && isBattle && !war.isLunKong ? own : undefined, rival);
    });
    const isOver = isOpen && war.guideWarStats === jiesu;
    this.resultTxt.visible = isOver && Math.max(lost.own, lost.rival) > 1;
    if (this.resultTxt.visible) this.resultTxt.source = lost.rival > 1 ? 'jt_pic_as' : 'jt_pic_ab';
  }

  /** Whoever has more teams drives the front on, by the share of the others that has fallen. */
  private showFront(index: number, own: CityState | undefined, rival: CityState | undefined): void {
    const { mark, holder } = this.fronts[index];
    mark.visible = Boolean(own?.left && rival?.left);
    if (!mark.visible || !own || !rival) return;
    const half = HALF[index + 1];
    const fallen = ({ left, total }: CityState) => half - (left / total) * half;
    const way = own.left > rival.left ? -fallen(rival) : own.left < rival.left ? fallen(own) : 0;
    mark.y = MIDDLE + way;
    if (this.clashes[index]) return;
    for (const { id, y } of COLUMNS) playEffect(holder, id, { count: -1, y });
    this.clashes[index] = playEffect(holder, CLASH, { count: -1 });
  }
}

import { BUTTONS, TeamEditorUi } from '../../battle/formation/TeamEditorUi';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { goldButton, group, image, jadeButton, label, toggle } from '../../core/kit/elements';
import { column } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { heroRow, inRows } from '../../player/heroes/heroRow';
import { EWayType } from '../../player/tips/TipsConst';
import { EGuildWarTeamType, GuildWarConst, ROAD_NAMES, ROADS } from './GuildWarConst';
import { GuildWarCtrl } from './GuildWarCtrl';

const ABREAST = 6;
const { duiwu1, duiwu2 } = EGuildWarTeamType;

class WarHeroRow extends heroRow<HeroRecord>(
  EWayType.warEmbattle,
  (slot, hero) => slot.setSelect(GuildWarCtrl.getInstance().teams.isEmbattleChoice(hero)),
  ABREAST,
) {}

/** Beside the kingdoms. */
const tab = { look: buttonLooks.tab, width: 96, height: 60, y: 16 };
const road = <const N extends 1 | 2 | 3>(n: N) => jadeButton({ id: `lenBtn${n}`, label: ROAD_NAMES[n], width: 160 });

const GuildWarEmbattleSkin = group({}, [
  toggle({ id: 'teamBtn1', ...tab, label: '队伍一', x: 506 }),
  toggle({ id: 'teamBtn2', ...tab, label: '队伍二', x: 606 }),
  label({ id: 'czTips', text: '还没有可以出战的武将', align: 'center', horizontalCenter: 0, y: 210, width: 500, visible: false }),
  // Above the paper: notices run over its foot.
  label({ styleName: 'nameOnPicture', size: 19, text: '武将达到80级才能出战', right: 14, y: -32 }),
  jadeButton({ id: 'changeLineBtn', horizontalCenter: -140, bottom: BUTTONS, width: 240 }),
  goldButton({ id: 'saveBtn', label: '保存', horizontalCenter: 140, bottom: BUTTONS }),
  group({ id: 'changeLineGroup', horizontalCenter: -140, bottom: BUTTONS + 76, width: 200, height: 176, visible: false }, [
    image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0, touchEnabled: true }),
    group({ left: 0, right: 0, top: 0, bottom: 0, layout: column({ gap: 6, align: 'middle', justify: 'middle' }) }, [
      road(1),
      road(2),
      road(3),
    ]),
  ]),
]);

/** Arranges the player's team for the war, and where guilds of all servers meet a second one. */
export class GuildWarEmbattleUi extends skinned(TeamEditorUi, GuildWarEmbattleSkin) {
  protected readonly team = GuildWarCtrl.getInstance().teams;
  private readonly roads = [this.lenBtn1, this.lenBtn2, this.lenBtn3];

  constructor() {
    super();
    this.follow(GuildWarCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { team } = this;
    this.goodsList.itemRenderer = WarHeroRow;
    this.addClick(this.saveBtn, () => team.send18111());
    this.addClick(this.changeLineBtn, () => (this.changeLineGroup.visible = !this.changeLineGroup.visible));
    this.roads.forEach((one, i) =>
      this.addClick(one, () => {
        team.changeLine(ROADS[i]);
        this.showTeam();
      }),
    );
    this.addClick(this.teamBtn1, () => team.changeTeam(duiwu1));
    this.addClick(this.teamBtn2, () => team.changeTeam(duiwu2));
    this.addDataEventListener(GuildWarConst.SET_GUILD_WAR_BATTLE, this.showTeam, this);
    this.addDataEventListener(GuildWarConst.ADD_GUILD_WAR_EMBATTLE_HERO, this.fly, this);
    this.addDataEventListener(GuildWarConst.DEL_GUILD_WAR_EMBATTLE_HERO, this.showTeam, this);
    this.typeGroup.whenChosen((realm) => {
      const heroes = team.getHeroDataByRealm(realm);
      this.czTips.visible = !heroes.length;
      this.goodsList.show(inRows(heroes, ABREAST));
    });
    this.showTeam();
  }

  protected override showTeam(): void {
    super.showTeam();
    const { type, line } = this.team;
    this.teamBtn1.visible = this.teamBtn2.visible = GuildWarCtrl.getInstance().isCls;
    this.teamBtn1.selected = type === duiwu1;
    this.teamBtn2.selected = type === duiwu2;
    this.changeLineBtn.label = `当前：${ROAD_NAMES[line]}`;
    this.changeLineGroup.visible = false;
    this.roads.forEach((one, i) => (one.visible = one.includeInLayout = ROADS[i] !== line));
  }
}

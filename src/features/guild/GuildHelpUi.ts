import { glow } from '../../common/global/Glow';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, label, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import type { TabData } from '../../core/views/TabData';
import { UiTabRenderer5 } from '../../core/views/UiTabRenderers';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { skinned } from '../../engine/ui/skin';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { GuildConst } from './GuildConst';
import { GuildCtrl } from './GuildCtrl';
import { GuildHelpItemUi } from './GuildHelpItemUi';
import { helpPlace } from './HelpPlace';

const WIDTH = 660;
const BOX_LIGHT = 1_000_048;
const BOX = { width: 150, height: 130 };
const TABS = ['我的求助', '军团援助'];

const GuildHelpSkin = group({}, [
  group({ id: 'group', width: WIDTH, height: 880, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('军团援助'),
    list({ id: 'tabList', itemRenderer: UiTabRenderer5, virtual: false, layout: { direction: 'across' }, x: 190, y: 92 }),
    group({ id: 'myHelpGroup', width: WIDTH, height: 880, visible: false }, [
      helpPlace({ id: 'place1', slotNumber: 1, x: 36, y: 182 }),
      helpPlace({ id: 'place2', slotNumber: 2, x: 340, y: 182 }),
      group({ id: 'boxGroup', ...BOX, horizontalCenter: 0, y: 580, centred: true, touchEnabled: true }, [
        image({ id: 'boxImg', ...BOX }),
        glow({ id: 'boxLight', effect: BOX_LIGHT, horizontalCenter: 0, verticalCenter: 0 }),
      ]),
      label({ id: 'todayNumLab', styleName: 'name', horizontalCenter: 0, y: 718 }),
      goldButton({ id: 'sendHelpBtn', label: '发布求援', horizontalCenter: 0, y: 768, width: 240 }),
    ]),
    group({ id: 'guildHelpGroup', width: WIDTH, height: 880, visible: false }, [
      scroller({ id: 'content0', x: 30, width: WIDTH - 60, top: 180, bottom: 92 }, [
        list({ id: 'guildList0', itemRenderer: GuildHelpItemUi, layout: { gap: 4 } }),
      ]),
      emptyHint({ id: 'hint', text: '暂时没有人求援', horizontalCenter: 0, verticalCenter: 0 }),
      label({ id: 'helpNumDescLab', styleName: 'name', align: 'right', x: 130, y: 812, width: 230 }),
      label({ id: 'helpNumLab', styleName: 'name', colour: '#448822', x: 366, y: 812 }),
    ]),
  ]),
]);

/** The player asks for fragments, and helps others to theirs. */
export class GuildHelpUi extends skinned(dialog(GuildCtrl), GuildHelpSkin) {
  private get help() {
    return GuildCtrl.getInstance().help;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.boxGroup, () => {
      if (this.help.canOpenBox) this.help.send18044Msg();
      else ViewMgr.getInstance().showView(ViewConst.guildHelpAwardUi);
    });
    this.addClick(this.sendHelpBtn, () => this.help.callForHelp());
    this.sendHelpBtn.refusedWhen = () => this.help.callRefusal !== undefined;
    this.addDataEventListener(GuildConst.SCMD_18040, this.update, this);
  }

  override onShow(): void {
    super.onShow();
    this.help.send18040Msg();
  }

  private update(): void {
    const { help } = this;
    const reds = [help.hasNews, help.canHelp];
    this.tabList.refresh(
      TABS.map((tabName, i): TabData => ({
        tabName,
        isSelect: i === help.guild_help_index,
        isVisible: true,
        isRedVisible: reds[i],
        clickCb: () => {
          help.guild_help_index = i;
          this.update();
        },
      })),
    );
    const isOwn = help.guild_help_index === 0;
    this.myHelpGroup.visible = isOwn;
    this.guildHelpGroup.visible = !isOwn;
    if (isOwn) this.showOwn();
    else this.showOthers();
  }

  private showOwn(): void {
    const { help } = this;
    for (const place of [this.place1, this.place2]) place.update();
    this.boxImg.source = help.state?.is_final_reward ? 'jt_icon_baoxiang2' : 'jt_icon_baoxiang1';
    this.boxLight.isLit = help.canOpenBox;
    this.boxImg.visible = !this.boxLight.isLit;
    this.todayNumLab.text = `今日已完成求援次数(${help.completed}/${help.places})`;
  }

  private showOthers(): void {
    const { state } = this.help;
    if (!state) return;
    const { count, max_count, vip_count, max_vip_count } = state;
    this.guildList0.refresh(state.list, (one, other) => one.id.isEqual(other.id) && one.pos === other.pos);
    this.hint.showWhen(!state.list.length);
    const isFree = count < max_count;
    this.helpNumDescLab.text = isFree ? '免费援助次数：' : '元宝援助次数：';
    this.helpNumLab.text = isFree ? `${max_count - count}/${max_count}` : `${max_vip_count - vip_count}/${max_vip_count}`;
  }
}

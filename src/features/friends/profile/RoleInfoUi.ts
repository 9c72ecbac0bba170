/*
 * Draws another player's profile and offers what can be done with that player. childrenCreated
 * wires the buttons and listens for the profile; when it comes, update keeps it and fills the
 * head, the texts, the line-up, the buttons and the row of beasts. The kept player is what a later
 * tap acts on. The same panel can take a new profile at any time, so update and its helpers set
 * both the shown and the hidden state.
 */
import { FightCtrl } from '../../../battle/FightCtrl';
import { closeButton, goldButton, group, image, jadeButton, label, list, panel, redButton } from '../../../core/kit/elements';
import { dialog } from '../../../core/views/DialogUi';
import { escapeMarkup } from '../../../engine/text/markup';
import type { Button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { ChatCtrl } from '../../chat/ChatCtrl';
import { FriendConst, friendRelationType } from '../FriendConst';
import { FriendCtrl } from '../FriendCtrl';
import { AlertCtrl } from '../../../common/alert/AlertCtrl';
import { alertType } from '../../../common/alert/AlertConst';
import { EFunOpenLevel } from '../../../common/global/GlobalConst';
import { ChatChannel } from '../../../player/chat/MsgEumn';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { goodsCell } from '../../../player/widgets/goodsCell';
import { headCell } from '../../../player/widgets/headCell';
import { HeadSlot } from '../../../player/widgets/HeadSlot';
import { ItemSlot } from '../../../player/widgets/ItemSlot';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import type { RoleInfoHeadData } from './RoleInfoHeadData';
import { RoleInfoUiItemRenderer } from './RoleInfoUiItemRenderer';

/** The panel grows when the player is far enough to have divine beasts. */
const LAYOUT = { withBeasts: { beasts: 663, buttons: 848, height: 930 }, plain: { beasts: 0, buttons: 694, height: 778 } };
const WIDTH = 680;
const TOP = 30;
/**
 * The cells start 104 apart, so the sixth one stands at x 520 within its group.
 */
const BEAST = { step: 104, scale: 0.84 };

/**
 * N keeps the number as a literal type, so the ids come out as item0 to item5 and the class can
 * name those cells as typed fields.
 */
const beastCell = <const N extends 0 | 1 | 2 | 3 | 4 | 5>(n: N) =>
  goodsCell({ id: `item${n}`, x: n * BEAST.step, scale: BEAST.scale });
const infoLine = { styleName: 'body', wraps: false, fits: true, height: 28 } as const;

/**
 * The height of bgImg and the y of shenqiGroup and btnGroup are left out here, because showBeasts
 * sets them from LAYOUT with each profile.
 */
const RoleInfoUiSkin = group({}, [
  group({ id: 'panelGroup', width: WIDTH, horizontalCenter: 0, verticalCenter: 0 }, [
    panel({ id: 'bgImg', y: TOP, width: WIDTH }),
    image({ source: 'plaque_title', horizontalCenter: 0, y: 4, width: 300 }),
    label({ styleName: 'title', size: 36, letterSpacing: 2, text: '玩家信息', horizontalCenter: 0, y: 16 }),
    headCell({ id: 'head', x: 50, y: 98, scale: 0.8 }),
    label({ id: 'roleName', styleName: 'heading', wraps: false, fits: true, x: 160, y: 88, width: 400, height: 36 }),
    label({ text: '战力', styleName: 'bodySmall', x: 160, y: 130 }),
    label({ id: 'powerLabel', ...infoLine, x: 208, y: 127, width: 350 }),
    label({ text: '军团', styleName: 'bodySmall', x: 160, y: 162 }),
    label({ id: 'guildName', ...infoLine, x: 208, y: 159, width: 350 }),
    list({
      id: 'itemList',
      horizontalCenter: 0,
      y: 200,
      layout: { abreast: 3, gap: 6, gapAbreast: 40 },
      itemRenderer: RoleInfoUiItemRenderer,
    }),
    group({ id: 'shenqiGroup', width: WIDTH, height: 170 }, [
      label({ text: '神器', styleName: 'name', x: 40, y: 10 }),
      group({ id: 'shenqiItemGroup', x: 32, y: 52 }, [
        beastCell(0),
        beastCell(1),
        beastCell(2),
        beastCell(3),
        beastCell(4),
        beastCell(5),
      ]),
    ]),
    group({ id: 'btnGroup', width: WIDTH, height: 72, layout: row({ gap: 16, justify: 'middle' }) }, [
      goldButton({ id: 'jiahaoyouBtn', label: '加好友', width: 190 }),
      jadeButton({ id: 'siliaoBtn', label: '删除好友', width: 190 }),
      jadeButton({ id: 'laheiBtn', label: '加黑名单', width: 190 }),
      jadeButton({ id: 'jiechulahei', label: '黑名单', width: 190 }),
      redButton({ id: 'qiecuoBtn', label: '切磋', width: 190 }),
    ]),
    closeButton({ id: 'closeBtn', right: 6, y: 22 }),
  ]),
]);

/** Another player: who they are, whom they lead, and what one can do with them. */
export class RoleInfoUi extends skinned(dialog(RoleCtrl, { isMainDown: false, grows: false, isDark: true }), RoleInfoUiSkin) {
  /**
   * The profile shown last; undefined until the first one has arrived.
   */
  private player: RoleInfoHeadData | undefined;
  private headSlot: HeadSlot | undefined;
  /**
   * Made when the first player with enough levels is shown, then used again for later ones.
   */
  private beasts: ItemSlot[] | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Must exist before the listener below is added, since update relies on it without a check.
    this.headSlot = new HeadSlot(this.head, true);
    const friends = FriendCtrl.getInstance();
    this.addAction(this.jiahaoyouBtn, ({ id, platform, zone_id }) => friends.send11804Msg(id, platform, zone_id));
    this.addAction(this.siliaoBtn, (player) => friends.askToPart(player));
    this.addAction(this.laheiBtn, (player) => this.askToBlacklist(player));
    this.addAction(this.jiechulahei, ({ id, platform, zone_id }) => friends.send11807Msg(id, platform, zone_id));
    // Asked at each tap and not once here, because the state of the fight may have changed by
    // then.
    const mayFight = () => FightCtrl.getInstance().isReadyOrSaysSo();
    this.addAction(this.qiecuoBtn, ({ id }) => friends.send14030Msg(id), mayFight);
    this.addDataEventListener(FriendConst.SET_ROLE_INFO_HEAD_DATA, this.update, this);
  }

  /** Every button closes the panel, unless it is refused; what it does concerns the player who was shown. */
  private addAction(button: Button, act: (player: RoleInfoHeadData) => void, mayAct = () => true): void {
    this.addClick(button, () => {
      // Taken before the panel closes, so the action keeps its player even if the field changes
      // meanwhile.
      const { player } = this;
      // Checked before the closing, so a refused tap leaves the panel open.
      if (!mayAct()) return;
      FriendCtrl.getInstance().closeRoleInfoUi();
      // A tap before the first profile has arrived closes the panel and does nothing else.
      if (player) act(player);
    });
  }

  /**
   * The callback holds the id, platform and zone of this player, so the answer concerns the right
   * one although the panel is already closed. The question is read as markup, so the name is
   * escaped: "a <b>" goes in as "a &lt;b&gt;".
   */
  private askToBlacklist({ id, platform, zone_id, name }: RoleInfoHeadData): void {
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      title: '添加黑名单',
      str: `是否将${escapeMarkup(name)}添加到黑名单？`,
      backFun: () => FriendCtrl.getInstance().send11806Msg(id, platform, zone_id),
    });
  }

  private update(player: RoleInfoHeadData): void {
    this.player = player;
    const { name, fc, guild, friendType, id, lev, looks, hero_list, godAnimalList } = player;
    this.roleName.text = name;
    this.powerLabel.text = fc;
    this.guildName.text = guild || '暂无';
    this.headSlot!.updateData({ id, level: lev, looks });
    this.itemList.show(hero_list);
    this.offerFor(friendType);
    this.showBeasts(lev, godAnimalList);
  }

  /**
   * A friend can be removed or blacklisted, a blacklisted player befriended or taken off the list,
   * and a stranger befriended or blacklisted. The button for a spar is not touched here and stays
   * in each case.
   */
  private offerFor(relation: friendRelationType): void {
    const { friend, black } = friendRelationType;
    const chat = ChatCtrl.getInstance().getCurlModel();
    // Nobody makes friends across servers.
    const isAbroad = chat.viewIsOpen && chat.curChannel === ChatChannel.MixWorld;
    // Leaving the layout together with the view lets the row close up; a button that was merely
    // invisible would keep its gap.
    const offer = (button: Button, offered: boolean) => (button.visible = button.includeInLayout = offered && !isAbroad);
    offer(this.jiahaoyouBtn, relation !== friend);
    offer(this.siliaoBtn, relation === friend);
    offer(this.laheiBtn, relation !== black);
    offer(this.jiechulahei, relation === black);
  }

  /**
   * Moves the buttons and the lower edge to suit the level, then fills the row. At level 79 the
   * row is hidden and the panel is 778 high; at 80 it is shown and the height is 930.
   */
  private showBeasts(level: number, beasts: RoleInfoHeadData['godAnimalList']): void {
    const hasBeasts = level >= EFunOpenLevel.godAnimal;
    const layout = hasBeasts ? LAYOUT.withBeasts : LAYOUT.plain;
    this.shenqiGroup.visible = hasBeasts;
    this.shenqiGroup.y = layout.beasts;
    this.btnGroup.y = layout.buttons;
    this.bgImg.height = layout.height;
    // The cells keep their old content while the row is hidden; they are reset before they are
    // shown again.
    if (!hasBeasts) return;
    const cells = [this.item0, this.item1, this.item2, this.item3, this.item4, this.item5];
    this.beasts ??= cells.map((cell) => new ItemSlot(cell, true));
    // Runs over the six slots and not over the beasts, so missing beasts leave empty cells and a
    // seventh beast would not be drawn.
    this.beasts.forEach((slot, i) => {
      const beast = beasts[i];
      // Clears what the player before has left, also in a cell that stays empty now.
      slot.resetView();
      if (beast) {
        slot.updateData([], PropsCtrl.getInstance().getItemDataConfigByBaseId(beast.base_id));
        slot.setStarNum(beast.star);
        slot.setLevStr(beast.lev);
      }
      slot.isVisible = true;
    });
  }
}

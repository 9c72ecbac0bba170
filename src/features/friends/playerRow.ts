import { button, group, image, jadeButton, label, remoteIcon } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import type { Button } from '../../engine/ui/Button';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { int64 } from '../../net/int64';
import { officeNameStyle, officeOf } from '../../player/looks/playerLooks';
import { headCell } from '../../player/widgets/headCell';
import { type HeadRecord, HeadSlot } from '../../player/widgets/HeadSlot';
import { FriendCtrl } from './FriendCtrl';

/** What all players of the window's lists have in common. */
export interface ListedPlayer extends HeadRecord {
  id: int64;
  name: string;
  guild: string;
  fc: number;
  /** 1 while he plays. */
  online: number;
  /** Not told of everybody. */
  online_time?: number;
}

/** What the player can do with the other one: a button without an act only tells that it is done. */
interface Offer {
  label: string;
  act?: () => void;
}

interface Offers {
  left?: Offer | undefined;
  right?: Offer | undefined;
  /** Talks to him alone. */
  talk?: (() => void) | undefined;
}

const HEIGHT = 138;
const line = { wraps: false, fits: true, x: 142, width: 240, height: 28 } as const;

const PlayerRowSkin = group({ width: 672, height: HEIGHT }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 4 }),
  headCell({ id: 'headItem', x: 30, y: 26, scale: 0.9 }),
  group({ x: 142, y: 14, layout: row({ gap: 6, align: 'middle' }) }, [
    remoteIcon({ id: 'officeImg', width: 66, height: 30 }),
    label({ id: 'nameLabel', wraps: false, fits: true, width: 178, height: 32 }),
  ]),
  label({ id: 'powerLabel', ...line, styleName: 'body', y: 54 }),
  label({ id: 'jutuanLabel', ...line, styleName: 'bodySmall', y: 88 }),
  label({ id: 'timeLabel', align: 'right', wraps: false, right: 22, y: 16 }),
  button({ id: 'siliaoBtn', look: { up: 'main_btn_chat' }, x: 470, y: 5, width: 54, height: 45, touchMargin: 8, visible: false }),
  group({ x: 392, y: 50, width: 262, height: 72, layout: row({ gap: 6, justify: 'end' }) }, [
    jadeButton({ id: 'leftBtn', width: 128 }),
    jadeButton({ id: 'rightBtn', width: 128 }),
  ]),
]);

/**
 * The row of one of the window's lists: `playerRow<Applicant>((player) => ({ right: { label: '同意', act: () => accept(player) } }))`.
 */
export const playerRow = <Player extends ListedPlayer>(offersFor: (player: Player) => Offers) =>
  class extends skinned(ItemRenderer<Player>, PlayerRowSkin) {
    private readonly head = new HeadSlot(this.headItem);
    private offers: Offers = {};

    protected override childrenCreated(): void {
      super.childrenCreated();
      for (const side of ['left', 'right'] as const) {
        const button = this[`${side}Btn`];
        CommonUtils.regUiClickEffect(button);
        button.addEventListener(Touch.tap, () => this.offers[side]?.act?.());
      }
      CommonUtils.regUiClickEffect(this.siliaoBtn);
      this.siliaoBtn.addEventListener(Touch.tap, () => this.offers.talk?.());
    }

    protected override dataChanged(): void {
      const { data: player } = this;
      if (!player) return;
      const { name, guild, fc, online, online_time, looks = [] } = player;
      this.head.updateData(player);
      const office = officeOf(looks);
      this.officeImg.icon = `office/${office}.png`;
      this.nameLabel.styleName = officeNameStyle(office, 'onPaper');
      this.nameLabel.text = name;
      this.powerLabel.text = `战力：${fc}`;
      this.jutuanLabel.text = `军团：${guild || '无'}`;
      const away = online_time === undefined ? '离线' : FriendCtrl.getInstance().getFriendLeaveTime(online_time);
      this.timeLabel.styleName = online ? 'newfontStyle19' : 'newfontStyle55';
      this.timeLabel.text = online ? '在线' : away;
      this.offers = offersFor(player);
      this.offer(this.leftBtn, this.offers.left);
      this.offer(this.rightBtn, this.offers.right);
      this.siliaoBtn.visible = this.offers.talk !== undefined;
    }

    private offer(button: Button, offer: Offer | undefined): void {
      button.visible = button.includeInLayout = offer !== undefined;
      button.enabled = offer?.act !== undefined;
      button.label = offer?.label ?? '';
    }
  };

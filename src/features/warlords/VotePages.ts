import { buttonLooks } from '../../core/kit/buttonLooks';
import { group, image, jadeButton, label, list, remoteIcon, scroller } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Touch } from '../../engine/events/TouchEvent';
import type { Button } from '../../engine/ui/Button';
import { Group } from '../../engine/ui/Group';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { column, row } from '../../engine/ui/layouts';
import type { RendererClass } from '../../engine/ui/List';
import { element, skinned } from '../../engine/ui/skin';
import { officeNameStyle, officeOf } from '../../player/looks/playerLooks';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { EVote, WarlordsKfConst } from './WarlordsKfConst';
import { WarlordsKfCtrl } from './WarlordsKfCtrl';
import type { KfGuessRoleEntry, KfGuessServerEntry } from './warlordsKfMessages';

const WIDTH = 632;
/** What the window has for its pages. */
export const ROOM = { width: WIDTH, height: 780 };

const voteButton = () =>
  jadeButton({ id: 'surpportBtn', look: buttonLooks.jadeSmall, right: 18, y: 46, width: 118, height: 54, touchMargin: 8 });
/** How many have chosen it, above the button. */
const voteCount = () =>
  group({ right: 18, y: 12, width: 118, height: 30, layout: row({ gap: 4, align: 'middle', justify: 'middle' }) }, [
    label({ id: 'numLab', styleName: 'warning', size: 23 }),
    label({ styleName: 'bodySmall', text: '票' }),
  ]);

function tapped(button: Button, vote: () => void): void {
  CommonUtils.regUiClickEffect(button);
  button.addEventListener(Touch.tap, vote);
  button.refusedWhen = () => !WarlordsKfCtrl.getInstance().getCurlModel().takesVotes;
}

/** Once the player has voted only his choice keeps its button, and that says so. */
function showButton(button: Button, vote: EVote, isOwn: boolean): void {
  const [open, done] = vote === EVote.lastServer ? ['踩一脚', '已踩'] : ['支持', '已支持'];
  button.label = isOwn ? done : open;
  button.enabled = !isOwn;
  button.visible = isOwn || !WarlordsKfCtrl.getInstance().getCurlModel().hasVoted(vote);
}

// ---- Champions

const WarlordsKfGuessItemSkin1 = group({ width: WIDTH, height: 116 }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  headCell({ id: 'item', x: 20, y: 21, scale: 0.8 }),
  group({ x: 124, top: 0, bottom: 4, layout: column({ gap: 6, justify: 'middle' }) }, [
    group({ layout: row({ gap: 5, align: 'middle' }) }, [
      label({ id: 'serverLab', styleName: 'warning', size: 21 }),
      remoteIcon({ id: 'officeImg', width: 66, height: 30 }),
      label({ id: 'nameLab', styleName: 'name', wraps: false, fits: true, width: 190 }),
    ]),
    label({ id: 'fightLab', styleName: 'body', size: 21 }),
  ]),
  voteCount(),
  voteButton(),
]);

class WarlordsKfGuessItem1 extends skinned(ItemRenderer<KfGuessRoleEntry>, WarlordsKfGuessItemSkin1) {
  private readonly head = new HeadSlot(this.item);

  constructor() {
    super();
    tapped(this.surpportBtn, () => this.data && WarlordsKfCtrl.getInstance().voteFor(this.data.role_id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { role_id, zone_id, name, lev, looks, fc, vote, is_vote } = this.data;
    this.serverLab.text = `S${zone_id}`;
    this.officeImg.icon = `office/${officeOf(looks)}.png`;
    this.nameLab.styleName = officeNameStyle(officeOf(looks), 'onPaper');
    this.nameLab.text = name;
    this.fightLab.text = `战力 : ${fc}`;
    this.numLab.text = vote;
    this.head.updateData({ role_id, lev, looks });
    showButton(this.surpportBtn, EVote.champion, is_vote !== 0);
  }
}

// ---- Servers

const PlayerCardSkin = group({ width: 146, height: 150 }, [
  headCell({ id: 'item', x: 29, y: 0, scale: 0.88 }),
  group({ y: 92, height: 26, horizontalCenter: 0, layout: row({ gap: 2, align: 'middle' }) }, [
    remoteIcon({ id: 'officeImg', width: 44, height: 20 }),
    label({ id: 'nameLab', styleName: 'name', size: 17, wraps: false, fits: true, width: 98 }),
  ]),
  label({ id: 'fightLab', styleName: 'bodySmall', size: 17, horizontalCenter: 0, y: 120 }),
]);

/** One of a server's four. */
class PlayerCard extends skinned(Group, PlayerCardSkin) {
  private readonly head = new HeadSlot(this.item);

  show({ role_id, name, lev, looks, fc }: KfGuessServerEntry['roles'][0]): void {
    this.officeImg.icon = `office/${officeOf(looks)}.png`;
    this.nameLab.styleName = officeNameStyle(officeOf(looks), 'onPaper');
    this.nameLab.text = name;
    this.fightLab.text = `战力:${fc}`;
    this.head.updateData({ role_id, lev, looks });
  }
}

const card = element(PlayerCard);

const WarlordsKfGuessItemSkin2 = group({ width: WIDTH, height: 272 }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  label({ id: 'serverLab', styleName: 'heading', size: 34, x: 26, y: 18 }),
  label({ id: 'totalFightLab', styleName: 'body', size: 21, x: 26, y: 64 }),
  voteCount(),
  voteButton(),
  card({ id: 'itemGp0', x: 18, y: 110 }),
  card({ id: 'itemGp1', x: 168, y: 110 }),
  card({ id: 'itemGp2', x: 318, y: 110 }),
  card({ id: 'itemGp3', x: 468, y: 110 }),
]);

const serverRow = (vote: EVote.firstServer | EVote.lastServer) =>
  class extends skinned(ItemRenderer<KfGuessServerEntry>, WarlordsKfGuessItemSkin2) {
    private readonly cards = [this.itemGp0, this.itemGp1, this.itemGp2, this.itemGp3];

    constructor() {
      super();
      tapped(this.surpportBtn, () => this.data && WarlordsKfCtrl.getInstance().voteServer(vote, this.data.zone_aid));
    }

    protected override dataChanged(): void {
      if (!this.data) return;
      const { zone_id, fc, vote: count, is_vote, roles } = this.data;
      this.serverLab.text = `S${zone_id}`;
      this.totalFightLab.text = `总战力 : ${fc}`;
      this.numLab.text = count;
      this.cards.forEach((one, i) => {
        one.visible = i < roles.length;
        if (roles[i]) one.show(roles[i]);
      });
      showButton(this.surpportBtn, vote, is_vote !== 0);
    }
  };

const WarlordsKfGuessItem2 = serverRow(EVote.firstServer);
const WarlordsKfGuessItem3 = serverRow(EVote.lastServer);

// ---- Pages

const WarlordsKfGuessPageSkin = group({}, [
  scroller({ id: 'content', left: 0, right: 0, top: 0, bottom: 0 }, [list({ id: 'list', layout: { gap: 8 } })]),
  emptyHint({ id: 'noneLab', text: '周四22点后公布参赛名单', horizontalCenter: 0, verticalCenter: 0 }),
]);

/** All who can be voted for, with the votes that they have. */
abstract class VotePage<Entry> extends skinned(ViewUiBase, WarlordsKfGuessPageSkin) {
  protected abstract readonly vote: EVote;
  protected abstract readonly rows: RendererClass<Entry>;
  private readonly ctrl = WarlordsKfCtrl.getInstance();

  protected abstract get candidates(): readonly Entry[];

  protected get model() {
    return this.ctrl.getCurlModel();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = this.rows as RendererClass<unknown>;
    this.addDataEventListener(WarlordsKfConst.UPDATE_VOTES_EVT, (vote) => vote === this.vote && this.showVotes(), this);
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.askVotes(this.vote);
  }

  /** Whatever the screen has. */
  override resize(): void {
    super.resize(ROOM.width, ROOM.height);
  }

  private showVotes(): void {
    this.list.refresh(this.candidates);
    this.noneLab.showWhen(!this.candidates.length);
  }
}

export class WarlordsKfGuessPage1 extends VotePage<KfGuessRoleEntry> {
  protected readonly vote = EVote.champion;
  protected readonly rows = WarlordsKfGuessItem1;
  protected get candidates() {
    return this.model.champions?.list ?? [];
  }
}

export class WarlordsKfGuessPage2 extends VotePage<KfGuessServerEntry> {
  protected readonly vote = EVote.firstServer;
  protected readonly rows = WarlordsKfGuessItem2;
  protected get candidates() {
    return this.model.firstServers?.list ?? [];
  }
}

export class WarlordsKfGuessPage3 extends VotePage<KfGuessServerEntry> {
  protected readonly vote = EVote.lastServer;
  protected readonly rows = WarlordsKfGuessItem3;
  protected get candidates() {
    return this.model.lastServers?.list ?? [];
  }
}

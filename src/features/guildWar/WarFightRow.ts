import { glow } from '../../common/global/Glow';
import { group, image, label } from '../../core/kit/elements';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { element, skinned } from '../../engine/ui/skin';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { EFightState, type WarFight } from './GuildWarConst';
import { GuildWarCtrl } from './GuildWarCtrl';

const CROSSED_BLADES = 1_000_069;
const RESULTS: Readonly<Record<number, string>> = { 1: 'lt_icon_1sheng', [-1]: 'lt_icon_2bai' };
const WIDTH = 624;
const MIDDLE = WIDTH / 2;
const NAME = { styleName: 'name', size: 22, align: 'center', wraps: false, fits: true, y: 42, width: 118, height: 30 } as const;

const WarFightSkin = group({ width: WIDTH, height: 114 }, [
  image({ id: 'bgImg', left: 0, right: 0, top: 0, bottom: 0 }),
  headCell({ id: 'leftHead', x: 66, y: 15, scale: 0.8, touchEnabled: false, touchChildren: false }),
  headCell({ id: 'rightHead', x: WIDTH - 146, y: 15, scale: 0.8, touchEnabled: false, touchChildren: false }),
  image({ id: 'leftIcon', x: 8, y: 26 }),
  image({ id: 'rightIcon', x: WIDTH - 66, y: 26 }),
  label({ id: 'leftName', ...NAME, x: 152 }),
  label({ id: 'rightName', ...NAME, x: WIDTH - 270 }),
  label({ id: 'vsLab', styleName: 'warning', size: 26, text: 'VS', align: 'center', x: MIDDLE - 30, y: 40, width: 60 }),
  label({ id: 'djImg', styleName: 'bodySmall', size: 18, text: '等待中', align: 'center', x: MIDDLE - 50, y: 76, width: 100 }),
  glow({ id: 'effectGroup', effect: CROSSED_BLADES, x: MIDDLE, y: 94 }),
]);

/** What the row shows: a fight that hasn't changed stays as it is. */
const traceOf = ({ type, record_id, role_list }: WarFight): string =>
  [type, record_id?.dataStr, ...role_list.map(({ role_id, guild_id }) => `${role_id.dataStr} ${guild_id.dataStr}`)].join();

/** Two teams that fight, will fight or have fought; the player's guild stands on the left. */
export class WarFightRow extends skinned(ItemRenderer<WarFight>, WarFightSkin) {
  private readonly ownHead = new HeadSlot(this.leftHead, true);
  private readonly rivalHead = new HeadSlot(this.rightHead, true);
  private trace = '';

  constructor() {
    super();
    this.addEventListener(Touch.tap, () => this.data && GuildWarCtrl.getInstance().fights.openLookRoleFightUi(this.data));
  }

  protected override dataChanged(): void {
    const { data } = this;
    const trace = data ? traceOf(data) : '';
    if (!data || trace === this.trace) return;
    this.trace = trace;
    const { type, role_list } = data;
    const rid = RoleCtrl.getInstance().getRoleInfo()?.rid;
    const { own, rival } = GuildWarCtrl.getInstance().fights.sidesOf(data);
    this.bgImg.source = role_list.some(({ role_id }) => rid?.isEqual(role_id)) ? 'row_paper_on' : 'row_paper';
    this.ownHead.updateData(own);
    this.rivalHead.updateData(rival);
    this.leftName.text = own?.name ?? '暂无';
    this.rightName.text = rival?.name ?? '暂无';
    const isFought = type === EFightState.fought;
    this.leftIcon.source = isFought ? RESULTS[own?.result ?? 0] : undefined;
    this.rightIcon.source = isFought ? RESULTS[rival?.result ?? 0] : undefined;
    this.djImg.visible = type === EFightState.waiting;
    const isRunning = type === EFightState.running;
    this.vsLab.visible = !isRunning;
    this.effectGroup.isLit = isRunning;
  }
}

export const warFightRow = element(WarFightRow);

/*
 * Shows the world level in a small box below the button that was tapped. Place and number arrive
 * separately: the SHOW_WORLDLEVEL_TIPS event moves the box, and message 12067 fills in the level.
 * Until that message comes, the label keeps its dots.
 */
import { group, label, panel } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import { TipsConst } from './TipsConst';
import { TipView } from './TipView';

const SIZE = { width: 260, height: 84 };
/** From the button's place to the box below it. */
const BELOW = 150;
const ASIDE = 20;
const MARGIN = 12;

const WorldLevelTipsSkin = group({}, [
  group({ id: 'group', ...SIZE }, [
    panel({ source: 'panel_tip', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ styleName: 'bodyOnDark', text: '世界等级', x: 32, verticalCenter: -1 }),
    label({
      id: 'levelLab',
      styleName: 'number',
      text: '…',
      align: 'right',
      fits: true,
      x: 138,
      verticalCenter: -1,
      width: 90,
      height: 32,
    }),
  ]),
]);

/** The level that the server's players have reached together. */
export class WorldLevelTips extends skinned(TipView, WorldLevelTipsSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(TipsConst.SHOW_WORLDLEVEL_TIPS, this.standBelow, this);
    this.onMessage(12067, ({ world_lv }) => (this.levelLab.text = world_lv));
  }

  private standBelow({ x, y }: { x: number; y: number }): void {
    // For x = 360 this gives 360 - 130 + 20 = 250, so the box's middle is at 380. An x of 50 gives
    // -60, which the next line raises to 12.
    const left = x - SIZE.width / 2 + ASIDE;
    this.group.moveTo(Math.max(MARGIN, Math.min(left, this.width - SIZE.width - MARGIN)), y + BELOW);
  }
}

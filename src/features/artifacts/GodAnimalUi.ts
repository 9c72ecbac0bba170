/*
 * Stands the artifacts in their cave and leads on to the other artifact windows. One event brings
 * the entries, which fill six fixed places and are arranged by their number. Another tells that
 * the red marks have changed, and these are then read from the controller and not from the event.
 * Taps on the five buttons go to the controller with an index, and what follows is decided there.
 */
import { backButton, button, group, image, redDot } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { GodAnimalPosEntry } from './artifactRecords';
import { EBtnIndex, GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';
import { artifactPlace } from './GodAnimalItemSlot';

export const CAVE = { width: 720, height: 1600, horizontalCenter: 0, verticalCenter: 0 } as const;
/**
 * A function, so the picture is asked for when a view calls it and not when the module loads.
 */
export const caveScenery = () => loadedPicture('godAnimal/ss_bg_cj.jpg');

const BUTTON = { width: 104, height: 82 };

/**
 * A button with its red dot at the upper right: 80 of 104 across and 4 above the edge. The two ids
 * are separate, so the dot can be switched without touching the button.
 */
const action = <const Id extends string, const Red extends string>(id: Id, red: Red, picture: string) =>
  group(BUTTON, [button({ id, look: { up: picture }, ...BUTTON }), redDot({ id: red, x: 80, y: -4 })]);

/** Where so many places stand, right and left by turns. */
const LAYOUTS: Readonly<Record<number, readonly (readonly [x: number, y: number])[]>> = {
  1: [[196, 460]],
  2: [
    [375, 400],
    [16, 531],
  ],
  3: [
    [375, 263],
    [16, 334],
    [375, 581],
  ],
  4: [
    [375, 263],
    [16, 334],
    [375, 581],
    [16, 652],
  ],
  5: [
    [375, 142],
    [16, 213],
    [375, 460],
    [16, 531],
    [375, 780],
  ],
  6: [
    [375, 142],
    [16, 213],
    [375, 460],
    [16, 531],
    [375, 780],
    [16, 851],
  ],
};

/**
 * Six places, as many as the largest entry of `LAYOUTS` has positions; a seventh would need a
 * layout as well.
 */
const GodAnimalUiSkin = group({}, [
  image({ id: 'bgImg', ...CAVE }),
  group({ id: 'itemGroup', width: 720, height: 1280, horizontalCenter: 0, verticalCenter: 0 }, [
    artifactPlace({ id: 'item0' }),
    artifactPlace({ id: 'item1' }),
    artifactPlace({ id: 'item2' }),
    artifactPlace({ id: 'item3' }),
    artifactPlace({ id: 'item4' }),
    artifactPlace({ id: 'item5' }),
  ]),
  backButton({ id: 'closeBtn', x: 16, y: 134 }),
  group({ x: 116, y: 124, layout: row({ gap: 10 }) }, [
    action('btn1', 'myRed', 'ss_btn_list'),
    action('btn2', 'tjRed', 'ss_btn_pairs'),
  ]),
  group({ right: 16, bottom: 180, layout: row({ gap: 8 }) }, [
    action('btn3', 'noRed3', 'ss_btn_bonus'),
    action('btn4', 'noRed4', 'ss_btn_melt'),
    action('btn5', 'sxRed', 'ss_btn_search'),
  ]),
]);

/** The cavern where the artifacts stand that fight beside the heroes, and the way to all that can be done with them. */
export class GodAnimalUi extends skinned(ViewUiBase, GodAnimalUiSkin) {
  /**
   * The order matters: the same index picks the place, its entry and its position in the layout.
   * Fields are filled right after the base constructor, so the parts of the skin must exist by
   * then.
   */
  private readonly places = [this.item0, this.item1, this.item2, this.item3, this.item4, this.item5];

  constructor() {
    super();
    this.follow(GodAnimalCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bgImg.source = caveScenery();
    const artifacts = GodAnimalCtrl.getInstance();
    const { myAnimal, handBook, jiacheng, huishou, shop } = EBtnIndex;
    const buttons = [
      [this.btn1, myAnimal],
      [this.btn2, handBook],
      [this.btn3, jiacheng],
      [this.btn4, huishou],
      [this.btn5, shop],
    ] as const;
    // `const` gives each pass its own `index`, so each button keeps the one it was paired with.
    for (const [part, index] of buttons) this.addClick(part, () => artifacts.clickAnimalBtnFun(index));
    this.addClick(this.closeBtn, this.onHide);
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_UI_DATA, this.show, this);
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_RED_DATA, this.showRed, this);
    // Read once at the start, since the event tells only of changes from now on.
    this.showRed();
  }

  private show(entries: readonly GodAnimalPosEntry[]): void {
    // With four entries the fourth place goes to 16, 652, while the last two are given undefined
    // and not moved. With no entries, or more than six, there is no layout and all places stay
    // where they are.
    this.places.forEach((place, i) => {
      place.updateData(entries[i]);
      const at = LAYOUTS[entries.length]?.[i];
      if (at) place.moveTo(...at);
    });
  }

  private showRed(): void {
    const { my_red, tj_red, sx_red, pos_red } = GodAnimalCtrl.getInstance().dots.red_data;
    this.myRed.visible = my_red;
    this.tjRed.visible = tj_red;
    this.sxRed.visible = sx_red;
    // Marks are looked up by the place's own `pos` and not by its index here; a place without one
    // is passed over.
    for (const place of this.places) if (place.pos) place.updateRed(pos_red[place.pos]);
  }
}

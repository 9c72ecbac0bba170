import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { dialog } from '../../core/views/DialogUi';
import { column } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import type { AdventureTalkData } from './encounterRecords';
import { SCENE } from './Encounters';

const WIDTH = 572;
const REPLY = { width: WIDTH, height: 72, centred: true, touchEnabled: true, touchChildren: false };
const ground = { source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 };
const words = {
  styleName: 'name',
  size: 23,
  fits: true,
  wraps: false,
  horizontalCenter: 0,
  verticalCenter: -2,
  maxWidth: WIDTH - 40,
};

const AdventureTalkUiSkin = group({}, [
  group({ id: 'group', width: 660, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('陵中奇遇'),
    image({ id: 'bgImg', ...SCENE }),
    label({
      id: 'talkLabel',
      styleName: 'body',
      size: 23,
      align: 'center',
      verticalAlign: 'middle',
      fits: true,
      x: 44,
      y: 416,
      width: WIDTH,
      height: 96,
    }),
    group({ x: 44, y: 524, layout: column({ gap: 10 }) }, [
      group({ id: 'talkGroup0', ...REPLY }, [image(ground), label({ id: 'talkLabel0', ...words })]),
      group({ id: 'talkGroup1', ...REPLY }, [image(ground), label({ id: 'talkLabel1', ...words })]),
      group({ id: 'talkGroup2', ...REPLY }, [image(ground), label({ id: 'talkLabel2', ...words })]),
    ]),
  ]),
]);

const HEIGHT = { none: 560, reply: 82 };

/** Somebody speaks or something bars the way, and the player chooses what to do. */
export class AdventureTalkUi extends skinned(dialog(AdventureCtrl), AdventureTalkUiSkin) {
  private readonly replies = [this.talkGroup0, this.talkGroup1, this.talkGroup2];
  private readonly texts = [this.talkLabel0, this.talkLabel1, this.talkLabel2];
  private slab = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.replies.forEach((reply, i) => this.addClick(reply, () => this.choose(i + 1), 0.9));
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_TALK_DATA, this.show, this);
  }

  private show({ picture, data }: AdventureTalkData): void {
    const [{ desc }, ...choices] = data.list;
    this.slab = data.grid_id;
    this.bgImg.source = loadedPicture(picture);
    this.talkLabel.text = desc;
    this.replies.forEach((reply, i) => (reply.visible = i < choices.length));
    choices.forEach(({ talk }, i) => (this.texts[i].text = talk));
    this.group.height = HEIGHT.none + HEIGHT.reply * choices.length;
  }

  private choose(reply: number): void {
    AdventureCtrl.getInstance().encounters.send11073(this.slab, reply);
    this.onHide();
  }
}

import { group, image, label, remoteIcon } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { escapeMarkup } from '../../engine/text/markup';
import { RESIZE } from '../../engine/ui/Component';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { LAID_OUT, LinkEvent } from '../../engine/ui/Label';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { ChatData } from '../../player/chat/ChatData';
import { ChatChannel } from '../../player/chat/MsgEumn';
import { lookOf } from '../../player/looks/playerLooks';
import { lookType } from '../../player/looks/SettingConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { EHeadWayType } from '../../player/tips/TipsConst';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { CHANNEL_NAMES, ROW_WIDTH, USUAL_BUBBLE } from './ChatConst';
import { followLink } from './chatLinks';
import { type ChatRow, spoken } from './chatLines';
import { FaceItem } from './FaceItem';

/** Its border reaches further. */
const HEAD = { size: 78, scale: 0.78, margin: 10 };
const TIME_HEIGHT = 34;
/** The bubble is drawn this much smaller than its picture; its point and its ornament keep their shape. */
const BUBBLE = { scale: 0.5, grid: { x: 45, y: 60, width: 48, height: 9 }, y: 32, least: { width: 100, height: 68 } };
/** Around the words; the point of the bubble is on the speaker's side. */
const WORDS = { point: 30, end: 22, ornament: 60, above: 18, below: 22, width: 430 };
/** From the row's edge to the bubble. */
const EDGE = HEAD.margin + HEAD.size + 14;

/** A name has a style for each VIP level, from this one on. */
const FIRST_NAME_STYLE = 133;
const MOST_VIP = 13;

const PICTURES: Readonly<Record<number, string>> = {
  [ChatChannel.World]: 'shijie',
  [ChatChannel.Guild]: 'juntuan',
  [ChatChannel.System]: 'cuangwen',
  [ChatChannel.Private]: 'siliao',
  [ChatChannel.MixWorld]: 'duiwu',
  [ChatChannel.Province]: 'duiwu',
};

const ChatItemSkin = group({ width: ROW_WIDTH }, [
  label({ id: 'timeLabel', styleName: 'newfontStyle17', size: 18, horizontalCenter: 0, y: 8 }),
  group({ id: 'talkGroup', width: ROW_WIDTH }, [
    headCell({ id: 'head', scale: HEAD.scale, y: 2 }),
    group({ id: 'nameGroup', x: EDGE, width: ROW_WIDTH - EDGE * 2, height: 30 }, [
      group({ width: 52, height: 28 }, [
        image({ id: 'channelImg', width: 52, height: 28 }),
        label({ id: 'channelLabel', styleName: 'newfontStyle79', size: 17, horizontalCenter: 0, verticalCenter: -1 }),
      ]),
      label({ id: 'nameLabel', wraps: false }),
      remoteIcon({ id: 'titleImg', width: 102, height: 30 }),
      label({ id: 'sendTimeLabel', styleName: 'newfontStyle17', size: 17, wraps: false }),
    ]),
    remoteIcon({ id: 'messageBgImg', y: BUBBLE.y, scale: BUBBLE.scale, grid: BUBBLE.grid }),
    label({ id: 'contentLabel', y: BUBBLE.y + WORDS.above, maxWidth: WORDS.width, touchEnabled: true }),
    group({ id: 'faceGroup', touchEnabled: false }),
  ]),
]);

/** What a player says, in a bubble beside his head: the others on the left, the player himself on the right. */
export class ChatItemRenderer extends skinned(ItemRenderer<ChatRow>, ChatItemSkin) {
  private readonly headSlot = new HeadSlot(this.head);
  private readonly nameParts = [...this.nameGroup.children];

  private faces: (FaceItem | undefined)[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.contentLabel.addEventListener(LinkEvent.TYPE, ({ text }: LinkEvent) => followLink(text));
    // Letters have other widths once their font has come.
    this.contentLabel.addEventListener(RESIZE, this.fitBubble, this);
    this.contentLabel.addEventListener(LAID_OUT, this.placeFaces, this);
  }

  protected override dataChanged(): void {
    this.faceGroup.destroyChildren();
    this.faces = [];
    const { line, isLater } = this.data ?? {};
    if (!line) return;
    this.timeLabel.text = isLater ? CommonUtils.timeLayout(line.timeInfo, true, true, this.isOwn) : '';
    this.talkGroup.y = isLater ? TIME_HEIGHT : 0;
    this.showSpeaker(line);
    const { runs, faces } = spoken(line);
    this.contentLabel.runs = runs;
    this.faces = faces.map((face) => face && this.faceGroup.addChild(new FaceItem()));
    this.faces.forEach((item, i) => item?.addModel(faces[i]!.id));
    this.fitBubble();
  }

  private get isOwn(): boolean {
    const own = RoleCtrl.getInstance().getRoleInfo()?.rid;
    return own !== undefined && this.data?.line?.rid?.isEqual(own) === true;
  }

  private showSpeaker(line: ChatData): void {
    const { isOwn } = this;
    const { channel, vip_lev = 0, looks = [] } = line;
    const isProvince = channel === ChatChannel.Province;
    this.headSlot.wayType = isProvince && !isOwn ? EHeadWayType.chat_province : EHeadWayType.normal;
    this.headSlot.updateData({ id: line.rid!, lev: line.lev!, looks });
    this.head.x = isOwn ? ROW_WIDTH - HEAD.margin - HEAD.size : HEAD.margin;
    this.channelImg.source = PICTURES[channel];
    this.channelLabel.text = CHANNEL_NAMES[channel] ?? '';
    this.nameLabel.styleName = `newfontStyle${FIRST_NAME_STYLE + Math.min(vip_lev, MOST_VIP)}`;
    this.nameLabel.runs = HtmlUtil.parser(this.nameOf(line, isOwn));
    const title = lookOf(looks, lookType.title);
    this.titleImg.icon = title ? `designation/${title}.png` : '';
    this.titleImg.includeInLayout = title !== 0;
    this.sendTimeLabel.text = channel === ChatChannel.Private ? CommonUtils.timeLayout(line.timeInfo, true, true, false) : '';
    // Both read from the head on.
    for (const part of isOwn ? [...this.nameParts].reverse() : this.nameParts) this.nameGroup.addChild(part);
    this.nameGroup.layout = row({ gap: 8, align: 'middle', justify: isOwn ? 'end' : 'start' });
  }

  private nameOf({ channel, zone_id, name = '', city = '' }: ChatData, isOwn: boolean): string {
    const brown = (text: string) => `<font color='#8c5423'>${escapeMarkup(text)}</font>`;
    const plain = escapeMarkup(name);
    if (channel === ChatChannel.Province) return isOwn ? `${brown(city)}  ${plain}` : `${plain}  ${brown(city)}`;
    return channel === ChatChannel.MixWorld ? `${brown(`【S${zone_id}】`)}${plain}` : plain;
  }

  /** The bubble goes by the words. */
  private fitBubble(): void {
    const { contentLabel: words, messageBgImg: bubble, isOwn, data } = this;
    if (!data?.line) return;
    const ground = lookOf(data.line.looks, lookType.bubble) || USUAL_BUBBLE;
    // All others carry something in their lower corner.
    const end = ground === USUAL_BUBBLE ? WORDS.end : WORDS.ornament;
    const width = Math.max(words.width + WORDS.point + end, BUBBLE.least.width);
    const height = Math.max(words.height + WORDS.above + WORDS.below, BUBBLE.least.height);
    const left = isOwn ? ROW_WIDTH - EDGE - width : EDGE;
    bubble.icon = `bubble/${ground}.png`;
    bubble.setSize(width / BUBBLE.scale, height / BUBBLE.scale);
    // Its point is on the left.
    bubble.scaleX = isOwn ? -BUBBLE.scale : BUBBLE.scale;
    bubble.x = isOwn ? left + width : left;
    const room = width - WORDS.point - end - words.width;
    words.x = left + (isOwn ? end : WORDS.point) + room / 2;
    this.talkGroup.height = BUBBLE.y + height;
    this.height = this.talkGroup.y + BUBBLE.y + height + 12;
  }

  private placeFaces(): void {
    const { x: left, y: top, gaps } = this.contentLabel;
    gaps.forEach(({ x, y }, i) => this.faces[i]?.moveTo(left + x, top + y));
  }
}

import { dialogFrame } from '../../core/kit/dialogFrame';
import { element, group, helpButton, image, jadeButton, label, progressBar } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { ViewConst } from '../../core/views/ViewConst';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { Received } from '../../net/received';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { rewardVo } from '../../player/items/RewardVo';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { lines } from '../../player/tips/rules';
import { chest } from '../../player/widgets/Chest';
import { price } from '../../player/widgets/Price';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { GuildConst } from './GuildConst';
import { GuildCtrl } from './GuildCtrl';
import type { GuildFeteRow } from './guildTables';

const RULES = lines(
  '所有成员每天只能从3种祭祀中选择其中1种进行祭祀（0点重置），不同祭祀所带来的收益不同。',
  "祭祀后可获得<font color='#00ff00'>军团经验</font>和<font color='#00ff00'>军团贡献</font>，祭祀是提升军团等级的重要途径。",
  '当天祭祀过后，更换军团不可继续祭祀。',
);

const NAMES = ['礼宗庙', '祭地祇', '祀天神'];
const KINDS = [1, 2, 3];
const BAR = { x: 66, y: 262, width: 500, height: 30 };
const BOX = 100;

const FeteCardSkin = group({ width: 200, height: 470 }, [
  image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
  label({ id: 'nameLab', styleName: 'heading', horizontalCenter: 0, y: 14 }),
  image({ id: 'offering', horizontalCenter: 0, y: 56, width: 140, height: 140 }),
  rewardStrip({ id: 'gains', x: 13, y: 214, scale: 0.72, layout: row({ gap: 14 }) }),
  label({
    id: 'gainLab',
    styleName: 'bodySmall',
    size: 18,
    align: 'center',
    horizontalCenter: 0,
    y: 302,
    width: 190,
    lineSpacing: 4,
  }),
  image({ id: 'yiwancheng', source: 'stamp_done', horizontalCenter: 0, y: 374, visible: false }),
  jadeButton({ id: 'expend', horizontalCenter: 0, y: 378, width: 180 }),
  group({ id: 'priceGroup', horizontalCenter: 0, y: 378, height: 66, layout: row({ gap: 2, align: 'middle' }) }, [
    image({ id: 'icon', width: 40, height: 40 }),
    price({ id: 'priceLab', styleName: 'buttonJade' }),
  ]),
]);

/** One kind of offering: what it costs, and what it brings. */
class FeteCard extends skinned(Group, FeteCardSkin) {
  constructor() {
    super();
    this.priceGroup.touchEnabled = this.priceGroup.touchChildren = false;
    this.expend.refusedWhen = () => this.priceLab.isShort;
  }

  showKind(kind: number, { loss, contribution, guild_exp }: GuildFeteRow): void {
    const cost = rewardVo(loss['0']);
    this.nameLab.text = NAMES[kind - 1];
    this.offering.source = `jt_pic_fete${kind}`;
    this.gains.show([
      { base_id: PropsConst.BASE_ID_CONTRIBUTION, num: contribution },
      { base_id: PropsConst.BASE_ID_GUILD_EXP, num: guild_exp },
    ]);
    this.gainLab.text = `军团贡献+${contribution}\n军团经验+${guild_exp}`;
    if (!cost) return;
    this.icon.source = PropsCtrl.getInstance().getMoneyImgByMoneyBaseId(cost.base_id);
    this.priceLab.ask(cost.quantity, cost.base_id);
  }

  /** Of a day only one kind is made, by its number; 0 while none is. */
  showState(kind: number, made: number | undefined): void {
    this.yiwancheng.visible = made === kind;
    this.expend.visible = made !== kind;
    this.expend.enabled = this.priceGroup.visible = made === 0;
    this.expend.label = made === 0 ? '' : '不可祭祀';
  }
}

const feteCard = element(FeteCard);

const box = <const Id extends string, const Picture extends string>(id: Id, picture: Picture, at: number) =>
  group({ id, x: BAR.x + (BAR.width * at) / 3 - BOX / 2, y: 150, width: BOX, height: BOX, centred: true, touchEnabled: true }, [
    chest({ id: picture, width: BOX, height: BOX }),
  ]);

const GuildFeteSkin = group({}, [
  group({ id: 'group', width: 680, height: 860, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('军团祭祀'),
    helpButton({ id: 'questionGroup', x: 34, y: 92 }),
    label({ id: 'feteJinduLab', styleName: 'name', horizontalCenter: 0, y: 104 }),
    progressBar({ id: 'memberProgress', ...BAR, fill: 'bar_gold' }),
    box('boxGroup1', 'boxImg1', 1),
    box('boxGroup2', 'boxImg2', 2),
    box('boxGroup3', 'boxImg3', 3),
    ...(['boxNumLab1', 'boxNumLab2', 'boxNumLab3'] as const).map((id, i) =>
      label({ id, styleName: 'bodySmall', align: 'center', x: BAR.x + (BAR.width * (i + 1)) / 3 - 50, y: 298, width: 100 }),
    ),
    feteCard({ id: 'feteGroup1', x: 30, y: 346 }),
    feteCard({ id: 'feteGroup2', x: 240, y: 346 }),
    feteCard({ id: 'feteGroup3', x: 450, y: 346 }),
  ]),
]);

/** The daily fete of the guild. */
export class GuildFeteUi extends skinned(dialog(GuildCtrl), GuildFeteSkin) {
  private readonly cards = [this.feteGroup1, this.feteGroup2, this.feteGroup3];
  private readonly boxes = [this.boxImg1, this.boxImg2, this.boxImg3];
  private state: Received<18035> | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { fete } = GuildCtrl.getInstance();
    this.memberProgress.labelFunction = undefined;
    fete.kinds.forEach((row, i) => this.cards[i]?.showKind(i + 1, row));
    this.cards.forEach((card, i) => {
      card.showState(KINDS[i], undefined);
      this.addClick(card.expend, () => fete.send18036Msg(KINDS[i]));
    });
    fete.boxes.forEach(({ count }, i) => ([this.boxNumLab1, this.boxNumLab2, this.boxNumLab3][i].text = count));
    [this.boxGroup1, this.boxGroup2, this.boxGroup3].forEach((one, i) => this.addClick(one, () => this.clickBox(i)));
    this.addClick(this.questionGroup, () => TipsCtrl.getInstance().showStringTips({ str: RULES }));
    this.addDataEventListener(GuildConst.SCMD_18035, this.update, this);
  }

  override onShow(): void {
    super.onShow();
    GuildCtrl.getInstance().fete.send18035Msg();
  }

  /** Of a box, by its place: whether it was opened today, and whether it can be. */
  private boxState(place: number): { isOpen: boolean; isDue: boolean; count: number } {
    const count = GuildCtrl.getInstance().fete.boxes[place]?.count ?? Infinity;
    const isOpen = this.state?.raward_list.some(({ num }) => num === count) ?? false;
    return { isOpen, isDue: !isOpen && (this.state?.fate_num ?? 0) >= count, count };
  }

  private update(state: Received<18035>): void {
    this.state = state;
    this.feteJinduLab.text = `今日献祭进度：${state.fate_num}`;
    this.memberProgress.maximum = GuildCtrl.getInstance().fete.boxes.at(-1)?.count ?? 1;
    this.memberProgress.value = Math.min(state.fate_num, this.memberProgress.maximum);
    this.cards.forEach((card, i) => card.showState(KINDS[i], state.fate_type));
    this.boxes.forEach((one, i) => {
      const { isOpen, isDue } = this.boxState(i);
      one.show(i, isOpen, isDue);
    });
  }

  private clickBox(place: number): void {
    const guild = GuildCtrl.getInstance();
    const { isDue, count } = this.boxState(place);
    if (isDue) guild.fete.send18037Msg(count);
    else guild.openWith(ViewConst.guildFeteAwardUi, GuildConst.INIT_FATE_AWARD_INFO, place + 1);
  }
}

import { backButton, goldButton, group, image, remoteIcon } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ViewMgr } from '../../core/views/ViewMgr';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Group } from '../../engine/ui/Group';
import { clock } from '../../engine/time/clock';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { StandingHero } from '../../player/heroes/StandingHero';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { daySkin } from './daySkin';
import { SevenLoginConst } from './SevenLoginConst';
import { SevenLoginCtrl } from './SevenLoginCtrl';
import { DAYS } from './SevenLoginModel';

/** Who comes in person on these days; the others show their goods. */
const HEROES: Readonly<Record<number, number>> = { 2: 405060, 3: 305030 };
const HERO_SIZE = 3;
const GROUND = { width: 576, height: 1024 };
/** The stage's middle, and where a hero stands on it. */
const STAGE = { x: 360, floor: 760 };
const GIFT = 420;
/** The lowest screen; on higher ones everything spreads, and the stage grows. */
const LOWEST = 1280;
/** The last day of the first banner. */
const FIRST_DAYS = 2;

/** One day of the road. */
class SevenDayCard extends skinned(Group, daySkin('qr_card', 116, 64)) {}
const card = element(SevenDayCard, { centred: true });

const SevenLoginSkin = group({}, [
  image({ id: 'bgImg', horizontalCenter: 0, verticalCenter: 0 }),
  group({ id: 'group', width: 720, top: 0, bottom: 0, horizontalCenter: 0 }, [
    backButton({ id: 'closeBtn', x: 16, y: 40 }),
    image({ id: 'bannerImg', horizontalCenter: 0 }),
    group({ id: 'stageGroup', x: STAGE.x, width: 0, height: 0 }, [
      remoteIcon({ id: 'artImg', x: -GIFT / 2, y: 60 - GIFT, width: GIFT, height: GIFT }),
      group({ id: 'heroGroup', width: 0, height: 0 }),
    ]),
    rewardStrip({ id: 'awards', horizontalCenter: 0, layout: row({ gap: 14 }) }),
    group(
      { id: 'cardGroup', horizontalCenter: 0, layout: row({ gap: 6 }) },
      Array.from({ length: DAYS }, (_, i) => card({ name: `card${i + 1}` })),
    ),
    goldButton({ id: 'getBtn', label: '领取', width: 240, horizontalCenter: 0 }),
  ]),
]);

/** Seven days make a road: what lies ahead can be looked at, what has been reached is claimed. */
export class SevenLoginUi extends skinned(ViewUiBase, SevenLoginSkin) {
  private readonly week = SevenLoginCtrl.getInstance();
  private readonly cards = Array.from({ length: DAYS }, (_, i) => this.cardGroup.getChildByName(`card${i + 1}`) as SevenDayCard);
  private chosen = 0;
  /** When the player has last chosen it himself. */
  private chosenAt = 0;

  constructor() {
    super();
    this.follow(SevenLoginCtrl.getInstance());
    this.isMainDown = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bgImg.source = loadedPicture('sevenLogin/qt_bg_datu.jpg');
    this.cards.forEach((one, i) => {
      const [award] = Object.values(this.week.getCurlModel().getAwardConfigByDay(i + 1)?.award ?? {});
      const reward = award && PropsCtrl.getInstance().getRewardVo(award);
      const icon = reward && PropsCtrl.getInstance().getItemDataConfigByBaseId(reward.base_id)?.icon;
      one.iconImg.icon = icon ? `item/${icon}.png` : '';
      one.dayLabel.text = `第${CommonUtils.numberToChinese(i + 1)}天`;
      this.addClick(one, () => this.lookAt(i + 1), 1.05);
    });
    this.addClick(this.closeBtn, this.onHide);
    this.addClick(this.getBtn, this.claim);
    // The tutorial leads here also who has claimed this day before: his tap must lead on.
    this.getBtn.refusedWhen = () => !this.week.getCurlModel().isDue(this.chosen);
    this.addDataEventListener(SevenLoginConst.SCMD_30801, this.showDays, this);
    this.showDays();
  }

  /** The picture is smaller than it is shown, and covers every screen. */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    const scale = Math.max(width / GROUND.width, height / GROUND.height);
    this.bgImg.setSize(GROUND.width * scale, GROUND.height * scale);
    const spread = Math.max(height / LOWEST, 1);
    this.stageGroup.y = STAGE.floor * spread;
    this.stageGroup.scale = spread;
    this.bannerImg.top = 70 * spread;
    this.awards.top = 816 * spread;
    this.cardGroup.top = 944 * spread;
    this.getBtn.top = 1078 * spread;
  }

  private showDays(): void {
    const days = this.week.getCurlModel();
    if (!days.day) return;
    this.cards.forEach((one, i) => {
      const isClaimed = days.getAwardStatusByDay(i + 1);
      one.red.visible = days.isDue(i + 1);
      one.doneImg.visible = isClaimed;
      CommonUtils.setComponentGray(one.gp, !isClaimed);
    });
    const { askedAt, isRepeating } = NetMgr.getInstance();
    if (!this.chosen || (this.chosenAt < askedAt && !isRepeating)) this.choose(days.selectDay);
  }

  private claim(): void {
    const days = this.week.getCurlModel();
    if (days.isDue(this.chosen)) this.week.send30802(this.chosen);
    else ViewMgr.getInstance().showTips(days.getAwardStatusByDay(this.chosen) ? '该奖励已领取' : '暂未到达指定天数');
  }

  private lookAt(day: number): void {
    this.chosenAt = clock();
    this.choose(day);
  }

  private choose(day: number): void {
    if (day === this.chosen) return;
    this.chosen = day;
    this.cards.forEach((one, i) => (one.selectImg.visible = i + 1 === day));
    this.heroGroup.destroyChildren();
    const hero = HEROES[day];
    this.bannerImg.source = day <= FIRST_DAYS ? 'qt_bannerr_01' : 'qt_bannerr_02';
    if (hero) this.heroGroup.addChild(new StandingHero(hero, HERO_SIZE));
    this.artImg.icon = hero ? '' : `week/qr_art_${day}.png`;
    const award = Object.values(this.week.getCurlModel().getAwardConfigByDay(day)?.award ?? {});
    this.awards.show(award.flatMap((entry) => PropsCtrl.getInstance().getRewardVo(entry) ?? []));
  }
}

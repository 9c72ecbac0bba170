import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label, list, scroller } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { dialog } from '../../core/views/DialogUi';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { heroCard } from '../../player/heroes/heroCard';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { HeroItemSlot } from '../../player/heroes/HeroItemSlot';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { heroRow, inRows } from '../../player/heroes/heroRow';
import { PropsConst } from '../../player/items/PropsConst';
import { EWayType } from '../../player/tips/TipsConst';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { kingdomFilter } from '../../player/widgets/KingdomFilter';
import { price } from '../../player/widgets/Price';
import { TravelConst } from './TravelConst';
import { TravelCtrl } from './TravelCtrl';
import type { TravelEvent } from './travelRecords';
import { isMetBy } from './travelRules';
import type { TravelConditionRow } from './travelTables';

/** Heroes abreast in the list: small cards, so that many are in sight. */
const ABREAST = 5;
const PLACE = { width: 100, height: 140, scale: 0.625 };

const ConditionSkin = group({ width: 100, height: 40 }, [
  image({ id: 'realmImg', x: 6, y: 2, width: 36, height: 36 }),
  image({ id: 'starImg', source: 'sys_icon_star1', x: 26, y: 6 }),
  label({ id: 'starLab', styleName: 'numberOnPaper', size: 24, x: 8, y: 5 }),
  image({ id: 'boxImg', x: 56, y: 0, width: 40, height: 40 }),
]);

/** What a trip asks for, and whether somebody meets it. */
class Condition extends skinned(Group, ConditionSkin) {
  show({ realm, star }: TravelConditionRow, isMet: boolean): void {
    this.realmImg.visible = !star;
    this.starImg.visible = this.starLab.visible = star > 0;
    if (star) this.starLab.text = star;
    else this.realmImg.source = HeroConst.HERO_REALM_ICON_LIST[realm];
    this.boxImg.source = isMet ? 'check_on' : 'check_off';
  }
}

const condition = element(Condition);

const TravellerSkin = group({ width: PLACE.width, height: PLACE.height + 48 }, [
  heroCard({ id: 'card', scale: PLACE.scale }),
  condition({ id: 'condition', y: PLACE.height + 6 }),
]);

/** A place for a hero; below it stands one of the trip's conditions, which anybody may meet. */
class Traveller extends skinned(Group, TravellerSkin) {
  private readonly slot = new HeroItemSlot(this.card);

  constructor() {
    super();
    this.slot.wayType = EWayType.travel2;
    this.slot.nullVisible = false;
  }

  show(hero: HeroRecord | undefined): void {
    this.slot.updateData(hero);
  }
}

const traveller = element(Traveller);

interface ListedHero extends HeroRecord {
  isAway: boolean;
  isChosen: boolean;
}

class TravelItemRemderer extends heroRow<ListedHero>(
  EWayType.travel,
  (slot, { isAway, isChosen }) => {
    slot.setSelect(isChosen);
    slot.setExcute(isAway ? 1 : 0);
  },
  ABREAST,
) {}

const TravelDispatchSkin = group({}, [
  group({ id: 'group', width: 708, horizontalCenter: 0, top: 130, bottom: 110 }, [
    ...dialogFrame('派遣武将'),
    goodsCell({ id: 'awardComp', x: 28, y: 96 }),
    label({ id: 'titleLab', styleName: 'heading', x: 160, y: 94 }),
    label({ id: 'descLab', styleName: 'bodySmall', x: 160, y: 132, width: 516 }),
    group({ x: 160, y: 184, height: 32, layout: row({ gap: 8, align: 'middle' }) }, [
      label({ styleName: 'bodySmall', text: '历时' }),
      label({ id: 'timeLab', styleName: 'numberOnPaper', size: 22 }),
      image({ source: 'tubiao_14', width: 34, height: 34 }),
      price({ id: 'travelLab', styleName: 'numberOnPaper', size: 22, showsOwned: true }),
    ]),
    image({ source: 'panel_inset', left: 20, right: 20, y: 224, height: 212 }),
    group({ id: 'placeGroup', horizontalCenter: 0, y: 236, height: 188, layout: row({ gap: 44 }) }, [
      traveller({ name: 'head1' }),
      traveller({ name: 'head2' }),
      traveller({ name: 'head3' }),
      traveller({ name: 'head4' }),
    ]),
    kingdomFilter({ id: 'typeGroup', x: 20, y: 442 }),
    scroller({ left: 14, right: 14, top: 532, bottom: 112 }, [list({ id: 'heroList', itemRenderer: TravelItemRemderer })]),
    jadeButton({ id: 'oneKeyBtn', label: '一键派遣', horizontalCenter: -130, bottom: 26 }),
    goldButton({ id: 'excuteBtn', label: '出发', horizontalCenter: 130, bottom: 26 }),
  ]),
]);

/** Who shall leave for an event: its conditions are ticked while the player chooses. */
export class TravelDispatchUi extends skinned(dialog(TravelCtrl), TravelDispatchSkin) {
  private readonly travel = TravelCtrl.getInstance();
  private readonly places = this.placeGroup.children as Traveller[];
  private readonly reward = new ItemSlot(this.awardComp);
  private info: TravelEvent | undefined;
  private conditions: readonly TravelConditionRow[] = [];
  /** By place: who has stayed at home after all leaves his own free. */
  private team: (HeroRecord | undefined)[] = [];
  private listed: ListedHero[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(TravelConst.INIT_TRAVEL_DISPATCH_INFO, this.setEvent, this);
    this.addDataEventListener(TravelConst.SCMD_30201, this.checkEvent, this);
    this.addDataEventListener(TravelConst.SCMD_30202, this.checkTeam, this);
    this.addDataEventListener(TravelConst.CLICK_TRAVEL_HERO_ITEM, this.choose, this);
    this.addDataEventListener(TravelConst.CANCEL_SELECT_TRAVEL_HERO, this.dismiss, this);
    this.hear(HeroCtrl.getInstance(), HeroConst.SET_HERO_BAG_UI_DATA, () => this.heroList.refresh(this.listHeroes()));
    this.addClick(this.oneKeyBtn, () => this.info && this.setTeam(this.travel.getHeroList(this.info)));
    this.addClick(this.excuteBtn, this.leave);
    this.setTeam([]);
    this.typeGroup.whenChosen(() => this.heroList.show(this.listHeroes()));
  }

  private setEvent(event: TravelEvent): void {
    this.info = event;
    const model = this.travel.getCurlModel();
    const row = model.getEventConfigByBaseId(event.base_id);
    const [reward] = event.item_list;
    this.titleLab.text = row?.event_name ?? '';
    this.descLab.text = row?.event_intro ?? '';
    this.reward.updateData(reward);
    this.reward.setNum(reward?.num ?? 0);
    this.timeLab.text = CommonUtils.getTimeFormat(60 * (model.rarityOf(event)?.time ?? 0));
    this.showPrice(event);
    this.excuteBtn.refusedWhen = () => this.travelLab.isShort || !this.team.some(Boolean);
    this.conditions = model.conditionsOf(event);
    this.places.forEach((place, i) => (place.visible = place.includeInLayout = i < this.conditions.length));
    this.setTeam([]);
  }

  private showPrice(event: TravelEvent): void {
    this.travelLab.ask(this.travel.priceOf(event), PropsConst.BASE_ID_TRAVEL);
  }

  /** The heroes may have left already, though the answer was lost with the connection. And some days trips cost less. */
  private checkEvent(): void {
    const { info } = this;
    if (!info) return;
    const events = this.travel.getCurlModel().scmd30201Data?.event_list ?? [];
    if (events.some(({ id, finish_time }) => id === info.id && !finish_time)) this.showPrice(info);
    else this.onHide();
  }

  /** Some may have left on another trip only now. */
  private checkTeam(): void {
    const model = this.travel.getCurlModel();
    this.setTeam(this.team.map((hero) => (hero && model.isAway(hero.id) ? undefined : hero)));
    this.heroList.refresh(this.listHeroes());
  }

  /** Who is at home first, then by kingdom, the best first. */
  private listHeroes(): ListedHero[][] {
    const heroes = HeroCtrl.getInstance();
    const model = this.travel.getCurlModel();
    this.listed = heroes
      .sortHeroList(heroes.getHeroDataByRealm(this.typeGroup.realm))
      .map((hero) => ({ ...hero, isAway: model.isAway(hero.id), isChosen: this.isChosen(hero) }))
      .sort((a, b) => Number(a.isAway) - Number(b.isAway) || a.realm - b.realm || b.star - a.star);
    return inRows(this.listed, ABREAST);
  }

  // ---- The choice

  private isChosen(hero: HeroRecord): boolean {
    return this.team.some((one) => one?.id === hero.id);
  }

  private choose(hero: HeroRecord): void {
    const { team } = this;
    const isFull = team.filter(Boolean).length >= this.conditions.length;
    if (isFull || this.travel.getCurlModel().isAway(hero.id) || this.isChosen(hero)) return;
    const free = team.findIndex((one) => !one);
    this.setTeam(free < 0 ? [...team, hero] : team.map((one, i) => (i === free ? hero : one)));
  }

  private dismiss(hero: HeroRecord): void {
    this.setTeam(this.team.map((one) => (one?.id === hero.id ? undefined : one)));
  }

  private setTeam(team: (HeroRecord | undefined)[]): void {
    this.team = team;
    const heroes = team.filter((hero) => hero !== undefined);
    for (const hero of this.listed) hero.isChosen = this.isChosen(hero);
    this.places.forEach((place, i) => place.show(team[i]));
    this.conditions.forEach((row, i) =>
      this.places[i].condition.show(
        row,
        heroes.some((hero) => isMetBy(row, hero)),
      ),
    );
    this.heroList.refresh();
  }

  private leave(): void {
    const heroes = this.team.filter((hero) => hero !== undefined);
    if (this.info && heroes.length) this.travel.send30202(this.info.id, heroes);
  }
}

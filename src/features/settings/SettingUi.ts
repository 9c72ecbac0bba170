import { GlobalConst } from '../../common/global/GlobalConst';
import type { RoleField } from '../../common/global/RoleInfo';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { button, group, image, label, redDot, remoteIcon } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { dialog } from '../../core/views/DialogUi';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { Touch, type TouchEvent } from '../../engine/events/TouchEvent';
import type { ButtonLook } from '../../engine/ui/Button';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { heroCard } from '../../player/heroes/heroCard';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { HeroItemSlot } from '../../player/heroes/HeroItemSlot';
import type { CityRow } from '../../player/looks/lookTables';
import { lookOf, officeOf } from '../../player/looks/playerLooks';
import { lookType, SettingConst } from '../../player/looks/SettingConst';
import { SettingCtrl } from '../../player/looks/SettingCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { EHeadWayType } from '../../player/tips/TipsConst';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { placePicker } from './PlacePicker';

const WIDTH = 668;
const PICTURE = { x: 24, y: 88, width: 620, height: 372 };
const HEAD = { size: 100, scale: 1.6, y: 142 };
const TITLE = { width: 176, height: 52, scale: 1.3, y: 328 };
const HEROES = { y: 540, scale: 0.6, step: 104 };

const NOT_SET = '未设置';
/** Fields of the role that the card tells. */
const SHOWN: readonly RoleField[] = ['name', 'lev', 'guild_name', 'attr_role_province', 'attr_role_city'];

/** Quiet, on lacquer: the picture between them is what counts. */
const QUIET: ButtonLook = { up: 'btn_lacquer', down: 'btn_lacquer_on', labelStyle: 'nameOnDark', labelY: -1 };
const CHOICE: ButtonLook = { up: 'btn_paper_small', down: 'btn_paper_small_down', labelStyle: 'body', labelY: -2 };
const atSide = (place: number, x: number) => ({
  look: QUIET,
  width: 92,
  height: 60,
  x,
  y: PICTURE.y + 20 + place * 74,
  touchMargin: 6,
});
const left = (place: number) => atSide(place, PICTURE.x + 14);
const right = (place: number) => atSide(place, PICTURE.x + PICTURE.width - 106);

const card = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N) =>
  heroCard({ id: `item${n}`, scale: HEROES.scale, x: PICTURE.x + (n - 1) * HEROES.step, y: HEROES.y });

const SettingMainSkin = group({}, [
  group({ id: 'group', width: WIDTH, height: 714, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('主公名帖'),
    image({ id: 'bgImg', ...PICTURE }),
    headCell({ id: 'head', x: (WIDTH - HEAD.size * HEAD.scale) / 2, y: HEAD.y, scale: HEAD.scale }),
    redDot({ id: 'redImg', follows: SettingConst.SETTING_RED, x: WIDTH / 2 + 66, y: HEAD.y - 8 }),
    remoteIcon({
      id: 'titleImg',
      x: (WIDTH - TITLE.width * TITLE.scale) / 2,
      y: TITLE.y,
      scale: TITLE.scale,
      width: TITLE.width,
      height: TITLE.height,
    }),
    group({ horizontalCenter: 0, y: 404, height: 48, layout: row({ gap: 8, align: 'middle' }) }, [
      remoteIcon({ id: 'officeImg', width: 66, height: 30 }),
      label({ id: 'nameLab', styleName: 'nameOnPicture', size: 28 }),
      button({ id: 'changeNameBtn', look: { up: 'sz_btn_gaiming' }, width: 46, height: 46, touchMargin: 12 }),
    ]),
    button({ id: 'changeHeadBtn', label: '头像', ...right(0) }),
    button({ id: 'changeFigureBtn', label: '形象', ...right(1) }),
    button({ id: 'changeTitleBtn', label: '称号', ...right(2) }),
    button({ id: 'systemSettingBtn', label: '设置', ...left(0) }),
    button({ id: 'serviceSettingBtn', label: '帮助', ...left(1) }),
    group({ x: PICTURE.x + 4, y: 474, height: 52, layout: row({ gap: 8, align: 'middle' }) }, [
      label({ styleName: 'bodySmall', text: '等级' }),
      label({ id: 'levLab', styleName: 'name' }),
      label({ styleName: 'bodySmall', text: '　军团' }),
      label({ id: 'guildNameLab', wraps: false, fits: true, width: 150, height: 30 }),
    ]),
    button({ id: 'selectProviceBtn', look: CHOICE, labelMargin: 12, width: 132, height: 52, x: 368, y: 472, touchMargin: 6 }),
    button({ id: 'selectAreaBtn', look: CHOICE, labelMargin: 12, width: 132, height: 52, x: 512, y: 472, touchMargin: 6 }),
    card(1),
    card(2),
    card(3),
    card(4),
    card(5),
    card(6),
    placePicker({ id: 'proviceGroup', x: 344, y: 528 }),
    placePicker({ id: 'arenaGroup', x: 488, y: 528 }),
  ]),
]);

/** The player's card: who he is to others, and the way to everything that he can change. */
export class SettingUi extends skinned(dialog(SettingCtrl, { isMainDown: false }), SettingMainSkin) {
  private readonly headSlot = new HeadSlot(this.head);
  private readonly hero_item_list = [this.item1, this.item2, this.item3, this.item4, this.item5, this.item6].map(
    (place) => new HeroItemSlot(place),
  );

  constructor() {
    super();
    this.headSlot.wayType = EHeadWayType.setting;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const settings = SettingCtrl.getInstance();
    const views = ViewMgr.getInstance();
    this.addClick(this.changeHeadBtn, () => settings.showChangeLookView(lookType.head - 1));
    this.addClick(this.changeFigureBtn, () => settings.showChangeLookView(lookType.figure - 1));
    this.addClick(this.changeTitleBtn, () => settings.showChangeLookView(lookType.title - 1));
    this.addClick(this.changeNameBtn, () => views.showView(ViewConst.changNameUi));
    this.addClick(this.systemSettingBtn, () => views.showView(ViewConst.systemSettingUi));
    this.addClick(this.serviceSettingBtn, () => settings.openServiceUi());
    this.addClick(this.selectProviceBtn, this.pickProvince);
    this.addClick(this.selectAreaBtn, this.pickCity);
    this.addObjEvtListener(this.group, Touch.tap, this.tapped, this);
    this.addDataEventListener(SettingConst.SCMD_12076, this.foldPickers, this);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_data, this.roleCame);
    this.hear(RoleCtrl.getInstance(), GlobalConst.UPDATE_ROLE_LOOK, this.showRole);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_attribute, this.roleChanged);
    this.hear(HeroCtrl.getInstance(), HeroConst.SET_HERO_BAG_UI_DATA, this.showHeroes);
    // The window of the hero who was tapped has opened below the card.
    this.hear(HeroCtrl.getInstance(), HeroConst.SET_HERO_DATA_INFO, this.onHide);
    this.bgImg.source = loadedPicture(SettingConst.CARD_PICTURE);
    this.showRole();
    this.showHeroes();
  }

  /** After a lost connection, which may have taken the answer about a city with it. */
  private roleCame(): void {
    const { label: city } = this.selectAreaBtn;
    this.showRole();
    if (this.selectAreaBtn.label !== city) this.foldPickers();
  }

  private roleChanged(field: RoleField): void {
    if (SHOWN.includes(field)) this.showRole();
  }

  private showRole(): void {
    const role = RoleCtrl.getInstance().getRoleInfo();
    if (!role) return;
    const { rid, name, lev, looks, guild_name, attr_role_province: province, attr_role_city: city } = role;
    this.headSlot.updateData({ id: rid, level: lev, looks });
    const title = lookOf(looks, lookType.title);
    this.titleImg.icon = title ? `designation/${title}.png` : '';
    if (!title) this.titleImg.source = 'sz_bg_zanwu';
    this.officeImg.icon = `office/${officeOf(looks)}.png`;
    this.nameLab.text = name;
    this.levLab.text = lev;
    this.guildNameLab.text = guild_name || '无';
    this.selectProviceBtn.label = province || NOT_SET;
    this.selectAreaBtn.label = city || NOT_SET;
  }

  private showHeroes(): void {
    const { mainSzHeroList: heroes } = HeroCtrl.getInstance();
    this.hero_item_list.forEach((slot, i) => slot.updateData(heroes[i] ?? { base_id: 0, star: -1 }, heroes[i] !== undefined));
  }

  // ---- Where the player lives

  /** Whoever taps beside an open picker is done with it. */
  private tapped({ target }: TouchEvent): void {
    const places = [this.selectProviceBtn, this.selectAreaBtn, this.proviceGroup, this.arenaGroup];
    if (!places.some((place) => place.contains(target))) this.foldPickers();
  }

  private foldPickers(): void {
    this.proviceGroup.visible = this.arenaGroup.visible = false;
  }

  private pickProvince(): void {
    const isOpen = this.proviceGroup.visible;
    this.foldPickers();
    if (isOpen) return;
    const tables = SettingCtrl.getInstance().getCurlModel();
    const own = RoleCtrl.getInstance().getRoleInfo()?.attr_role_province;
    this.proviceGroup.unfold(
      tables
        .getProviceList()
        .map(({ pid, province }) => ({ name: province, isChosen: province === own, cid: tables.getArenaListById(pid)[0].cid })),
    );
  }

  /** The cities of the player's province; whoever has none chooses among those of the first. */
  private pickCity(): void {
    const isOpen = this.arenaGroup.visible;
    this.foldPickers();
    if (isOpen) return;
    const tables = SettingCtrl.getInstance().getCurlModel();
    const own = RoleCtrl.getInstance().getRoleInfo()?.attr_role_city ?? '';
    const home: CityRow | undefined = tables.getCityConfigByName(own) ?? tables.getProviceList()[0];
    const cities = home ? tables.getArenaListById(home.pid) : [];
    this.arenaGroup.unfold(cities.map(({ cid, city }) => ({ name: city, isChosen: city === own, cid })));
  }
}

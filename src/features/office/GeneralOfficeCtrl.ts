import { EFunOpenLevel } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroInfoData, HeroRecord } from '../../player/heroes/HeroRecord';
import { canLeave } from '../../player/heroes/heroTaps';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import type { SoldGoods } from '../../player/widgets/SoldGoods';
import { lines } from '../../player/tips/rules';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { shopType } from '../shops/ShopConst';
import { ShopCtrl } from '../shops/ShopCtrl';
import { GeneraloConst, wayType } from './GeneraloConst';
import { GeneraloModel } from './GeneraloModel';
import { catalogueHeroTips, ownedHeroTips } from './heroTips';
import type { ExchangeViewData, GeneralBuyGoodsData, HeroTipsData, ProbabilityEntry } from './officeRecords';

/** Only one page shows it. */
export const TRIPOD = 'generalOffice/jjf_ding.png';
const PICTURES = [
  'generalOffice.json',
  'generalOffice/jjf_bg_zhaohuan.jpg',
  'generalOffice/jjf_bg_zhaohuan_shang.jpg',
  'generalOffice/jjf_bg_zhaohuan_xia.jpg',
  'generalOffice/jjf_bg_zhaohuan_xia2.jpg',
  TRIPOD,
];
const FIVE_STARS = 5;
const MOST_AT_ONCE = 999;
const BUY = 1;
const NO_PROPOSAL = { base_id: 0, is_show_cancel: false, is_show_save: false };

const RULES = [
  {
    title: '招贤纳士说明',
    desc: lines(
      '每个招贤令可选择任意的一个国家的武将进行一次召唤',
      '召唤有概率获得5星或4星的武将和相应的武将碎片',
      '每次召唤必定获得1个玉石，玉石可在商店中兑换任意武将',
    ),
  },
  {
    title: '武将置换说明',
    desc: lines(
      '消耗置换玉可以对4星和5星武将进行转换',
      '每次只能将武将随机转换为同国家的其他武将',
      '新的武将继承原有武将的所有属性和装备',
    ),
  },
];

/** The general's office: summons heroes by kingdom, exchanges them, sells them. Shows any hero in one popup. */
export class GeneralOfficeCtrl extends CtrlBase<GeneraloModel> {
  protected override m_curModel = new GeneraloModel();
  private m_select_page = 0;
  /** The kingdom of the last summon. */
  private select_realm_id = 0;
  /** The summon was asked for in the popup of the last one's reward. */
  private m_is_again = false;
  /** A hero is proposed, and the player hasn't decided yet. */
  private m_is_save_status = false;
  private tips_data: HeroTipsData | undefined;

  override registerNetListener(): void {
    this.onReply(30301, this.scmd30301Handler);
    this.onReply(30302, this.scmd30302Handler);
    this.onReply(30303, ({ id, base_id }) => this.showProposal(id, base_id, true));
    this.onReply(30304, ({ id }) => this.showDecided(id));
    this.onReply(30305, ({ id }) => this.showDecided(id));
    this.addEventListener(GeneraloConst.GET_GENERALO_HERO_DATA_BY_REALM, this.getHeroData, this);
    this.addEventListener(GeneraloConst.GET_GENERALO_SHOP_DATA_BY_REALM, this.getShopData, this);
  }

  /** Whether it was bought shows in the bag: nobody shall pay twice. */
  override startAutoConnect(): void {
    if (NetMgr.getInstance().isAwaited(NProtoNum.S12101)) this.closeGeneralOfficeBuyGoodsUi();
  }

  override clearCtrlState(): void {
    this.m_select_page = this.select_realm_id = 0;
    this.m_is_again = this.m_is_save_status = false;
  }

  // ---- The window

  openGeneralOfficeSystemUi(page = 0): void {
    if (RoleCtrl.getInstance().level < EFunOpenLevel.jiangjunfu) {
      GlobalCtrl.getInstance().showErrorMsg(`角色${EFunOpenLevel.jiangjunfu}级开启`);
      return;
    }
    this.m_select_page = page;
    ViewMgr.getInstance().showView(ViewConst.generalOfficeSystemUi, PICTURES);
  }

  exeAfterOfficeUi(): void {
    this.sendEvent(GeneraloConst.SET_GENERAL_PAGE_INDEX, this.m_select_page);
  }

  closeGeneralOfficeSystemUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.generalOfficeSystemUi);
  }

  clickWenHao(): void {
    TipsCtrl.getInstance().showRules(RULES);
  }

  // ---- Summoning

  send30301(realm: number): void {
    this.askForSummon(realm, false);
  }

  /** Once more for the same kingdom. */
  clickAgain(): void {
    if (this.select_realm_id) this.askForSummon(this.select_realm_id, true);
  }

  private askForSummon(realm_id: number, isAgain: boolean): void {
    if (!NetMgr.getInstance().sendOnce(NProtoNum.S30301, { realm_id })) return;
    this.select_realm_id = realm_id;
    this.m_is_again = isAgain;
  }

  /** The reward has come before; the page shows it after its own animation. */
  private scmd30301Handler(): void {
    const showReward = () => BackpackCtrl.getInstance().showGenerEffectEndReward();
    if (this.m_is_again) showReward();
    else this.sendResult(GeneraloConst.GENERALO_ZHAO_HUAN_SUCCEED, showReward);
    this.m_is_again = false;
  }

  openProbabilityUi(realm: number): void {
    const isOfFive = ({ base_id }: ProbabilityEntry) =>
      PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id)?.star === FIVE_STARS;
    const entries = this.m_curModel
      .getProbabilityData(realm)
      .filter(({ base_id }) => PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id));
    const groups = [
      { star: 5, realm, itemList: entries.filter(isOfFive) },
      { star: 4, realm, itemList: entries.filter((entry) => !isOfFive(entry)) },
    ];
    const tell = () => this.sendEvent(GeneraloConst.SET_GENERAL_PROBABILITY_DATA, groups);
    ViewMgr.getInstance().showView(ViewConst.generalProbabilityUi, [], tell);
  }

  closeProbabilityUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.generalProbabilityUi);
  }

  // ---- Exchanging

  /** Asks for a proposal that the player hasn't decided on. */
  send30302(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S30302, {});
  }

  send30303(id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30303, { id });
  }

  /** Keeps the proposed hero. */
  send30304(id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30304, { id });
  }

  /** Keeps the old one. */
  send30305(id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30305, { id });
  }

  private scmd30302Handler({ change_list: [open] }: Received<30302>): void {
    if (open) this.showProposal(open.id, open.base_id, false);
    else this.showExchange(null);
  }

  private showProposal(id: number, base_id: number, isNew: boolean): void {
    this.showExchange(HeroCtrl.getInstance().getHeroDataByHeroId(id), {
      base_id,
      is_show_cancel: true,
      is_show_save: true,
      is_zhihuan_back: isNew,
    });
  }

  /** Whoever the hero is now, it can be exchanged again. */
  private showDecided(id: number): void {
    this.showExchange(HeroCtrl.getInstance().getHeroDataByHeroId(id));
  }

  private showExchange(hero_data: HeroRecord | null, proposal?: Omit<ExchangeViewData, 'hero_data'>): void {
    this.m_is_save_status = proposal !== undefined;
    this.sendEvent(GeneraloConst.UPDATE_ZHI_HUAN_DATA, { hero_data, ...(proposal ?? NO_PROPOSAL) });
  }

  /** The player picks who is to be exchanged. */
  clickHeroItem(hero_data: HeroRecord): void {
    if (this.m_is_save_status) GlobalCtrl.getInstance().showErrorMsg('请先保存或者取消当前置换的武将信息');
    else this.sendEvent(GeneraloConst.CLICK_GENERAL_HERO_ITEM_SLOT, { hero_data, ...NO_PROPOSAL });
  }

  /** Who can be exchanged; 0 stands for all kingdoms. */
  getHeroDataByRealm(realm: number): HeroRecord[] {
    const heroes = HeroCtrl.getInstance().getHeroDataByRealm(realm);
    return heroes.filter((hero) => GeneraloConst.ZHI_HUAN_COST[hero.star] && canLeave(hero));
  }

  private getHeroData(realm: number): void {
    this.sendEvent(GeneraloConst.SET_GENERALO_HERO_DATA_BY_REALM, this.getHeroDataByRealm(realm));
  }

  // ---- The generals' shop

  openGeneralOfficeShopUi(): void {
    ViewMgr.getInstance().showView(ViewConst.generalOfficeShopUi);
  }

  /** 0 stands for all kingdoms. */
  getShopDataByRealm(realm: number): SoldGoods[] {
    const goods = ShopCtrl.getInstance().soldGoods(shopType.General);
    return goods.filter(({ goods_base }) => !realm || goods_base.realm === realm);
  }

  private getShopData(realm: number): void {
    this.sendEvent(GeneraloConst.SET_GENERALO_SHOP_DATA_BY_REALM, this.getShopDataByRealm(realm));
  }

  clickShopItem({ base_id, num, shopId, money, moneyType }: SoldGoods): void {
    this.openGeneralOfficeBuyGoodsUi({
      wayType: wayType.generalShop,
      type: BUY,
      base_id,
      hasNum: PropsCtrl.getInstance().ownedNum(base_id),
      canBuyNum: MOST_AT_ONCE,
      price: money,
      priceType: moneyType,
      itemNum: num,
      shopId,
      shopType: shopType.General,
    });
  }

  openGeneralOfficeBuyGoodsUi(purchase: GeneralBuyGoodsData): void {
    const tell = () => this.sendEvent(GeneraloConst.SET_GENERALO_BUY_UI_DATA, purchase);
    ViewMgr.getInstance().showView(ViewConst.generalShopBuyGoodsUi, [], tell);
  }

  closeGeneralOfficeBuyGoodsUi(): void {
    ViewMgr.getInstance().closeAnswered(ViewConst.generalShopBuyGoodsUi);
  }

  // ---- The popup of a hero

  /** A hero that nobody owns; unless told otherwise raised as far as its stars allow. */
  getIHeroTipsData(hero: HeroInfoData, isRaised = true): HeroTipsData | undefined {
    return catalogueHeroTips(hero, isRaised);
  }

  getIHeroTipsDataByScmdData(hero: HeroRecord | undefined): HeroTipsData | undefined {
    return hero && ownedHeroTips(hero);
  }

  openHeroInfoTipsUi(hero: HeroTipsData | undefined): void {
    if (!hero) return;
    this.tips_data = hero;
    ViewMgr.getInstance().showView(ViewConst.heroInfoTipsUi, ['hero.json']);
  }

  exeAfterHeroInfoTipsUi(): void {
    if (this.tips_data) this.sendEvent(GeneraloConst.SET_HERO_INFO_TIPS_DATA, this.tips_data);
  }
}

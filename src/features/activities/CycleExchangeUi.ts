import { goldButton, group, image, label, panel } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { OFFERS } from '../../player/widgets/OfferWindow';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { ActivityPage, BELOW_BANNER } from './ActivityPage';
import { activityIds } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';
import { MARKETS, type Stall } from './stalls';

const token = (name: string) => `<font color=#da720d>[${name}]</font>`;

const rulesFor = (name: string): string =>
  [
    `活动期间挂机战斗，有概率掉落${token(name)}（含快速战斗）${token(name)}可在活动商店中兑换超值奖励`,
    `活动结束后商店会额外开启两日，但不能获得${token(name)}`,
    `活动商店关闭后${token(name)}将无法继续使用！`,
  ].join('\n');

/** On the lowest screen; higher ones give their room to both panels. */
const LOWEST = 1280;
const GOODS = 204;
const RULES = { top: BELOW_BANNER + GOODS + 10, height: 244 };

const CycleExchangeSkin = group({}, [
  group({ id: 'goodsGroup', left: OFFERS.left, right: OFFERS.right, top: BELOW_BANNER, height: GOODS }, [
    panel({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ styleName: 'heading', text: '超值好物', horizontalCenter: 0, y: 14 }),
    rewardStrip({ id: 'showStrip', centred: true, horizontalCenter: 0, verticalCenter: 20, layout: row({ gap: 24 }) }),
  ]),
  group({ id: 'ruleGroup', left: OFFERS.left, right: OFFERS.right, ...RULES }, [
    panel({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ id: 'ruleLab', styleName: 'body', lineSpacing: 8, x: 28, verticalCenter: 0, width: OFFERS.width - 56 }),
  ]),
  group({ horizontalCenter: 0, bottom: OFFERS.bottom + 112, height: 48, layout: row({ gap: 8, align: 'middle' }) }, [
    label({ styleName: 'body', text: '当前拥有' }),
    image({ id: 'assetImg', width: 44, height: 44 }),
    label({ id: 'roleAssetLab', styleName: 'numberOnPaper', size: 30 }),
  ]),
  goldButton({ id: 'goBtn', label: '前往兑换', horizontalCenter: 0, bottom: OFFERS.bottom + 32, width: 240 }),
]);

/** A market presents itself: what it has, what it takes, and where that is found. */
export class CycleExchangeUi extends skinned(ActivityPage, CycleExchangeSkin) {
  protected readonly activity: number = activityIds.activity_id7;

  protected get stall(): Stall {
    return { title: '庆典集市', banner: MARKETS[this.activity].banner };
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.assetImg.source = MARKETS[this.activity].token;
    this.addClick(this.goBtn, () => DesenoActivityCtrl.getInstance().openCycleExchangeShopMainUi(this.activity));
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    const share = Math.max(height - LOWEST, 0) / 2;
    this.goodsGroup.height = GOODS + share;
    this.showStrip.scale = 1 + share / LOWEST;
    this.ruleGroup.top = RULES.top + share;
    this.ruleGroup.height = RULES.height + share;
  }

  protected refresh(): void {
    const market = this.activities.getActivityExchangeConfig(this.activity);
    if (!market) return;
    const name = PropsCtrl.getInstance().getItemDataConfigByBaseId(market.item_id)?.name ?? '';
    this.roleAssetLab.text = this.activities.getTokens(this.activity);
    this.showStrip.show(market.show_id.split(',').map((id) => ({ base_id: Number(id) })));
    this.ruleLab.runs = HtmlUtil.parser(rulesFor(name));
    this.showTime();
  }
}

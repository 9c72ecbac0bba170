import { GlobalConst } from '../../common/global/GlobalConst';
import { goldButton, group, image, input, label } from '../../core/kit/elements';
import { PAGE_AREA } from '../../core/views/SystemBaseWin';
import { ViewMgr } from '../../core/views/ViewMgr';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { price } from '../../player/widgets/Price';
import { GuildCtrl } from './GuildCtrl';
import { LONGEST } from './guildLimits';
import { GUILD_CFG } from './guildTables';
import { joinRules } from './JoinRules';

const BOARD = '1、军团援助可获得5星武将碎片！2、祭祀、军团副本获得大量贡献！';
const SHORTEST_NAME = 2;
const FIRST_FLAG = 1;

const GuildCreateSkin = group({}, [
  group({ horizontalCenter: 0, verticalCenter: (PAGE_AREA.head - PAGE_AREA.foot) / 2, width: 720, height: 940 }, [
    label({ styleName: 'name', text: '军团名称', x: 70, y: 212 }),
    input({ id: 'nameInput', prompt: '请输入2-6个汉字', maxChars: LONGEST.name, x: 212, y: 190, width: 420, height: 72 }),
    label({ styleName: 'name', text: '军团宣言', x: 70, y: 300 }),
    input({
      id: 'boardInput',
      maxChars: LONGEST.board,
      multiline: true,
      source: 'panel_inset',
      padding: 28,
      x: 212,
      y: 284,
      width: 420,
      height: 184,
    }),
    joinRules({ id: 'rules', x: 70, y: 500, width: 460 }),
    label({ id: 'conditionLab', styleName: 'warning', align: 'center', horizontalCenter: 0, y: 680, width: 500 }),
    group({ horizontalCenter: 0, y: 718, height: 44, layout: row({ gap: 4, align: 'middle' }) }, [
      label({ text: '创建需要' }),
      image({ source: 'tubiao_2', width: 42, height: 42 }),
      price({ id: 'priceLab', styleName: 'numberOnPaper' }),
    ]),
    goldButton({ id: 'createBtn', label: '创建军团', horizontalCenter: 0, y: 780, width: 240 }),
  ]),
]);

/** Founds a guild. */
export class GuildCreateUi extends skinned(ViewUiBase, GuildCreateSkin) {
  override name = 'GuildCreateUi';

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.boardInput.text = BOARD;
    this.priceLab.ask(GuildCtrl.getInstance().getCurlModel().cfg(GUILD_CFG.foundingPrice), PropsConst.BASE_ID_GOLD);
    this.addClick(this.createBtn, this.create);
    const role = RoleCtrl.getInstance();
    this.hear(role, GlobalConst.update_role_attribute, this.showCondition);
    this.hear(role, GlobalConst.update_role_data, this.showCondition);
    this.showCondition();
  }

  /** Goes with the payment that it asks for. */
  private showCondition(): void {
    const money = GuildCtrl.getInstance().getCurlModel().cfg(GUILD_CFG.foundingMoney);
    const isPaid = (RoleCtrl.getInstance().getRoleInfo()?.money ?? 0) >= money;
    this.conditionLab.text = isPaid ? '' : `充值${money}元可创建军团`;
  }

  private create(): void {
    const letters = [...this.nameInput.text];
    if (letters.length < SHORTEST_NAME) {
      ViewMgr.getInstance().showTips('请输入2-6个汉字');
      return;
    }
    GuildCtrl.getInstance().send18003Msg({
      name: this.nameInput.text,
      board: this.boardInput.text || BOARD,
      join_type: this.rules.type,
      need_lev: this.rules.level,
      flag_id: FIRST_FLAG,
      banner: letters.slice(0, 2).join(''),
    });
  }
}

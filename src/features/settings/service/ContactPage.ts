import { group, image, jadeButton, label, list, scroller } from '../../../core/kit/elements';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { column } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import type { QuestionRow } from '../../../player/looks/lookTables';
import { SettingCtrl } from '../../../player/looks/SettingCtrl';
import { SERVICE_PAGE } from './serviceParts';

const WIDTH = 644;

const ServiceItemRendererSkin = group({ width: WIDTH }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  group({ left: 26, top: 18, bottom: 24, layout: column({ gap: 8 }) }, [
    label({ id: 'askLab', styleName: 'name', size: 22, width: WIDTH - 52 }),
    label({ id: 'ansLab', styleName: 'bodySmall', width: WIDTH - 52 }),
  ]),
]);

/** A question that players often ask, and its answer. */
class ServiceItem extends skinned(ItemRenderer<QuestionRow>, ServiceItemRendererSkin) {
  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    this.askLab.text = data.question;
    this.ansLab.text = data.answer;
  }
}

const ContactPageSkin = group({}, [
  group(SERVICE_PAGE, [
    scroller({ id: 'questionScroll', x: 38, y: 178, width: WIDTH, height: 548 }, [
      list({ id: 'questionList', itemRenderer: ServiceItem, layout: { unequal: true, gap: 8 } }),
    ]),
    jadeButton({ id: 'doBtn', label: '在线客服', width: 200, x: 160, bottom: 36 }),
    jadeButton({ id: 'bugGroup', label: '问题反馈', width: 200, x: 379, bottom: 36 }),
  ]),
]);

/** What players often ask, and whom they can ask everything else. */
export class ContactPage extends skinned(ViewUiBase, ContactPageSkin) {
  override name = 'ContactPage';

  protected override childrenCreated(): void {
    super.childrenCreated();
    const settings = SettingCtrl.getInstance();
    this.questionList.show(settings.getCurlModel().getQuestionConfig());
    this.doBtn.visible = settings.isShowKf;
    if (!settings.isShowKf) this.bugGroup.x = SERVICE_PAGE.width / 2;
    this.addClick(this.doBtn, () => settings.contactService());
    this.addClick(this.bugGroup, () => settings.openCommitBugUi());
  }
}

import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label, list, remoteIcon, scroller } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { dialog } from '../../core/views/DialogUi';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { EmbattleConst, type MatrixItemData } from './EmbattleConst';
import { EmbattleCtrl } from './EmbattleCtrl';

const ROW = { width: 580, height: 130 };

const EmbattleMatrixItemSkin = group({ ...ROW }, [
  image({ id: 'bgImg', source: 'row_paper', width: ROW.width, height: ROW.height - 10 }),
  remoteIcon({ id: 'iconImg', x: 18, y: 15, width: 90, height: 90 }),
  label({ id: 'nameLab', styleName: 'name', x: 126, y: 14 }),
  label({ id: 'descLab', styleName: 'bodySmall', x: 126, y: 48, width: 436 }),
  label({ id: 'buffLab', x: 126, y: 80, width: 436 }),
]);

/** One halo; all but the team's own are grey. */
export class EmbattleMatrixItemRenderer extends skinned(ItemRenderer<MatrixItemData>, EmbattleMatrixItemSkin) {
  protected override dataChanged(): void {
    const { data } = this;
    this.iconImg.icon = data ? `matrix/halo${data.id}.png` : '';
    if (!data) return;
    this.nameLab.text = data.name;
    this.descLab.runs = HtmlUtil.parser(data.describe);
    this.buffLab.text = data.buffdescribe;
    this.buffLab.styleName = data.isSelect ? 'newfontStyle19' : 'newfontStyle14';
    for (const part of [this.bgImg, this.iconImg]) CommonUtils.setComponentGray(part, data.isSelect);
  }
}

const EmbattleMatrixUiSkin = group({}, [
  group({ id: 'group', width: 660, height: 940, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('阵法'),
    scroller({ id: 'scroll', left: 40, right: 40, top: 110, bottom: 36 }, [
      list({ id: 'matrixList', itemRenderer: EmbattleMatrixItemRenderer }),
    ]),
  ]),
]);

/** What heroes gain who share their kingdoms. */
export class EmbattleMatrixUi extends skinned(dialog(EmbattleCtrl), EmbattleMatrixUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(EmbattleConst.UPDATE_MATRIX_VIEW_EVT, this.updateView, this);
  }

  private updateView(halos: readonly MatrixItemData[]): void {
    this.matrixList.show(halos);
  }
}

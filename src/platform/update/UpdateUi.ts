import { group } from '../../core/kit/elements';
import type { NotifyViewEvent } from '../../core/NotifyViewEvent';
import { skinned } from '../../engine/ui/skin';
import { progressParts, ProgressUi } from '../ProgressUi';
import { UpdateConst } from './UpdateConst';
import { UpdateCtrl } from './UpdateCtrl';

const UpdateUiSkin = group({}, [...progressParts()]);

/** How far the client's update is. */
export class UpdateUi extends skinned(ProgressUi, UpdateUiSkin) {
  constructor() {
    super();
    this.follow(UpdateCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(UpdateConst.UPDATE_CONTENT_EVT, this.updateContent, this);
    this.addDataEventListener(UpdateConst.UPDATE_PROGRESS_EVT, this.updateProgress, this);
  }

  private updateContent(event: NotifyViewEvent): void {
    this.progressLabel.text = event.getDataArray<[string]>()[0];
  }

  private updateProgress(event: NotifyViewEvent): void {
    this.setProgress(...event.getDataArray<[string, number]>());
  }
}

/*
 * Shows the texts and percentages that UpdateCtrl sends while it checks, downloads and unpacks,
 * using the parts inherited from ProgressUi.
 */
import { group } from '../../core/kit/elements';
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
    // Goes first, as both handlers write to the children.
    super.childrenCreated();
    this.addDataEventListener(UpdateConst.UPDATE_CONTENT_EVT, this.updateContent, this);
    this.addDataEventListener(UpdateConst.UPDATE_PROGRESS_EVT, this.updateProgress, this);
  }

  private updateContent(text: string): void {
    // Changes the words only; the percentage shown before stays.
    this.progressLabel.text = text;
  }

  private updateProgress(text: string, percent: number): void {
    this.setProgress(text, percent);
  }
}

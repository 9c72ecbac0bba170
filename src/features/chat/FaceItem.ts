import { GlobalConst } from '../../common/global/GlobalConst';
import { BonesAni } from '../../core/anim/BonesAni';
import { ChatCtrl } from './ChatCtrl';

/** A face that laughs, weeps or sleeps, around its middle. */
export class FaceItem extends BonesAni {
  private face_id = 0;

  addModel(id: number): void {
    const face = ChatCtrl.getInstance().getCurlModel().getFaceDataById(id);
    if (!face || id === this.face_id) return;
    this.face_id = id;
    const { RES_PRE_PATH, BONES_POST_PATH: bones, DATA_POST_PATH: data, TEX_POST_PATH: texture } = GlobalConst;
    const path = `${RES_PRE_PATH}face/${face.res_id}`;
    this.loadBones(path + bones, path + data, path + texture, face.res_id);
    this.playAni('stand1', 0);
  }
}

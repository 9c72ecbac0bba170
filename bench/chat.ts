/*
 * Compares opening a private talk of 2,000 lines with opening one of 20. Both talks are put into
 * the chat model beforehand, so that a step has to choose the partner, send the event and lay out
 * the window, no more. The face table and the player's role are stubbed while it runs and restored
 * afterwards.
 */
import './texts';
import type { RoleInfo } from '../src/common/global/RoleInfo';
import { Stage } from '../src/engine/display/Stage';
import { loader } from '../src/engine/resources/Loader';
import { ChatCtrl } from '../src/features/chat/ChatCtrl';
import { ChatMainUi } from '../src/features/chat/ChatMainUi';
import { int64 } from '../src/net/int64';
import { ChatChannel, MsgEumn } from '../src/player/chat/MsgEumn';
import { RoleCtrl } from '../src/player/role/RoleCtrl';
import { contentOf } from '../sandbox/world/tables';
import { ratio } from './ratio';

const [MANY, FEW] = [2000, 20];
const WORDS = ['在吗？', '今晚一起攻下徐州，输的人请大家喝酒[#18]，说好了谁也不许赖账[#1]', '好[#2]'];

/** A talk of so many lines with somebody new, shown from its end. */
function talk(count: number, window: ChatMainUi): () => void {
  const model = ChatCtrl.getInstance().getCurlModel();
  // The count doubles as the partner's id, which keeps the two talks apart: 2000 and 20.
  const id = int64.from(count);
  const friend = { id, platform: '', zone_id: 1, name: `${count}`, lev: 1, looks: [] };
  const partner = model.addPrivatePerson(friend);
  // The friend wrote all the lines, as rid shows; t_id is a new int64 like the player's own rid
  // below.
  const said = { ...friend, rid: id, t_id: new int64(), t_platform: '', t_zone_id: 1, face: 0, sex: 0, classes: 0, guild: '' };
  const arr2 = Array.from({ length: count }, (_, i) => ({ ...said, sendtime: i * 100, msg: WORDS[i % WORDS.length] }));
  model.scmd10413Handler({ arr1: [], arr2 });
  return () => {
    // The event carries no partner, so the choice has to stand in the model before it is sent.
    model.curPrivatePerson = partner;
    model.sendEvent(MsgEumn.CHAT_SELECT_PRIVATE_PERSON);
    window.stage!.validateNow();
  };
}

export function openingATalk() {
  const { getRes } = loader;
  const role = RoleCtrl.getInstance();
  const { getRoleInfo } = role;
  loader.getRes = (name) => (name === 'face_data_json' ? contentOf('face_data') : undefined);
  role.getRoleInfo = () => ({ rid: new int64(), lev: 80 }) as RoleInfo;
  try {
    const window = new Stage().addChild(new ChatMainUi());
    window.resize(720, 1280);
    ChatCtrl.getInstance().getCurlModel().curChannel = ChatChannel.Private;
    return [ratio(`open a talk of ${MANY} lines, against ${FEW}`, 1.5, talk(MANY, window), talk(FEW, window))];
  } finally {
    loader.getRes = getRes;
    role.getRoleInfo = getRoleInfo;
  }
}

/*
 * Hands the game one object describing the artifact feature: its controller and messages, what
 * runs once three of its windows have opened, and the doors by which other features reach it. The
 * doors all go through the controller's singleton, which is fetched when a door is used and not
 * when the module loads.
 */
import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { EShowType } from '../../player/main/goldDraws';
import { EActType } from '../../player/main/NCityConst';
import { artifactMessages } from './artifactMessages';
import { GodAnimalCtrl } from './GodAnimalCtrl';
import { EArtifactPage } from './GodAnimalConst';

const artifacts = () => GodAnimalCtrl.getInstance();
const open = () => artifacts().showGodAnimalUi();

const PRIVILEGED_SHARE = 0.8;

export const feature: GameFeature = {
  controllers: { GodAnimalCtrl },
  messages: [artifactMessages],
  afterOpen: {
    [ViewConst.godAnimalUi]: () => artifacts().exeGodAnimalUi(),
    [ViewConst.godAnimalMainUi]: () => artifacts().exeGodAnimalMainUi(),
    [ViewConst.godAnimalStarUpResultUi]: () => artifacts().exeGodAnimalStarUpResultUi(),
  },
  doors: {
    acts: { [EActType.godAnimal]: open },
    ways: { 53: () => artifacts().showGodAnimalLottoUi(), 54: open, 56: open },
    artifactPopup({ base_id, id }) {
      // An id that the controller can't find, or no id at all, falls back to showing the artifact
      // by its base id.
      if (id && artifacts().find(id)) artifacts().showGodAnimalMainUi(id, EArtifactPage.levels, true);
      else artifacts().showGodAnimalMainUiByBaseId(base_id);
    },
    isArtifactPlaced: (id) => artifacts().isShangZhen(id),
    goldDraws: {
      [EShowType.godAnimal]: {
        goods: '锻器石',
        gift: '次抽奖次数',
        // The share stays 1 until the 31401 data is there and marked active; then it is 0.8, so
        // 100 counts as 80.
        discount: () => (artifacts().search.scmd31401Data?.active ? PRIVILEGED_SHARE : 1),
        draw: (times) => artifacts().search.send31402(times),
      },
    },
  },
};

import { playEffect } from '../../common/global/playEffect';
import { button, group, image } from '../../core/kit/elements';
import { removeTweens, tween } from '../../engine/time/Tween';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { GeneraloConst } from './GeneraloConst';

const SIZE = { width: 150, height: 308 };
const BANNER = { width: 132, height: 247 };
const BOB = { height: 20, time: 1000 };
const LOOK = { up: 'btn_lacquer', down: 'btn_lacquer_on', labelStyle: 'nameOnDark', labelY: -1 };

const GeneralRealmBtnSkin = group({ ...SIZE, touchEnabled: true }, [
  group({ id: 'effectGroup', x: SIZE.width / 2, y: BANNER.height / 2, width: 0, height: 0 }),
  image({ source: 'jjf_pole', x: SIZE.width / 2 - 7, y: -6, width: 14, height: 280 }),
  group({ id: 'realmGroup', width: SIZE.width, height: BANNER.height }, [
    image({ id: 'realmImg', ...BANNER, horizontalCenter: 0 }),
  ]),
  button({ id: 'lookBtn', look: LOOK, label: '概率', horizontalCenter: 0, y: 254, width: 96, height: 52, touchMargin: 8 }),
]);

/** A kingdom's banner: a tap chooses the kingdom, its button tells what a summon may bring. The chosen one moves. */
export class GeneralRealmBtnItem extends skinned(Group, GeneralRealmBtnSkin) {
  private m_item_realm = 0;

  /** From 1. */
  get realm(): number {
    return this.m_item_realm;
  }

  set realm(realm: number) {
    this.m_item_realm = realm;
    this.realmImg.source = GeneraloConst.GENERAL_REALM_IMG[realm];
  }

  setSelect(isChosen: boolean): void {
    const { effectGroup, realmGroup } = this;
    effectGroup.destroyChildren();
    removeTweens(realmGroup);
    realmGroup.y = 0;
    if (!isChosen) return;
    playEffect(effectGroup, GeneraloConst.GENERAL_REALM_EFFECT[this.m_item_realm], { count: -1 });
    tween<Group>(realmGroup).to({ y: -BOB.height }, BOB.time).to({ y: 0 }, BOB.time).loop();
  }
}

export const realmButton = element(GeneralRealmBtnItem, { centred: true });

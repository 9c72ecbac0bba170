import { playEffect } from '../../common/global/playEffect';
import { group } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import type { Node } from '../../engine/display/Node';
import { Touch } from '../../engine/events/TouchEvent';
import { tween } from '../../engine/time/Tween';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { heroCard } from '../../player/heroes/heroCard';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroItemSlot } from '../../player/heroes/HeroItemSlot';
import type { StarUpNode } from '../../player/heroes/starUp';

export const MATERIAL = { width: 156, height: 198 };
const CARD = { width: 160, height: 224, scale: 0.88 };
const MELTING = 300;
const EFFECTS = { filled: 1_000_012, melts: 1_000_013 };

const HeroStarUpItemSlotSkin = group({ ...MATERIAL, centred: true, touchEnabled: true }, [
  heroCard({ id: 'card' }),
  group({ id: 'effectGroup', x: MATERIAL.width / 2, y: MATERIAL.height / 2, width: 0, height: 0 }),
]);

/** One kind of heroes that a new star consumes, and how many of them are chosen. A tap asks for them. */
export class HeroStarUpItemSlot extends skinned(Group, HeroStarUpItemSlotSkin) {
  private readonly slot = new HeroItemSlot(this.card, true);
  private node: StarUpNode | undefined;
  private isRed = false;
  /** Whose face the card shows; 0 is nobody's. */
  faceId = 0;

  /** What a tap does. */
  open: ((node: StarUpNode) => void) | undefined;

  constructor() {
    super();
    this.card.touchEnabled = false;
    this.slot.setScale(CARD.scale);
    this.slot.setAnchor(CARD.width / 2, CARD.height / 2);
    this.slot.setPos(MATERIAL.width / 2, MATERIAL.height / 2);
    CommonUtils.regUiClickEffect(this, CommonUtils.scaleValue);
    this.addEventListener(Touch.tap, () => this.node && this.open?.(this.node));
  }

  getItemData(): StarUpNode | undefined {
    return this.node;
  }

  updateData(node: StarUpNode | undefined): void {
    this.node = node;
    this.visible = node !== undefined;
    if (!node) return;
    this.showFace(node.base_id);
    this.setNum(0);
  }

  private showFace(baseId: number): void {
    const { base_id, name, star, realm } = this.node!;
    this.faceId = baseId;
    this.slot.updateData({ base_id: baseId, star });
    const { iconImg, nameLabel, realmGroup, typeImg } = this.card;
    if (!baseId) iconImg.icon = 'herocard/randomcard.png';
    if (baseId === base_id) nameLabel.text = name;
    nameLabel.visible = true;
    // Whoever is chosen, this is what the kind asks for.
    realmGroup.visible = realm > 0;
    typeImg.source = HeroConst.HERO_REALM_ICON_LIST[realm];
  }

  /** Where any hero will do, the first who is chosen lends the card his face. */
  setChosen(heroes: readonly { base_id: number }[]): void {
    if (!this.node) return;
    const face = this.node.base_id || heroes[0]?.base_id || 0;
    if (face !== this.faceId) this.showFace(face);
    this.setNum(heroes.length);
  }

  setNum(chosen: number): void {
    if (!this.node) return;
    const { goodNum, numGroup } = this.card;
    goodNum.text = `${chosen}/${this.node.num}`;
    goodNum.visible = numGroup.visible = true;
    this.slot.setGray(chosen > 0);
    this.slot.showRed(this.isRed && chosen < this.node.num);
  }

  /** There are enough heroes of this kind to choose from. */
  setRed(isRed: boolean, chosen: readonly { base_id: number }[]): void {
    this.isRed = isRed;
    this.setChosen(chosen);
  }

  /** It has just been filled. */
  playTweenEffect(): void {
    this.slot.setTween();
    playEffect(this.effectGroup, EFFECTS.filled, { scale: 2 });
  }

  /** The chosen ones become light. */
  playRongHeEffect(): void {
    tween<Node>(this.card).to({ alpha: 0 }, MELTING);
    playEffect(this.effectGroup, EFFECTS.melts, { scale: 1.2 });
  }
}

export const starUpItem = element(HeroStarUpItemSlot);

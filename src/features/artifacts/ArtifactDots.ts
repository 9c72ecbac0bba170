import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { EActType } from '../../player/main/NCityConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { CityCtrl } from '../mainscreen/city/CityCtrl';
import { canSpend } from './artifactNeeds';
import type { GodAnimalCtrl } from './GodAnimalCtrl';
import { GodAnimalConst } from './GodAnimalConst';

const noPlaces = (): Record<number, boolean> =>
  Object.fromEntries(Array.from({ length: GodAnimalConst.MAX_POS_NUM }, (_, i) => [i + 1, false]));

/** Says where something can be done with artifacts; the town's button shows any of it. */
export class ArtifactDots {
  readonly red_data = {
    /** Fragments suffice for an artifact. */
    my_red: false,
    /** A pair can be activated. */
    tj_red: false,
    /** A search is free. */
    sx_red: false,
    /** A place can have a better artifact, or its own can grow. */
    pos_red: noPlaces(),
  };

  constructor(private readonly artifacts: GodAnimalCtrl) {}

  clear(): void {
    Object.assign(this.red_data, { my_red: false, tj_red: false, sx_red: false, pos_red: noPlaces() });
  }

  get isAnyRed(): boolean {
    const { my_red, tj_red, sx_red, pos_red } = this.red_data;
    return my_red || tj_red || sx_red || Object.values(pos_red).includes(true);
  }

  checkRed(): void {
    this.artifacts.sendEvent(GodAnimalConst.SET_GOD_ANIMAL_RED_DATA);
    CityCtrl.getInstance().setActBtnRed(EActType.godAnimal, this.isAnyRed);
  }

  setSxRed(isRed: boolean): void {
    this.red_data.sx_red = isRed;
    this.checkRed();
  }

  checkCombRed(): void {
    const backpack = BackpackCtrl.getInstance();
    this.red_data.my_red = PropsCtrl.getInstance()
      .findGoodsByGroupAndType(PropsConst.ITEM_GROUP_14)
      .some(({ base_id, quantity }) => quantity >= (backpack.getHeroCombDataByBaseId(base_id)?.num ?? Infinity));
  }

  checkAllPosRed(): void {
    const role = RoleCtrl.getInstance().getRoleInfo();
    if (!role) return;
    const { artifacts, red_data } = this;
    red_data.pos_red = noPlaces();
    const open = artifacts.getCurlModel().getGodAnimalPosConfig(role.lev);
    for (let pos = 1; pos <= open; pos++) {
      const id = artifacts.getIdByPos(pos);
      red_data.pos_red[pos] = this.checkBetterRed(id) || this.checkStarUpRed(id) || this.checkLevUpRed(id);
    }
    this.checkRed();
  }

  /** Something better could stand where this one stands; nothing stands there without an id. */
  checkBetterRed(id: number | undefined): boolean {
    const { artifacts } = this;
    const here = artifacts.find(id);
    const spare = BackpackCtrl.getInstance()
      .getGodAnimalData()
      .filter((one) => !artifacts.isShangZhen(one.id));
    if (here) return spare.some((one) => this.isBetter(one, here));
    const lev = RoleCtrl.getInstance().level;
    const hasRoom = artifacts.getCurlModel().getGodAnimalPosConfig(lev) > artifacts.placed.length;
    return hasRoom && spare.some(({ base_id }) => !artifacts.isShangZhenBaseId(base_id));
  }

  /** A rarer kind, or more stars; two of a kind never stand side by side. */
  private isBetter(one: ItemShowData, here: ItemShowData): boolean {
    const { star } = this.artifacts.growthOf(one);
    const { star: now } = this.artifacts.growthOf(here);
    if (one.base_id === here.base_id) return star > now;
    if (this.artifacts.isShangZhenBaseId(one.base_id)) return false;
    return one.color > here.color || (one.color === here.color && star > now);
  }

  /** The place would gain by this artifact. */
  checkPosRedcomparison(pos: number, id: number): boolean {
    const { artifacts } = this;
    const one = artifacts.find(id);
    if (!one) return false;
    const hereId = artifacts.getIdByPos(pos);
    if (hereId === undefined) return !artifacts.isShangZhenBaseId(one.base_id);
    const here = artifacts.find(hereId);
    return here !== null && this.isBetter(one, here);
  }

  checkLevUpRed(id: number | undefined): boolean {
    const artifact = this.artifacts.find(id);
    if (!artifact) return false;
    const costs = this.artifacts.getGodAnimalLevUpCostList(this.artifacts.growthOf(artifact));
    return costs.length > 0 && canSpend(costs, artifact.id);
  }

  checkStarUpRed(id: number | undefined): boolean {
    const artifact = this.artifacts.find(id);
    if (!artifact) return false;
    const growth = this.artifacts.growthOf(artifact);
    const costs = growth.star < GodAnimalConst.MAX_STAR_LEV ? this.artifacts.getStarUpConstList(growth) : undefined;
    return costs !== undefined && canSpend(costs, artifact.id);
  }
}

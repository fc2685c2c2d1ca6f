import { random, type Skeleton } from "@/engine";
import { Spin } from "@/Logic/Common/items/Spin";
import { showPetLook } from "@/Logic/shop/pet/petLook";
import { tab } from "@/Table/table_gen";
import { TreasureDrawNodeUI } from "./TreasureDrawNodeUI";

const SLOTS = 10;
/** Seconds in which the pet shows one of its looks. */
const LOOK = 5;

/** A ring of prizes, around which a light runs until it stops at the best that was drawn. */
export class TreasureDrawLottery extends TreasureDrawNodeUI {
  /** The pet that can be won, as it comes and as it can become. */
  spineNode!: Skeleton;
  bigSpineNode!: Skeleton;

  private readonly spin = new Spin(this, SLOTS, (slot) => this.light(slot));

  override onLoad(): void {
    super.onLoad();
    this.spin.stop(0);
    const pet = tab.Data.PetTableByID.getValue(this.prizes()[0]?.RewardID ?? 0);
    showPetLook(this.spineNode, pet?.PetSpineID[0]);
    showPetLook(this.bigSpineNode, pet?.PetSpineID[3]);
    this.showLook(false);
    this.schedule(() => this.showLook(!this.bigSpineNode.node.active), LOOK);
  }

  override onDisable(): void {
    super.onDisable();
    this.spin.stop();
  }

  private showLook(isBig: boolean): void {
    this.spineNode.node.active = !isBig;
    this.bigSpineNode.node.active = isBig;
  }

  private light(lit: number): void {
    for (const [i, { item }] of this.slots.entries()) item.setCanSelect(i === lit);
  }

  protected startAnim(ids: readonly number[]): void {
    this.spin.start(this.slotOf(ids), 3 + Math.round(3 * random()), () => {
      this.showRewards();
      this.setMoving(false);
    });
  }

  /** Of the grand prize or else the rarest. */
  private slotOf(ids: readonly number[]): number {
    const rows = this.prizes();
    const drawn = rows.filter(({ ID }) => ids.includes(ID));
    const [rarest] = drawn.sort((one, other) => one.Weight - other.Weight);
    const best = drawn.find(({ FinalReward }) => FinalReward === 1) ?? rarest;
    return best ? rows.indexOf(best) : 0;
  }
}

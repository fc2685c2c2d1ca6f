/*
 * Draws a nest at rest: a lock, the way to lay an egg, an egg with its flips, or the hatched
 * sprites inside and outside. show() sets the parts from one record, and hide() clears them while
 * something is animated there. Each show() also starts the countdown to the product's next change.
 * Once that time has passed, tick() asks the server for this slot, and the clock rests until
 * show() is called again.
 */
import {
  Component,
  type Label,
  type Node,
  now,
  rotateTo,
  runAction,
  type Skeleton,
  type Sprite,
  scaleTo,
  sequence,
  stopActions,
  type Vec2,
} from "@/engine";
import { getServerUtcTime, setTexture, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { farmManager } from "../FarmManager";
import type { FarmSpriteItem } from "./FarmSpriteItem";
import type { SpritePiles } from "./SpritePiles";

const { Locked } = proto.FarmSlot.FarmSlotState;
const { Producing, Protected, ProduceFinish } = proto.FarmProductInfo.FarmProductState;

const FULL = "#4dff6e";
const SOME = "#ffe56e";
const WHITE = "#ffffff";

export type Nest = Pick<proto.FarmSlot, "state" | "info">;

/** What a nest holds. The server is asked for it again when it should have changed. */
export class NestContents extends Component {
  lockNode!: Node;
  lbUnlock!: Label;
  /** Lays an egg. */
  produceNode!: Node;

  egg!: Sprite;
  eggMarks!: Node;
  lbFlips!: Label;
  lbMostFlips!: Label;
  flipHint!: Node;
  flippedMark!: Node;

  clock!: Node;
  lbTime!: Label;
  protectedMark!: Node;

  inner!: FarmSpriteItem;
  piles!: SpritePiles;
  shield!: Skeleton;

  slotID = 0;
  seasoncfgEndTime = 0;

  /**
   * Minus infinity, so that the first request isn't held back.
   */
  private askedAt = Number.NEGATIVE_INFINITY;

  override onLoad(): void {
    this.shield.whenEnded = () => this.shield.play("idel_2", true);
    // Until the server has told.
    this.hide();
    this.lockNode.active = true;
  }

  /** `drops`: sprites come out of the nest just now. */
  show({ state, info }: Nest, drops = false): void {
    const isLocked = state === Locked;
    const level = tab.Data.FarmSlotTableByID.getValue(this.slotID)?.UnlockRankScore ?? "";
    this.lbUnlock.text = `${level}级解锁`;
    this.lockNode.active = isLocked;
    this.produceNode.active = !isLocked && !info && farmManager.isSelfFarm();
    this.showProduct(isLocked ? null : info, drops);
  }

  /** Leaves the bare nest, for what happens there. */
  hide(): void {
    this.lockNode.active = false;
    this.produceNode.active = false;
    this.showProduct(null);
  }

  private showProduct(product: proto.FarmProductInfo | null, drops = false): void {
    // A product has one state, so at most one of the three is not null; the rest of the method
    // relies on that.
    const only = (state: proto.FarmProductInfo.FarmProductState) =>
      product?.state === state ? product : null;
    const [egg, safe, free] = [only(Producing), only(Protected), only(ProduceFinish)];
    this.egg.node.active = egg !== null;
    this.eggMarks.active = egg !== null;
    // An egg that is still there keeps wobbling through a refresh.
    if (egg) this.showEgg(egg);
    else this.stopWobble();
    this.setInner((safe ?? free)?.innerProductCount ?? 0);
    this.piles.setOut(free?.outProductCount ?? 0, free?.productID, drops);

    const { node: shield } = this.shield;
    // Started only when it appears, so that a refresh doesn't set it back.
    if (safe && !shield.active) this.shield.play("idel_2", true);
    shield.active = safe !== null;
    this.protectedMark.active = safe !== null;
    // Once production is finished no clock is seen, but the countdown to the next drop still runs
    // below.
    this.clock.active = free === null && product !== null;
    this.countDown(egg?.finishTime ?? safe?.protectTime ?? free?.nextDropOutTime ?? 0);
  }

  private setInner(count: number): void {
    this.inner.node.active = count > 0;
    this.inner.setCount(count > 0 ? `x${count}` : "");
  }

  /** On the screen: from where they are collected. */
  get innerPlaces(): Vec2[] {
    // Three places in a row, whatever the count is.
    return [-44, 0, 44].map((x) => this.inner.node.toWorld(x, 20));
  }

  /** What has just hatched pops up and is glad, while the shield builds up over it. */
  celebrate(): void {
    // Needs show() to have run before, as that is what makes the sprites and the shield active.
    const { node, figure } = this.inner;
    node.setScale(0.4);
    runAction(node, sequence(scaleTo(0.15, 1.15), scaleTo(0.1, 1)));
    figure.play("idle2");
    this.shield.play("idel_1");
  }

  // --- An egg ---

  private showEgg({ productID, speedUpTimes, canSpeedUp }: proto.FarmProductInfo): void {
    const row = tab.Data.FarmProductTableByID.getValue(productID);
    const most = row?.SpeedUpTopLimit ?? 0;
    // With a limit of 3, the third flip gives both numbers the colour FULL. A missing row makes
    // the limit 0, which counts as full.
    const isFull = speedUpTimes >= most;
    setTexture(this.egg, row?.Icon);
    this.lbFlips.text = speedUpTimes;
    this.lbFlips.node.color = isFull ? FULL : SOME;
    this.lbMostFlips.text = `/${most}`;
    this.lbMostFlips.node.color = isFull ? FULL : WHITE;
    this.flippedMark.active = !canSpeedUp;
    this.flipHint.active = canSpeedUp && !isFull && !farmManager.isSelfFarm();
  }

  wobble(): void {
    const { node } = this.egg;
    // Back to angle 0 first, so that a second wobble doesn't start from a tilt.
    this.stopWobble();
    runAction(node, sequence(rotateTo(0.25, 15), rotateTo(0.5, -15), rotateTo(0.25, 0)));
  }

  stopWobble(): void {
    stopActions(this.egg.node);
    this.egg.node.angle = 0;
  }

  // --- The clock ---

  private countDown(end: number): void {
    this.seasoncfgEndTime = end;
    this.unschedule(this.tick);
    if (end === 0) return;
    // Scheduled before the first tick, since tick() may stop the countdown at once; the other way
    // round it would go on running.
    this.schedule(this.tick, 1);
    this.tick();
  }

  stopCountdown(): void {
    this.unschedule(this.tick);
    this.clock.active = false;
  }

  private tick(): void {
    const left = this.seasoncfgEndTime - getServerUtcTime();
    // The server may be a moment late: asked at once, it would tell the same again.
    const hasJustAsked = now() - this.askedAt < 1;
    // At -0.4 it still shows 0; from -1 on it asks, unless the last request is less than a second
    // old.
    if (left > -1 || hasJustAsked) {
      setTimeTXT(this.lbTime, Math.max(0, left));
      return;
    }
    // Stopped until a record starts it again. If that still has the old end, the clock ticks on
    // and asks once more after a second.
    this.stopCountdown();
    this.askedAt = now();
    farmManager.req_Msg_GetFarmInfoReq(farmManager.getCurFarmer(), this.slotID);
  }
}

/*
 * Holds the buffs that lie on one tower and turns them into what the player sees: effects, a
 * frozen pose, a lit row or column and a countdown bar. Each buff comes in through add, which
 * finds its row in the buff table and acts on the row's type; the raw list stays for the sums,
 * worked out anew at every read. Single buffs are not taken away here, so a new list means clear
 * first, then one add per buff.
 */
import { LoadPreNode } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { type BuffSums, buffSums } from "./buffSums.rules";
import { AnimationType } from "./Config.rules";
import { Effect } from "./Effect";
import type { Tower } from "./Tower";
import { TransformTimer } from "./TransformTimer";

const { BuffType, FloorBufferColor } = tab;

/**
 * Effects that grow with the number of buffs that show them: each stands for several kinds of
 * buffs, and its animations are named after the key and their number, as in "1_2".
 */
const growingEffects: Readonly<Record<number, string>> = {
  20017: "1_",
  20046: "1_",
  20020: "2_",
  20078: "2_",
  20040: "3_",
  20018: "4_",
};

/**
 * Effects of these kinds join the tower's node with an order of 99, the others with the default
 * one.
 */
const onTop: readonly tab.BuffType[] = [
  BuffType.BuffType_Shield,
  BuffType.BuffType_ShieldOnce,
  BuffType.BuffType_AtkSpeedDownV2,
  BuffType.BuffType_AtkSpeedUpV2,
];

interface Growing {
  /**
   * A set, so that two buffs of one kind count once.
   */
  types: Set<tab.BuffType>;
  effect: Effect;
}

/** What lies on a tower, as the server tells it: always the whole list. */
export class TowerBuffs {
  isCriticalBoosted = false;
  isFreezing = false;
  private list: proto.SingleBuffData[] = [];
  private effects: Effect[] = [];
  private readonly growing = new Map<string, Growing>();
  private timer: TransformTimer | null = null;

  constructor(private readonly tower: Tower) {}

  get sums(): BuffSums {
    return buffSums(this.list);
  }

  add(buff: proto.SingleBuffData): void {
    const { buffID, buffValue, duration } = buff;
    // Kept even when the table has no row for it; buffSums passes over such a buff too.
    this.list.push(buff);
    const row = tab.Data.BuffTableByID.getValue(buffID);
    if (row) {
      this.showEffect(row, buffValue);
      if (row.Type === BuffType.BuffType_CriticalBoost) this.isCriticalBoosted = true;
      const { BuffType_Freezing, BuffType_SwordkeeSleep, BuffType_SwordkeeAtkUp } = BuffType;
      if (row.Type === BuffType_Freezing || row.Type === BuffType_SwordkeeSleep) this.freeze();
      this.colorFloor(row.FloorFrameColor);
      const isTimed = row.Type === BuffType_SwordkeeSleep || row.Type === BuffType_SwordkeeAtkUp;
      // The server gives milliseconds: 2000 becomes 2 seconds, which the bar fills in 20 ticks.
      if (isTimed && duration > 0) this.startTimer(duration / 1000);
    }
    // With two kinds under "1_" this plays "1_2"; the number is only right once showEffect has
    // added the new kind.
    for (const [key, { types, effect }] of this.growing) this.grow(effect, `${key}${types.size}`);
  }

  private showEffect({ EffectID, Type }: tab.BuffTable, value: number): void {
    if (EffectID <= 0) return;
    const isAttackDown = Type === BuffType.BuffType_AtkDown;
    // A lowering of practically nothing shows nothing.
    if (isAttackDown && Math.abs(value) <= 0.001) return;
    const effect = Effect.create(EffectID);
    // A negative lowering is a rise, as in buffSums, where -20 counts as +20, so its effect stands
    // on its head.
    if (isAttackDown && value < 0) effect.node.angle = 180;
    this.tower.node.addChild(effect.node, onTop.includes(Type) ? 99 : undefined);
    this.effects.push(effect);
    const key = growingEffects[EffectID];
    if (!key) return;
    const types = this.growing.get(key)?.types ?? new Set();
    // The newest effect carries the animation from now on; the earlier ones stay in the effects
    // list, so clear still destroys them.
    this.growing.set(key, { types: types.add(Type), effect });
  }

  private async grow(effect: Effect, animation: string): Promise<void> {
    // It pops up once: in a loop it would never be still.
    if (effect.valid) (await effect.getSpine())?.play(animation);
  }

  private freeze(): void {
    // Set before the avatar is looked for, so clear lifts the hold in either case.
    this.isFreezing = true;
    const { tower } = this;
    if (!tower.Avatar) return;
    // Idle must come before the pause, or the tower would stop in the middle of another animation.
    tower.setAnimation(AnimationType.Idle, true);
    tower.Avatar.paused = true;
    tower.transform.hold(true);
  }

  private async startTimer(seconds: number): Promise<void> {
    const timer = await LoadPreNode("prefab/TransformTimer", TransformTimer);
    // The tower may have gone while the prefab was loading.
    if (!timer || !this.tower.valid) return;
    this.tower.node.addChild(timer.node, 2);
    this.timer = timer;
    timer.startTimer(seconds, () => {
      // The bar destroys its own node right after this call, so clearTimer must no longer find it.
      this.timer = null;
    });
  }

  clearTimer(): void {
    this.timer?.node.destroy();
    this.timer = null;
  }

  clear(): void {
    this.list = [];
    this.growing.clear();
    // Empties the list and walks through what was in it in one step.
    for (const effect of this.effects.splice(0)) effect.node.destroy();
    this.isCriticalBoosted = false;
    if (this.isFreezing) {
      this.isFreezing = false;
      if (this.tower.Avatar) this.tower.Avatar.paused = false;
      this.tower.transform.hold(false);
    }
    this.colorFloor(FloorBufferColor.FloorBufferColor_White);
    this.clearTimer();
  }

  /** Frames the row or the column of the tower's cell; white takes both away. */
  colorFloor(color: tab.FloorBufferColor): void {
    const { LocalMsg_UpdateRedColorBufferFrame, LocalMsg_UpdateBlueColorBufferFrame } =
      LOCAL_MESSAGE;
    const { FloorBufferColor_White, FloorBufferColor_Red, FloorBufferColor_Blue } =
      FloorBufferColor;
    // White is the one colour that sends both messages, each with bVisible false; red or blue
    // sends just its own, and another colour none.
    const frame = {
      index: this.tower.getTowerGroundIndex(),
      bBottom: this.tower.isBottom,
      bVisible: color !== FloorBufferColor_White,
    };
    if (color === FloorBufferColor_White || color === FloorBufferColor_Red) {
      Net.pushLoaclMessage(LocalMsg_UpdateRedColorBufferFrame, frame);
    }
    if (color === FloorBufferColor_White || color === FloorBufferColor_Blue) {
      Net.pushLoaclMessage(LocalMsg_UpdateBlueColorBufferFrame, frame);
    }
  }
}

import { angleTo, call, delay, distance, runAction, sequence, type Vec2 } from "@/engine";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { FightEnemyDisappearEid, FightEnemyFlyToBossEid } from "../Config.rules";
import type { FightScene } from "../FightScene";
import { FLIGHT } from "../pace.rules";

/** Nothing flies longer between the own board and somebody's face. */
const LONGEST = 1.7;

/**
 * What players of a battle of many do to each other. It flies from the own board to the other's
 * face, from a face onto the own board, or from face to face. Elsewhere there are no faces, and
 * both ends lie on the board.
 */
export const betweenPlayers = {
  isOtherPlayer(this: FightScene, playerNum: number): boolean {
    return this.selfDSTNumber >= 0 && playerNum >= 0 && playerNum !== this.selfDSTNumber;
  },

  /** The way of something, for so long. */
  addDSTLine(this: FightScene, from: Vec2, to: Vec2, seconds: number): void {
    if (!this.DTSLine) return;
    const { node } = this.DTSLine.instantiate();
    node.position = from;
    node.width = distance(from, to);
    node.angle = angleTo(from, to);
    this.effectNode.addChild(node);
    runAction(
      node,
      sequence(
        delay(seconds),
        call(() => node.destroy()),
      ),
    );
  },

  /** Something is on its way to a player, whose face flinches when it arrives. */
  strikePlayer(this: FightScene, from: Vec2, to: Vec2, seconds: number, playerNum: number): void {
    if (this.selfDSTNumber < 0) return;
    this.addDSTLine(from, to, seconds);
    this.scheduleOnce(
      () => Net.pushLoaclMessage(LOCAL_MESSAGE.DST_PlayerDamageMsg, playerNum),
      seconds,
    );
  },

  flyToPlayer(this: FightScene, from: Vec2, to: Vec2, seconds: number, playerNum: number): void {
    this.sendEffect(FightEnemyFlyToBossEid, from, to, seconds);
    this.strikePlayer(from, to, seconds, playerNum);
  },

  flyDSTFromSrcPlayer2DstPlayer(this: FightScene, source: number, target: number): void {
    const from = this.getDSTPlayerNodePosOnGround(source);
    const to = this.getDSTPlayerNodePosOnGround(target);
    this.flyToPlayer(from, to, distance(from, to) / 300, target);
  },

  flyDSTFromSrcPos2TargetPos(this: FightScene, from: Vec2, to: Vec2, target: number): void {
    this.flyToPlayer(from, to, Math.min(LONGEST, distance(from, to) / 500), target);
  },

  /** Somebody's walkers hurry. How fast they are, the server says. */
  updateSpeedEnemy(this: FightScene, { speedEnemy }: proto.FightEvtData): void {
    if (!speedEnemy) return;
    const { srcMultiPvpPlayerNum: source, dstMultiPvpPlayerNum: target, gridIdx } = speedEnemy;
    const [fromOther, toOther] = [this.isOtherPlayer(source), this.isOtherPlayer(target)];
    if (fromOther && toOther) this.flyDSTFromSrcPlayer2DstPlayer(source, target);
    else if (toOther) {
      const cell = this.bottomGrid[gridIdx];
      const face = this.getDSTPlayerNodePosOnGround(target);
      if (cell) this.flyDSTFromSrcPos2TargetPos(cell, face, target);
    } else if (fromOther) {
      const face = this.getDSTPlayerNodePosOnGround(source);
      const [first] = this.m_EnemyArray;
      if (first) this.flyDSTFromSrcPos2TargetPos(face, first.node.position, target);
    }
  },

  /** A full bar of energy sends walkers to another player. */
  updateEnergyRelease(this: FightScene, { energyRelease }: proto.FightEvtData): void {
    if (!energyRelease || this.selfDSTNumber < 0) return;
    const { srcMultiPvpPlayerNum: source, dstMultiPvpPlayerNum: target, enemies } = energyRelease;
    const bar = source === this.selfDSTNumber ? this.dtspowerNode : null;
    bar?.setView(tab.Data.GetKeyValue_ConfigTable().DaTaoShaFullEnergy);
    const from = bar?.node.toWorld() ?? this.getDSTPlayerNodePosOnGround(source);
    this.sendEnemies(from, enemies, target);
  },

  /** They land on a path, or trouble another player. Those on their way a boss takes up, too. */
  sendEnemies(
    this: FightScene,
    from: Vec2,
    enemies: readonly proto.EnemyData[],
    target: number,
  ): void {
    const face = this.isOtherPlayer(target) ? this.getDSTPlayerNodePosOnGround(target) : null;
    for (const [i, data] of enemies.entries()) {
      const ofOwn = this.isOwnTag(data.playerTag);
      const to = face ?? this.ConvertPathLenToPos(data.initialPos, ofOwn);
      if (i === 0) this.addDSTLine(from, to, 1.1);
      const enemy = face ? null : this.addEnemyData(data, data.hp);
      enemy?.setColor("#ff0000");
      const appear = enemy && this.holdBack(enemy);
      this.sendEffect(FightEnemyFlyToBossEid, from, to, FLIGHT / 1000, () => {
        this.addEffect(FightEnemyDisappearEid, to);
        if (face) Net.pushLoaclMessage(LOCAL_MESSAGE.DST_PlayerDamageMsg, target);
        appear?.();
      });
    }
  },
};

import { Role } from "@/Logic/Common/account/Role";
import { FightPtl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { AnimationType } from "../Config.rules";
import { FightMsgManager } from "../FightMsgManager";
import type { FightScene } from "../FightScene";
import { type FightCmd, FightCmdType } from "../fightTypes";

/** Merges after which the server builds a tower of its own accord: what comes next can't be foretold. */
const summoning: readonly tab.SkillType[] = [
  tab.SkillType.SkillType_ExtraSummon,
  tab.SkillType.SkillType_CriticalSummon,
];

/**
 * What the player does on the board. It shows at once wherever its outcome can be foretold: client
 * and server draw the same numbers in the same order. Then a command waits for the server's word.
 */
export const commands = {
  /** The server keeps the outcome of everything to itself. */
  isUnpredictable(this: FightScene): boolean {
    const { myFightData } = FightMsgManager.Instance;
    return Role.Instance.IsGuideFinished() && Boolean(myFightData?.fakeRandom);
  },

  CanPreCompound(this: FightScene, source: number, target: number): boolean {
    const isFree = (cell: number) => (this.enablePreArray[cell]?.Ref ?? 0) === 0;
    return (
      !this.isUnpredictable() &&
      this.enablePrecompound &&
      isFree(source) &&
      isFree(target) &&
      FightMsgManager.Instance.GetRandomPoolSize() > 0
    );
  },

  /** -1 when it can't be foretold, or when there is none. */
  getRandomGrid(this: FightScene): number {
    const session = FightMsgManager.Instance;
    if (session.GetRandomPoolSize() === 0) return -1;
    const empty = this.bottomTowerGrid.flatMap((tower, cell) => (tower ? [] : [cell]));
    if (empty.length < 2) return empty[0] ?? -1;
    return empty[session.GetRandomNum(empty.length)] ?? -1;
  },

  getRandomTower(this: FightScene): number {
    const slot = FightMsgManager.Instance.GetRandomNum(this.deckItems.length);
    return this.deckItems[slot]?.staticId ?? -1;
  },

  /**
   * `show` lets the player see what comes of a command, and answers what to wait for. Returns the
   * number that the request carries.
   */
  foretell(this: FightScene, show: () => Omit<FightCmd, "cmdId">): number {
    const cmdId = ++this.autoCmdId;
    this.cmdArray.push({ cmdId, ...show() });
    return cmdId;
  },

  preBuildTower(this: FightScene): void {
    if (!this.canBuildTower()) return;
    const session = FightMsgManager.Instance;
    const canForetell =
      !this.isUnpredictable() && this.enablePrebuild.Ref === 0 && session.GetRandomPoolSize() >= 2;
    const cmdID = canForetell ? this.foretell(() => this.showBuild()) : 0;
    this.firstBuildLv = 1;
    Net.request(FightPtl.FightBuildReq, { cmdID, fightInstanceId: session.FightInstanceID });
  },

  showBuild(this: FightScene): Omit<FightCmd, "cmdId"> {
    const gridIndex = this.getRandomGrid();
    const cardId = this.getRandomTower();
    const level = Math.max(1, this.firstBuildLv);
    const animation = AnimationType.TowerAppear;
    this.buildTower(gridIndex, cardId, level, true, { animation });
    this.payBuild();
    return { type: FightCmdType.Build, cells: [gridIndex], gridIndex, cardId, level };
  },

  payBuild(this: FightScene): void {
    const { currentMana, currentCost } = this;
    // The server's figure may have the next towers' prices in it already.
    this.setMana(currentMana - currentCost, currentMana);
    this.addCost(this.costIncrement);
    this.updateBuildBtnStatus();
  },

  /** `level`: of the tower that comes of it. */
  preCompoundTower(this: FightScene, source: number, target: number, level: number): void {
    this.merge(source, target, () => {
      const skill = this.bottomTowerGrid[target]?.getCompoundSkill();
      if (skill && summoning.includes(skill.Type)) this.enablePrebuild.addRef();
      const cardId = this.getRandomTower();
      this.compoundTower(source, target, cardId, level, true);
      return { type: FightCmdType.Compound, gridIndex: target, cardId, level };
    });
  },

  preCopyTower(this: FightScene, source: number, target: number): void {
    const tower = this.bottomTowerGrid[target];
    if (!tower) return;
    const { CardId: cardId, Level: level } = tower;
    this.merge(source, target, () => {
      this.copyTower(source, cardId, level, true);
      return { type: FightCmdType.Copy, gridIndex: source, cardId, level };
    });
  },

  preConsumeTower(this: FightScene, source: number, target: number): void {
    this.merge(source, target, () => {
      this.consumeTower(source, target, true);
      return { type: FightCmdType.Consume, gridIndex: source };
    });
  },

  preAddCompoundTower(this: FightScene, source: number, target: number, levels: number): void {
    this.merge(source, target, () => {
      this.addCompoundTower(source, target, levels, true);
      return { type: FightCmdType.AddCompound, gridIndex: source };
    });
  },

  preSwitchTower(this: FightScene, source: number, target: number): void {
    this.merge(source, target, () => {
      this.switchTower(source, target, true);
      return { type: FightCmdType.Switch, gridIndex: target, srcGridIdx: source };
    });
  },

  preSnipingTower(this: FightScene, source: number, target: number): void {
    const sniper = this.bottomTowerGrid[target];
    if (!sniper) return;
    this.merge(source, target, () => {
      sniper.isSniping = true;
      this.deleteTower(source, true, true);
      return { type: FightCmdType.Sniping, gridIndex: target };
    });
  },

  merge(
    this: FightScene,
    srcGridIndex: number,
    dstGridIndex: number,
    show: () => Omit<FightCmd, "cmdId" | "cells">,
  ): void {
    const cells = [srcGridIndex, dstGridIndex];
    const canForetell = this.CanPreCompound(srcGridIndex, dstGridIndex);
    const cmdID = canForetell ? this.foretell(() => ({ ...show(), cells })) : 0;
    Net.request(FightPtl.FightCompoundReq, { cmdID, srcGridIndex, dstGridIndex });
  },

  // --- What waits for the server ---

  getCmd(this: FightScene, cmdId: number, remove = false): FightCmd | null {
    if (this.isLookModel()) return null;
    const command = this.cmdArray.find((other) => other.cmdId === cmdId) ?? null;
    if (remove) this.cmdArray = this.cmdArray.filter((other) => other !== command);
    return command;
  },

  deleteCmd(this: FightScene, cmdId: number): void {
    this.cmdArray = this.cmdArray.filter((other) => other.cmdId !== cmdId);
  },
};

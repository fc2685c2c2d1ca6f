/*
 * Takes in the server's events on towers and sorts them into two paths. An event that answers a
 * foretold command of the player is compared with that command, which leaves the queue. Whatever
 * else concerns a half that shows is carried out on the board, mostly after a check that its cells
 * are up to date. Where the two sides disagree, no single cell is mended: RequestSnapshot asks for
 * the whole board.
 */
import { Role } from "@/Logic/Common/account/Role";
import { GuideController } from "@/Logic/Guide/GuideController";
import { PlaySound } from "@/Logic/Utils/Sound";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AnimationType } from "../Config.rules";
import type { FightScene } from "../FightScene";
import { type FightCmd, FightCmdType } from "../fightTypes";
import { type Tower, TowerPlaceholder } from "../Tower";
import { optionsOf } from "./towers";

type TowerRecord = proto.FightTowerData;

/**
 * The ID alone doesn't do: a tower with the right ID but another level counts as different, and
 * buildFromRecord then asks for a snapshot.
 */
const isSameTower = (tower: Tower, { towerID, cardID, towerCompound }: TowerRecord): boolean =>
  tower.InstanceId === towerID && tower.CardId === cardID && tower.Level === towerCompound;

/**
 * Cell, card and level must all agree. A command for cell 3, card 7 and level 2 fails against a
 * record that has level 3.
 */
const isAsForetold = (
  command: FightCmd,
  { gridIndex, cardID, towerCompound }: TowerRecord,
): boolean =>
  command.gridIndex === gridIndex && command.cardId === cardID && command.level === towerCompound;

/**
 * The server's word on the towers. The player's own were foretold and show already: they are only
 * checked, and whatever differs brings the whole board anew.
 */
export const echoes = {
  /** Whether the player has seen it already. */
  isEcho(this: FightScene, playerTag: number, cmdId: number): boolean {
    // Requests carry 0 when their outcome wasn't foretold, so such an event still has to be
    // carried out, even on the player's own side.
    return this.isOwnTag(playerTag) && cmdId !== 0 && !this.isLookModel();
  },

  /**
   * Whether what the server tells of these cells is about the towers that stand there. The player
   * may have moved or merged them ahead of it, and one that transforms shows its old shape to the
   * end: then the whole board comes anew.
   */
  isUpToDate(this: FightScene, playerTag: number, ...cells: readonly number[]): boolean {
    const isOwn = this.isOwnTag(playerTag);
    const towers = this.towersOf(isOwn);
    // Only the player's own board can run ahead. A waiting command names each cell it touches, so
    // a merge from 2 to 5 puts both in doubt until its answer comes.
    const isAhead = (cell: number) => isOwn && this.cmdArray.some((it) => it.cells.includes(cell));
    const isBehind = (cell: number) => towers[cell]?.AnimType === AnimationType.Transform;
    // One doubtful cell is enough. Callers must stop on false, as the snapshot is on its way by
    // then.
    if (!cells.some((cell) => isAhead(cell) || isBehind(cell))) return true;
    this.RequestSnapshot();
    return false;
  },

  updateBuidTower(this: FightScene, { buildTower }: proto.FightEvtData): void {
    for (const record of buildTower?.tower ?? []) {
      if (this.isOwnTag(record.playerTag)) this.checkBuildTowerCmd(record);
      else if (this.isMultiplePvp() || !this.buildFromRecord(record)) return;
    }
  },

  /** False where another tower stands already. */
  buildFromRecord(this: FightScene, record: TowerRecord): boolean {
    const isOwn = this.isOwnTag(record.playerTag);
    const there = this.towersOf(isOwn)[record.gridIndex];
    // A tower that matches the record stays as it is. False also keeps checkBuildTowerCmd from
    // paying for a tower that it didn't build.
    if (there) {
      if (!isSameTower(there, record)) this.RequestSnapshot();
      return false;
    }
    const { gridIndex, cardID, towerCompound } = record;
    const animation = AnimationType.TowerAppear;
    this.buildTower(gridIndex, cardID, towerCompound, isOwn, { ...optionsOf(record), animation });
    return true;
  },

  checkBuildTowerCmd(this: FightScene, record: TowerRecord): void {
    if (this.isEcho(record.playerTag, record.cmdId)) {
      this.checkForetold(record, AnimationType.TowerAppear);
      return;
    }
    if (!this.buildFromRecord(record)) return;
    // A free tower costs nothing and releases enablePrebuild, which preCompoundTower holds while a
    // summoned tower is due. Any other is paid for now; a foretold one was paid for in showBuild.
    if (record.free) this.enablePrebuild.decRef();
    else this.payBuild();
  },

  /** `isAccepted`: whether what came of the command is what it asked for. */
  checkForetold(
    this: FightScene,
    record: TowerRecord,
    animation: AnimationType,
    isAccepted = isAsForetold,
  ): void {
    const { gridIndex, cardID, towerCompound, towerID, cmdId, countdown, duration } = record;
    // Leaves the queue whatever the outcome, or isUpToDate would go on taking its cells for ahead.
    const command = this.getCmd(cmdId, true);
    // By now it may have been moved, or merged into another one.
    const tower = this.bottomTowerGrid.find((tower) => tower?.cmdId === cmdId);
    // A placeholder in the record's own cell gives way to the real tower, with no comparison.
    // Otherwise a waiting command has to pass isAccepted; if none waits, a tower that bears its
    // number will do. When the command passes but its tower has been merged away since, nothing is
    // left to do.
    const isPlaceholder = tower instanceof TowerPlaceholder;
    if (isPlaceholder && tower === this.bottomTowerGrid[gridIndex]) {
      this.deleteTower(gridIndex, true);
      const options = { ...optionsOf(record), animation };
      this.buildTower(gridIndex, cardID, towerCompound, true, options);
    } else if (command ? !isAccepted(command, record) : !tower) this.RequestSnapshot();
    else if (tower && !isPlaceholder) {
      // The tower shown was right and stays. Only what the server alone knows is filled in: its ID
      // and its countdown.
      tower.InstanceId = towerID;
      this.checkNewTowerBuff(tower);
      tower.setCountdown(countdown, duration);
    }
  },

  updateCompound(this: FightScene, { compound }: proto.FightEvtData): void {
    if (!compound) return;
    const { compoundTower: record, addMoney, dstGridIndex } = compound;
    const isOwn = this.isOwnTag(record.playerTag);
    if (!isOwn && this.isMultiplePvp()) return;
    this.checkCompoundTowerCmd(compound);
    // Outside the check on purpose: the mana is due whether the merge was foretold or not.
    if (isOwn && addMoney > 0) this.gainMana(addMoney, dstGridIndex);
  },

  checkCompoundTowerCmd(
    this: FightScene,
    { srcGridIndex, dstGridIndex, compoundTower: record }: proto.FightEvtCompound,
  ): void {
    if (this.isEcho(record.playerTag, record.cmdId)) {
      this.checkForetold(record, AnimationType.TowerCompound);
      return;
    }
    const { cardID, towerCompound, playerTag } = record;
    const isOwn = this.isOwnTag(playerTag);
    if (!this.isUpToDate(playerTag, srcGridIndex, dstGridIndex)) return;
    const result = [cardID, towerCompound, isOwn, optionsOf(record)] as const;
    this.compoundTower(srcGridIndex, dstGridIndex, ...result);
  },

  updateChangeTower(this: FightScene, { changeTower }: proto.FightEvtData): void {
    if (changeTower) this.checkChangeTower(changeTower);
  },

  checkChangeTower(this: FightScene, { tower: record }: proto.FightEvtChangeTower): void {
    if (this.isEcho(record.playerTag, record.cmdId)) {
      // A copy was foretold with its card and level and must match in full: level 3 foretold and
      // level 2 told brings a snapshot. Other commands pass as they are.
      this.checkForetold(
        record,
        AnimationType.TowerAppear,
        (command) => command.type !== FightCmdType.Copy || isAsForetold(command, record),
      );
    } else this.changeTower(record);
  },

  updateConsume(this: FightScene, { consume }: proto.FightEvtData): void {
    if (!consume) return;
    const { playerTag, cmdID, srcGridIndex, dstGridIndex } = consume;
    // preConsumeTower stores the source as the command's cell, and no card or level, so the source
    // is all there is to compare.
    if (this.isEcho(playerTag, cmdID)) this.checkSource(cmdID, srcGridIndex);
    else if (this.showsSide(playerTag) && this.isUpToDate(playerTag, srcGridIndex, dstGridIndex)) {
      this.consumeTower(srcGridIndex, dstGridIndex, this.isOwnTag(playerTag));
    }
  },

  updateAddCompoundLv(this: FightScene, { addCompoundLv }: proto.FightEvtData): void {
    if (!addCompoundLv) return;
    const { PlayerTag, CmdId, srcGridIndex, dstGridIndex, addLv } = addCompoundLv;
    if (this.isEcho(PlayerTag, CmdId)) this.checkSource(CmdId, srcGridIndex);
    else if (this.showsSide(PlayerTag) && this.isUpToDate(PlayerTag, srcGridIndex, dstGridIndex)) {
      this.addCompoundTower(srcGridIndex, dstGridIndex, addLv, this.isOwnTag(PlayerTag));
    }
  },

  checkSource(this: FightScene, cmdId: number, source: number): void {
    const command = this.getCmd(cmdId, true);
    // A command that waits no longer raises no alarm. One stored for cell 4 passes when the event
    // says 4 and brings a snapshot when it says 5.
    if (command && command.gridIndex !== source) this.RequestSnapshot();
  },

  updateSwitchTower(this: FightScene, event: proto.FightEvtData): void {
    if (!event.switch) return;
    const { PlayerTag, CmdId, srcGridIndex, dstGridIndex } = event.switch;
    if (!this.isEcho(PlayerTag, CmdId)) {
      if (!this.showsSide(PlayerTag)) return;
      if (!this.isUpToDate(PlayerTag, srcGridIndex, dstGridIndex)) return;
      this.switchTower(srcGridIndex, dstGridIndex, this.isOwnTag(PlayerTag));
      return;
    }
    const command = this.getCmd(CmdId, true);
    // preSwitchTower stores the target as gridIndex and the source as srcGridIdx. A switch from 2
    // to 5 is kept as 5 and 2, and both ends must agree.
    const differs =
      command && (command.gridIndex !== dstGridIndex || command.srcGridIdx !== srcGridIndex);
    if (differs) this.RequestSnapshot();
    else if (!Role.Instance.IsGuideFinished() && GuideController.isGuiding()) {
      // Reached on the echo path alone, so the guide goes on only after the server has answered
      // the switch.
      Net.pushLoaclMessage(LOCAL_MESSAGE.NotifyExchangeTower);
    }
  },

  /** Where many fight, only the player's own half shows. */
  showsSide(this: FightScene, playerTag: number): boolean {
    return this.isOwnTag(playerTag) || !this.isMultiplePvp();
  },

  updateTowerDiedAddMoney(this: FightScene, { towerDiedAddMoney }: proto.FightEvtData): void {
    if (!towerDiedAddMoney) return;
    const { playerTag, money, gridIdx } = towerDiedAddMoney;
    if (this.isOwnTag(playerTag) && money > 0) this.gainMana(money, gridIdx);
  },

  gainMana(this: FightScene, amount: number, cell: number): void {
    this.addMana(amount);
    PlaySound("CompoundMana");
    const place = this.bottomGrid[cell];
    // The mana is added in any case; a cell that the grid lacks only leaves the number unseen.
    if (place) this.showMana(amount, place);
  },
};

import { after, ClipPlayer, isValid } from "@/engine";
import { Stopwatch } from "@/Logic/Utils/Stopwatch";
import { Waiting } from "@/Logic/Utils/Waiting";
import { FightPtl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { FightMsgManager } from "../FightMsgManager";
import type { FightScene } from "../FightScene";
import { FightStatus } from "../fightTypes";
import { optionsOf } from "./towers";

const WAITING = "Snapshot";

/** Puts the board right: the server sends it whole, and the client builds it anew. */
export const snapshot = {
  /** Until the latest one has come, the player can't do anything that it would take back. */
  RequestSnapshot(this: FightScene): void {
    if (this.status === FightStatus.End) return;
    const session = FightMsgManager.Instance;
    const watched = { instanceId: session.liveInstanceId, isLiveRoom: true };
    this.snapshotsAwaited++;
    Net.request(FightPtl.FightSnapshotReq, this.isLookModel() ? watched : {});
    Waiting.Show(WAITING, 0, 0);
    if (this.status === FightStatus.Running) this.status = FightStatus.RequsetSnapshot;
    // Who watches draws no numbers.
    if (!this.isLookModel()) session.clearRandomNum();
  },

  /** After the end there may be none. */
  stopWaitingForBoard(this: FightScene): void {
    Waiting.Hide(WAITING, true);
  },

  onSnapshotRsp(this: FightScene, answer: proto.Msg_FightSnapshotRsp): void {
    this.snapshotsAwaited = Math.max(0, this.snapshotsAwaited - 1);
    const isRefused = answer.result !== proto.CommonErrorCode.Succeed;
    if (this.snapshotsAwaited > 0 && !isRefused) return;
    this.stopWaitingForBoard();
    if (this.status === FightStatus.End) return;
    if (!isRefused) {
      this.ResetBySnapshot(answer);
      return;
    }
    // The fight is over on the server; an end that shows already goes its way.
    if (this.status === FightStatus.ShowingEndEffect) return;
    this.status = FightStatus.WaitingEnd;
    if (this.fightEndData) this.fightEnd(this.fightEndData);
  },

  ResetBySnapshot(this: FightScene, board: proto.Msg_FightSnapshotRsp): void {
    const session = FightMsgManager.Instance;
    session.PlayerTag = board.playerTag;
    this.node.get(ClipPlayer)?.play("Fighting");
    session.startClock(board.timestamp);
    session.ClearEvent();
    // It has all that was asked for before it.
    this.cmdArray = [];
    this.openGates();
    this.clearBoard();
    if (this.showBtnSurrender) {
      // The next board ends the scene's own timers: a slow phone would never get there.
      after(1, () => isValid(this) && this.setSurrenderVisible(true));
    }
    for (const record of board.tower) {
      const { gridIndex, cardID, towerCompound, playerTag } = record;
      const options = { ...optionsOf(record), uncounted: true };
      this.buildTower(gridIndex, cardID, towerCompound, this.isOwnTag(playerTag), options);
    }
    for (const isOwn of [true, false]) {
      if (this.towersOf(isOwn).some(Boolean)) this.checkTotalCompoundLv(isOwn, true);
    }
    this.updateTowerBuff(board.towerBuff, true);
    this.resetGroundGridBuff(board.gridBuff);
    this.isBossEntering = false;
    for (const data of board.enemies) {
      const enemy = this.addEnemyData(data);
      if (!enemy) continue;
      enemy.Attr.Hp = data.hp;
      const isEntering = enemy.IsBoss && data.initialPos === 0;
      this.isBossEntering ||= isEntering;
      if (isEntering || this.enemyPaused) enemy.pauseWalk();
    }
    session.Mana = board.mana;
    this.setMana(board.mana);
    this.setCost(board.cost);
    this.setLordSkillCost(board.lordSkillCost);
    this.firstBuildLv = board.firstBuildLv;
    this.bottomMaster.setCountdown(board.lordSkillCountdown / 1000, board.lordSkillCD / 1000);
    for (const [tag, hearts] of board.playerHeart.entries()) this.setPlayerHp(tag, hearts);
    this.resetWave(board.waveInfo);
    this.status = FightStatus.Running;
    for (const [tag, { data }] of board.strengthData.entries()) {
      for (const [slot, level] of data.entries()) this.setStrength(slot, level, this.isOwnTag(tag));
    }
    this.setDeletegateOPStatus(board.DeletegateStatus);
    for (const [playerTag, flameDamage] of board.flameDamage.entries()) {
      this.updateFlameDamage(new proto.FightEvtFlameDamage({ playerTag, flameDamage }));
    }
    session.multiPvpBattleInfo = board.multiPvpBattle ?? null;
    this.appearDSTPlayers(session.multiPvpBattleInfo);
    this.playingEffect.clear();
    this.updateBuildBtnStatus();
  },

  openGates(this: FightScene): void {
    this.enablePrecompound = !this.isUnpredictable();
    this.aims = [];
    if (this.isUnpredictable()) this.enablePrebuild.addRef();
    else this.enablePrebuild.clear();
    for (const gate of this.enablePreArray) gate.clear();
  },

  /** Everything that moves, and everything that is about to happen. */
  clearBoard(this: FightScene): void {
    this.clearTowerSelect();
    for (const isOwn of [true, false]) {
      for (const cell of this.towersOf(isOwn).keys()) this.deleteTower(cell, isOwn);
    }
    this.removeAllEnemies();
    this.groundBuffSums.clear();
    // What waited for a tower or an enemy is in the new board, or over by now.
    this.towerBuffDict.clear();
    this.dyingEnemy.clear();
    this.unscheduleAll();
    // What a timer would have taken away.
    for (const layer of [this.bulletNode, this.effectNode, this.undergroundNode]) {
      layer.destroyAllChildren();
    }
    for (const tip of [this.lordSkillBottom, this.lordSkillTop]) tip.node.active = false;
    this.hideBossTip();
    this.initScheduler();
  },

  resetWave(this: FightScene, { waveNum, countdown, bossId }: proto.FightEvtNewWave): void {
    if (waveNum <= 0) return;
    this.lblRoundNum.text = waveNum;
    this.bossStopwatch = Stopwatch.create(countdown - 1);
    this.currentWave = waveNum;
    this.updateCountdown(0);
    this.showUI();
    const boss = tab.Data.EnemyTableByID.getValue(bossId);
    if (boss) this.showBossInfo(boss);
    else this.bossInfoNode.active = false;
  },
};

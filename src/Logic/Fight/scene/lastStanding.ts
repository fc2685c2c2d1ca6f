import { moveTo, runAction, stopActions, type Vec2 } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { FightPtl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { FightMsgManager } from "../FightMsgManager";
import type { FightScene } from "../FightScene";
import { FightStatus } from "../fightTypes";

type Aim = Pick<proto.MultiPvpBattleInfo, "targetRule" | "targetNumber">;

/** Of the mark on the player's target. */
const MOVE = "aim";

const { SelectTarget } = proto.MultiPvpTargetRule;

/** Numbers of players left that are worth a word. */
const MILESTONES = [20, 10, 5];

/**
 * The battle of many: each has a board of their own, and sees the others' faces above it. Who is
 * still there, whom the player aims at, and the way out.
 */
export const lastStanding = {
  /** As it stands: at the start, or when the player comes back to it. */
  appearDSTPlayers(this: FightScene, battle: proto.MultiPvpBattleInfo | null): void {
    if (!this.isMultiplePvp()) return;
    for (const part of [this.topBgNode, this.topInfo, this.lbfight_enemy?.node]) {
      if (part) part.active = false;
    }
    if (!battle) return;
    const own = battle.players.find(({ baseInfo }) => baseInfo.roleUUID === Role.Instance.ID);
    this.selfDSTNumber = own?.num ?? -1;
    this.DSTPlayerNum2Node.clear();
    const others = battle.players.filter((player) => player !== own);
    this.topDSTPlayersNode?.randomAppear(others, this.DSTPlayerNum2Node);
    this.setDSTPowerbar(battle.energy);
    this.countPlayersLeft();
    this.followTargetRule(battle);
    if (own && own.rank > 0) this.leaveBattle();
  },

  getDSTPlayerNodePosOnGround(this: FightScene, playerNum: number): Vec2 {
    return this.DSTPlayerNum2Node.get(playerNum)?.toWorld() ?? { x: 0, y: 0 };
  },

  /** Answers how many there are. */
  countPlayersLeft(this: FightScene): number {
    const { multiPvpBattleInfo, playersOut, killsOfPlayers } = FightMsgManager.Instance;
    const left = (multiPvpBattleInfo?.players.length ?? 0) - playersOut.length;
    if (this.DSTLeftPeople) this.DSTLeftPeople.text = left;
    this.dtsKillCount?.setKillCount(killsOfPlayers.get(this.selfDSTNumber) ?? 0);
    return left;
  },

  /** Somebody is out, or has won. */
  onPlayerOut(this: FightScene, player: proto.MultiPvpPlayer): void {
    const left = this.countPlayersLeft();
    this.showRanking();
    if (player.rank > 1) {
      const { roleName } = player.baseInfo;
      const rest = MILESTONES.includes(left) ? `还剩余${left}人` : "";
      ShowTipsOfCustomString(`${roleName}死亡${rest}`);
      Net.pushLoaclMessage(LOCAL_MESSAGE.DST_PlayerDeadMesage, player);
    }
    if (player.num === this.specialDSTIndex) this.hideAim();
    if (player.num === this.selfDSTNumber) this.leaveBattle();
    else if (left === 1 && this.status !== FightStatus.End) {
      this.topDSTPlayersNode?.showLastWinner();
    }
  },

  /** For the player it is over: what is left is to see how the others do. */
  async leaveBattle(this: FightScene): Promise<void> {
    this.status = FightStatus.End;
    this.stopAiming();
    FightMsgManager.Instance.ClearEvent();
    this.stopWaitingForBoard();
    this.closeQuestions();
    this.removeAllEnemyWithDestroy();
    this.bossInfoNode.active = false;
    this.DSTAfterDeadNode = await openPopup("prefab/DSTAfterDead");
    this.showRanking();
  },

  showRanking(this: FightScene): void {
    const { playersOut, killsOfPlayers } = FightMsgManager.Instance;
    this.DSTAfterDeadNode?.addDeadPlayer(playersOut, killsOfPlayers);
  },

  // --- Whom the player aims at. The server has the last word. ---

  followTargetRule(this: FightScene, { targetRule, targetNumber }: Aim): void {
    this.DTSMoudleType = targetRule;
    this.DTSMoudle?.setSelectedIndex(targetRule);
    this.hideAim();
    if (targetRule === SelectTarget) this.DSTMiaoZhunMoveTo(targetNumber);
  },

  DSTMiaoZhunMoveTo(this: FightScene, playerNum: number): void {
    const aim = this.DTSMiaoZhunEffect;
    const seat = this.DSTPlayerNum2Node.get(playerNum);
    if (!aim || !seat) return;
    this.specialDSTIndex = playerNum;
    aim.active = true;
    stopActions(aim, MOVE);
    runAction(aim, moveTo(0.5, seat.toWorld()), { tag: MOVE });
  },

  hideAim(this: FightScene): void {
    this.specialDSTIndex = -1;
    if (this.DTSMiaoZhunEffect) this.DTSMiaoZhunEffect.active = false;
  },

  /** A face was touched. */
  DSTSelectPlayer(this: FightScene, targetNumber: number): void {
    if (this.DTSMoudleType !== SelectTarget) return;
    const choice = { targetRule: SelectTarget, targetNumber };
    Net.request(FightPtl.FightMultiPvpSetTargetRuleReq, choice);
  },

  /** Aims at anybody for a start. */
  RefreshDTSMoudle(this: FightScene): void {
    const players = FightMsgManager.Instance.multiPvpBattleInfo?.players ?? [];
    const first = players.find(({ num, rank }) => rank === 0 && num !== this.selfDSTNumber);
    const choice = { targetRule: SelectTarget, targetNumber: first?.num ?? 0 };
    Net.request(FightPtl.FightMultiPvpSetTargetRuleReq, choice);
  },

  setDSTPowerbar(this: FightScene, energy: number): void {
    this.dtspowerNode?.setView(energy);
  },

  /** What the bar and the counter mean, while a finger lies on them. */
  explainStatus(this: FightScene, place: Vec2): void {
    for (const part of [this.dtspowerNode, this.dtsKillCount]) {
      part?.showtips(part.node.contains(place));
    }
  },
};

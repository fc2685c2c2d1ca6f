/*
 * Fills one row of the log from a fight and handles its two buttons. UpdateContent stores the row
 * first, since the copy check and both click handlers look up the other fighter from it. The
 * helpers at the end decide victory and title from the fight alone, so the frame and the words can
 * differ: a lost raid still gets the won frame. Cells are refilled for other rows, so each switch
 * is set both ways.
 */
import type { Button, Label, Node, Sprite } from "@/engine";
import { isCooperative, isRaid } from "@/Logic/BattleLive/fightKinds.rules";
import { Role } from "@/Logic/Common/account/Role";
import { canCopyDeck, copyDeck } from "@/Logic/Common/portraits/copyDeck";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import {
  getServerUtcTime,
  getTimeText,
  openPopup,
  setNodeAllGray,
  setTexture,
} from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { BattleLogPlayerInfo } from "./BattleLogPlayerInfo";
import { otherFighter } from "./otherFighter";

const { PvP, Challenge, SinglePve } = proto.FightType;

/**
 * A raid whose raidStage equals this is won; lower values count the stages passed.
 */
const RAID_STAGES = 3;

export interface LoggedFight {
  readonly fight: proto.FightLogData;
  /** Its place in the server's list. */
  readonly index: number;
}

/** One of the player's last fights. */
export class BattleLogCell extends InfiniteCell<LoggedFight> {
  winnode!: Node;
  losenode!: Node;
  scorenode!: Node;
  changescore!: Label;
  title!: Label;
  timepassed!: Label;
  icon!: Sprite;
  fighttypetxt!: Label;
  reportnode!: Button;
  copyteamnode!: Node;
  leftplayernode!: BattleLogPlayerInfo;
  rightplayernode!: BattleLogPlayerInfo;

  /**
   * Null until the first UpdateContent; the handlers do nothing before that.
   */
  private row: LoggedFight | null = null;

  UpdateContent(row: LoggedFight): void {
    // Has to come before checkCopyCondition below, which would otherwise judge the deck of the
    // previous row.
    this.row = row;
    const { Type, ChallengeId, ChangeScore, FightDatas, UTC, isReport } = row.fight;
    const kind = tab.Data.FightTypeInfoTableByFightType.getValue(Type);
    const challenge =
      Type === Challenge ? tab.Data.ChallengeTableByID.getValue(ChallengeId) : undefined;
    // An empty challenge title falls through as well as a missing one, then the kind's description
    // is used, then nothing.
    this.fighttypetxt.text = challenge?.ChalTitle || (kind?.Desc ?? "");
    setTexture(this.icon, kind?.Icon);

    this.scorenode.active = Type === PvP;
    // Only gains need a sign added; -3 brings its own.
    this.changescore.text = ChangeScore > 0 ? `+${ChangeScore}` : ChangeScore;
    this.title.text = titleOf(row.fight);
    // Whoever defended together has done well however far they came.
    this.winnode.active = hasPartner(Type) || isWon(row.fight);
    this.losenode.active = !this.winnode.active;

    this.reportnode.node.active = hasPartner(Type);
    this.reportnode.interactable = !isReport;
    setNodeAllGray(this.copyteamnode, !this.checkCopyCondition());
    const [left, right] = FightDatas;
    this.leftplayernode.setView(left, true);
    this.rightplayernode.setView(right, false);
    // Can be zero or negative when the clocks differ slightly or the fight has just ended, which
    // reads as "just now".
    const seconds = getServerUtcTime() - UTC;
    this.timepassed.text = seconds > 0 ? `${getTimeText(seconds)}前` : "刚刚";
  }

  /**
   * Needs another fighter in the stored row; without one the deck can't be copied.
   */
  checkCopyCondition(): boolean {
    const other = this.row && otherFighter(this.row.fight);
    return other ? canCopyDeck(other) : false;
  }

  copyClick(): void {
    const other = this.row && otherFighter(this.row.fight);
    if (other) copyDeck(this.copyteamnode, other);
  }

  async reportClick(): Promise<void> {
    // Taken before the wait: the cell may get another row while the popup opens, and the report
    // must still name the fight that was clicked.
    const { row } = this;
    const other = row && otherFighter(row.fight);
    if (!other) return;
    const question = await openPopup("prefab/ReportConfirmTips");
    question?.setinfo(other.roleId, row.index);
  }
}

const hasPartner = (type: proto.FightType): boolean => isCooperative(type) || isRaid(type);

/**
 * SinglePve is never a victory here, whoever is named as winner.
 */
const isWon = ({ Type, WinRoleId }: proto.FightLogData): boolean =>
  Type !== SinglePve && WinRoleId === Role.Instance.RoleData.id;

function titleOf(fight: proto.FightLogData): string {
  const { Type, raidStage } = fight;
  // A WaveNum of 0 is told as wave 1.
  const wave = fight.WaveNum || 1;
  if (isCooperative(Type)) return `第${wave}波`;
  if (!isRaid(Type)) return `第${wave}回合${isWon(fight) ? "胜利" : "失败"}`;
  // With raidStage 1 the first stage is passed and the second was lost, so the title says 2.
  return raidStage === RAID_STAGES ? "第三阶段胜利" : `第${raidStage + 1}阶段失败`;
}

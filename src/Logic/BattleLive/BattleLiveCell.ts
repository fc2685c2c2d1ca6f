/*
 * Shows one room with its two fighters and lets the player join it as a watcher. `UpdateContent`
 * remembers the room, `clickWatch` asks to join it, and `onJoined` starts the fight or tells why
 * not. Each cell listens for the answers by itself, so the room's id decides which cell an answer
 * concerns.
 */
import type { Label, Node } from "@/engine";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { isCooperative, isDuel, isRaid, liveKindOf } from "./fightKinds.rules";

const { Succeed, Noexist, Overman, HasInLiveRoom } = proto.Msg_JoinLiveRoomRsp.ErrorCode;

/**
 * Codes that are missing here get the general tip in `onJoined`.
 */
const refusals: Readonly<Record<number, string>> = {
  [Noexist]: "战斗实例不存在",
  [Overman]: "观看人数超员",
  [HasInLiveRoom]: "已在直播间中",
};

/** A fight that can be watched. */
export class BattleLiveCell extends InfiniteCell<proto.LiveRoomInfo> {
  lbl_PlayerName!: Label;
  lbl_PlayerScore!: Label;
  node_PlayerHead!: PlayerCard;
  /** The heroes, and the lord last. */
  teamNode!: readonly PlayerCard[];
  left_battleLiveCellMark!: Node;
  r_lbl_PlayerName!: Label;
  r_lbl_PlayerScore!: Label;
  r_node_PlayerHead!: PlayerCard;
  r_teamNode!: readonly PlayerCard[];
  right_battleLiveCellMark!: Node;
  lbl_watchNumber!: Label;
  node_fight!: Node;
  node_hezuo!: Node;
  node_pveboss!: Node;

  /**
   * Null until a room with two players has been shown; until then clicks do nothing.
   */
  private info: proto.LiveRoomInfo | null = null;
  /** An answer is under way. */
  private bclick = false;

  override onLoad(): void {
    Net.listen(Ptl.JoinLiveRoomRsp, this.onJoined, this);
  }

  UpdateContent(room: proto.LiveRoomInfo): void {
    const [left, right] = room.players;
    // Without both players there is nothing to set against each other, and the cell keeps what it
    // showed before.
    if (!left || !right) return;
    // A lock from the room shown before must not block the new one.
    this.bclick = false;
    this.info = room;
    const { numberOfWatch, rolesPri, fightType } = room;
    this.lbl_watchNumber.text = numberOfWatch;
    // Priorities count only when both players have one: [0, 2] marks the right side, while a lone
    // [2] marks neither.
    const [leftPriority = 0, rightPriority = 0] = rolesPri.length > 1 ? rolesPri : [];
    this.left_battleLiveCellMark.active = leftPriority > 0;
    this.right_battleLiveCellMark.active = rightPriority > 0;
    this.node_fight.active = isDuel(fightType);
    this.node_hezuo.active = isCooperative(fightType);
    this.node_pveboss.active = isRaid(fightType);

    this.lbl_PlayerName.text = left.name;
    this.lbl_PlayerScore.text = left.rankScore;
    showFighter(left, this.node_PlayerHead, this.teamNode);
    this.r_lbl_PlayerName.text = right.name;
    this.r_lbl_PlayerScore.text = right.rankScore;
    showFighter(right, this.r_node_PlayerHead, this.r_teamNode);
  }

  /** Of the first or the second player. */
  openProfile(player: 0 | 1): void {
    // Nothing opens for a player without an id.
    const roleId = this.info?.players[player]?.roleId;
    if (roleId) openProfile(roleId);
  }

  clickWatch(): void {
    // `bclick` keeps a second press from sending another request before the first is answered.
    if (!this.info || peakMatchManager.isInPeakMatch() || this.bclick) return;
    this.bclick = true;
    Net.request(Ptl.JoinLiveRoomReq, { roomId: this.info.roomId });
  }

  private onJoined({ roomId, result }: proto.Msg_JoinLiveRoomRsp): void {
    // Stands before the comparison of ids, so an answer for any room unlocks this cell too.
    this.bclick = false;
    if (!this.info || roomId !== this.info.roomId) return;
    if (result === Succeed) {
      // Locks again, so that no further request leaves this cell while the fight is being loaded.
      this.bclick = true;
      // Room and kind come from the cell whose id matches the answer. After presses on two cells,
      // the fight that was joined is therefore the one that starts, not the one pressed last.
      FightLoader.Instance.StartWatchLive(liveKindOf(this.info.fightType), this.info);
    } else ShowTipsOfCustomString(refusals[result] ?? "加入失败");
  }
}

/**
 * Fills the head and the cards of one side; both sides go through here, so they can't come to
 * differ.
 */
function showFighter(
  { headId, roleLv, avatarFrame, deckData, lordData }: proto.FightData,
  head: PlayerCard,
  team: readonly PlayerCard[],
): void {
  head.initData(headId, roleLv, false, true, 0, avatarFrame);
  // A team may have fewer cards than the data asks for; a missing card is passed over.
  const show = (card: PlayerCard | undefined, data: proto.FightCardData) => {
    card?.initSkinCardData(data.staticId, data.skinId, data.level, false);
    card?.setOtherCoresLevel(data.coresLv);
  };
  // The last card is kept for the lord: with six cards at most five heroes are shown, at 0 to 4,
  // and the lord at 5.
  for (const [i, data] of deckData.slice(0, team.length - 1).entries()) show(team[i], data);
  show(team.at(-1), lordData);
}

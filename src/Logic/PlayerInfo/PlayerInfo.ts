/*
 * Shows one player's public record and offers what fits: editing on one's own profile, contact and
 * visits on another's. `initData` asks the server, and `showRecord` spreads the answer over the
 * blocks; `record` and `player` keep it for the taps that follow. `isSelf` is worked out from the
 * record shown, not from the id asked for, so it always matches what is on screen. Changes to
 * one's own name or look arrive as local messages and are patched into `player`, without waiting
 * for a new record.
 */
import type { Button, Label, Node, Sprite } from "@/engine";
import { setAllianceBadge } from "@/Logic/Alliance/AllianceCommonInterface";
import { Native2JsInterface } from "@/Logic/Common/account/Native2JsInterface";
import { Role } from "@/Logic/Common/account/Role";
import { addFriend } from "@/Logic/Common/CommonInterface";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { farmManager } from "@/Logic/Farm/FarmManager";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { LoginData } from "@/Logic/Login/LoginData";
import type { StarsNode } from "@/Logic/Season/StarsNode";
import {
  getServerUtcTime,
  openPopup,
  ShowTips,
  ShowTipsOfCustomString,
  setTitle,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { PlayerInfoFightRecordModel } from "./PlayerInfoFightRecordModel";
import type { PlayerInfoFormationModel } from "./PlayerInfoFormationModel";
import type { PlayerInfoSeasonModel } from "./PlayerInfoSeasonModel";
import type { PlayerInfoSeasonRecordModel } from "./PlayerInfoSeasonRecordModel";
import { rankOf } from "./rankOf";

/** Of players whose record names none. */
const UNKNOWN_GROUP = "1000";

/** What everybody may know of a player, and what can be done there: `openProfile` opens it. */
export class PlayerInfo extends PopLayer {
  node_role_card!: PlayerCard;
  lbl_name!: Label;
  lbl_role_level!: Label;
  lbl_title!: Label;
  /** The whole line that the title stands on. */
  node_title!: Node;
  lbl_server!: Label;

  lbl_season_score!: Label;
  lbl_season_name!: Label;
  node_rank_level_starsNode!: StarsNode;

  node_have_alliance!: Node;
  node_nothave_alliance!: Node;
  spr_alliance_badge!: Sprite;
  lbl_alliance_name!: Label;
  lbl_alliance_score!: Label;
  lblevel!: Label;

  /** On one's own profile. */
  btn_change_name!: Button;
  btn_change_title!: Button;
  /**
   * The head itself can be tapped as well as the pencil beside it; both lead to `onChangeLook`.
   */
  node_setHead!: Button;
  node_setHeadbtn!: Button;
  /** On others', once it is known who that is: none moves to where another one was. */
  node_actions!: Node;
  btn_add_friend!: Button;
  btn_private_chat!: Button;
  btn_farm!: Button;

  node_player_cur_season_model!: PlayerInfoSeasonModel;
  node_player_history_season_model!: PlayerInfoSeasonRecordModel;
  node_fight_record_model!: PlayerInfoFightRecordModel;
  node_player_formation_model!: PlayerInfoFormationModel;

  /** Null until the server has answered. */
  private record: proto.Msg_PlayerInfoRsp | null = null;
  /**
   * Starts as an empty message, so that methods called before the first answer have an object to
   * read.
   */
  private player = new proto.PlayerBaseInfo();
  private isFromFarm = false;
  /** Whose record it is, or will be. */
  private roleId = "";

  override onLoad(): void {
    Net.listen(Ptl.PlayerInfoRsp, this.showRecord, this);
    Net.listen(Ptl.CheckPlayerIsMyFriendRsp, this.onFriendChecked, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeNameSuccess, this.onNewName, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeHeadFrame, this.onNewLook, this);
    Net.keepUpToDate(this.ask, this);
  }

  private ask(): void {
    // The id is empty until `initData` has run, and until then there is nobody to ask about.
    if (this.roleId) Net.request(Ptl.PlayerInfoReq, { roleId: this.roleId });
  }

  /**
   * Starts a visit to a profile, also when the popup already shows another one. It clears
   * `isFromFarm`, so `isInFarm` has to be called afterwards.
   */
  initData(roleId: string): void {
    this.isFromFarm = false;
    this.roleId = roleId;
    this.ask();
    // Compares the id asked for, because `player` may still hold the previous record and `isSelf`
    // would speak of that one.
    const isOther = roleId !== Role.Instance.ID;
    // Settled here and not in `showButtons`; the hidden row keeps it out of sight until the record
    // comes.
    this.btn_farm.node.active = isOther && farmManager.selfIsOpenFarm() && !FightInstance;
    this.node_actions.active = false;
  }

  /** The farm shows another one in its place, rather than being opened anew. */
  isInFarm(isFromFarm: boolean): void {
    this.isFromFarm = isFromFarm;
  }

  private get isSelf(): boolean {
    return this.player.roleId === Role.Instance.ID;
  }

  // --- The record ---

  showRecord(record: proto.Msg_PlayerInfoRsp): void {
    // There is no such player.
    if (!record.playerBaseInfo) return;
    // Set after the check above, so an unknown player leaves the former record in place for the
    // buttons.
    this.record = record;
    // Must be set before the calls below: the head, the title, the buttons and `isSelf` all read
    // it.
    this.player = record.playerBaseInfo;
    const { roleName, roleLevel, groupName } = this.player;
    this.lbl_name.text = roleName;
    this.lbl_role_level.text = roleLevel;
    this.lbl_server.text = `区服：${groupName}`;
    this.showHead();
    this.showTitle();
    this.showButtons();
    this.showSeason(record.seasonInfo);
    this.showAlliance(record.allianceInfo);
    this.node_fight_record_model.initData(record.fightRecordInfo, record.worldBossInfo);
    const { cardLists, talentItems } = record.pvpCardInfo;
    const { devilCardData } = record.playerDevilInfo;
    this.node_player_formation_model.initData(cardLists, devilCardData, talentItems, this.isSelf);
  }

  private showHead(): void {
    const { indexCard, roleLevel, avatarFrame } = this.player;
    const frame = tab.Data.ItemTableByID.getValue(avatarFrame)?.Icon ?? "";
    this.node_role_card.setHeadandFrame(indexCard, roleLevel, this.isSelf, frame);
  }

  private showTitle(): void {
    const { title } = this.player;
    const { node } = this.lbl_title;
    const hasTitle = tab.Data.TitleTableByID.containsKey(title);
    // Without a title the line remains on one's own profile, reading "称号：无". On another's it goes,
    // and with it the place to tap.
    this.node_title.active = hasTitle || this.isSelf;
    if (hasTitle) {
      setTitle(this.lbl_title, title);
      return;
    }
    node.active = true;
    this.lbl_title.text = "称号：无";
    // The popup is reused, so a badge of a title shown earlier would otherwise stay beside the
    // words.
    for (const badge of node.children) badge.active = false;
  }

  private showButtons(): void {
    const { isSelf } = this;
    const own = [
      this.btn_change_name,
      this.btn_change_title,
      this.node_setHead,
      this.node_setHeadbtn,
    ];
    for (const button of own) button.node.active = isSelf;
    this.btn_add_friend.node.active = !isSelf;
    this.btn_private_chat.node.active = !isSelf && !FightInstance;
    // Comes last, when each button in the row has its final state.
    this.node_actions.active = true;
  }

  private showSeason(season: proto.PlayerSeasonInfo): void {
    const { curScore, curMaxScore, overTimesUTC, historyScore, historyMaxScore } = season;
    this.lbl_season_score.text = curScore;
    // A score without a rank leaves the name and the stars as they are; the score and the season
    // block are still filled.
    const rank = rankOf(curScore);
    if (rank) {
      this.lbl_season_name.text = rank.row.Title;
      this.node_rank_level_starsNode.showGrade(rank.grade, curScore);
    } else console.log("Current Season Level is Error!");
    this.node_player_cur_season_model.initData(curScore, curMaxScore, overTimesUTC);

    // Judged by the best score ever, not the current one, so a player who reached the upper grades
    // once keeps this block after falling back. No rank at all counts as not having competed.
    const hasCompeted = rankOf(historyMaxScore)?.isQualifier ?? false;
    this.node_player_history_season_model.node.active = hasCompeted;
    if (hasCompeted) this.node_player_history_season_model.initData(historyScore, historyMaxScore);
  }

  private showAlliance(alliance: proto.PlayerAllianceInfo | null): void {
    // Either no alliance object or one with an empty id means that the player is in none.
    const hasAlliance = alliance !== null && alliance.allianceUUID !== "";
    this.node_have_alliance.active = hasAlliance;
    this.node_nothave_alliance.active = !hasAlliance;
    // The labels keep their old values, which can't be seen while their parent is hidden.
    if (!hasAlliance) return;
    this.lbl_alliance_name.text = alliance.allianceName;
    this.lbl_alliance_score.text = alliance.allianceScore;
    // A level of 0 is shown as 1; from 1 on, the level is shown as it is.
    this.lblevel.text = Math.max(1, alliance.allianceLevel);
    setAllianceBadge(this.spr_alliance_badge, alliance.allianceIconIdx);
  }

  // --- One's own profile ---

  async onChangeName(): Promise<void> {
    const dialog = await openPopup("prefab/changeName");
    dialog?.requestHowManyTimesChangeName();
  }

  async onChangeLook(): Promise<void> {
    const wardrobe = await openPopup("prefab/Individualize");
    // The dialog doesn't look up the worn title itself, so it is handed over here, with `false` so
    // that titles can be put on.
    wardrobe?.setSelfTitle(this.player.title, false);
  }

  private onNewName(name: string): void {
    // Done before the check, since the player's name has changed no matter whose profile is open.
    Native2JsInterface.getInstance().setRoleName(name);
    if (!this.isSelf) return;
    this.player.roleName = name;
    this.lbl_name.text = name;
  }

  private onNewLook(): void {
    if (!this.isSelf) return;
    const { indexCard, avatarFrame, titleID } = Role.Instance.RoleData;
    // The role's record calls the title `titleID` and the profile calls it `title`. The copy in
    // `player` has to change first, because both methods below draw from it.
    Object.assign(this.player, { indexCard, avatarFrame, title: titleID });
    this.showHead();
    this.showTitle();
  }

  // --- Somebody else's ---

  async onTitle(): Promise<void> {
    if (this.isSelf) return;
    const { titles, title } = this.player;
    const list = await openPopup("prefab/SelectTitle");
    list?.setView(titles, title, true);
  }

  onAddFriend(): void {
    addFriend(this.player.roleId, this.player.roleName);
  }

  onPrivateChat(): void {
    // Only asks; the chat is opened by `onFriendChecked` if the answer allows it.
    Net.request(Ptl.CheckPlayerIsMyFriendReq, { playerUUID: this.player.roleId });
  }

  private async onFriendChecked({ bMyFriend }: proto.Msg_CheckPlayerIsMyFriendRsp): Promise<void> {
    if (!bMyFriend) {
      ShowTips("PleaseAddFriend");
      return;
    }
    // Read before the await, so a record that arrives while the chat opens can't change whom it is
    // for.
    const { roleId, roleName, indexCard } = this.player;
    // Without an alliance, or before any record, the chat gets an empty name and -1 as the badge.
    const { allianceName = "", allianceIconIdx = -1 } = this.record?.allianceInfo ?? {};
    this.setVisible(false);
    const chat = await openPopup("prefab/ChatMainPage");
    chat?.initPrivateObj({
      uuid: roleId,
      name: roleName,
      allianceName,
      allianceIconIdx,
      headID: indexCard,
      timestamp: getServerUtcTime(),
      bOnline: true,
      bNewMsg: false,
    });
  }

  async onAlliance(): Promise<void> {
    const allianceId = this.record?.allianceInfo?.allianceUUID;
    // Covers a tap before the first record as well as a player without an alliance.
    if (!allianceId) return;
    // For a login to group "1", an empty group becomes "1000" and is refused like any other group.
    if (LoginData.Instance.loginGroup !== (this.player.group || UNKNOWN_GROUP)) {
      ShowTipsOfCustomString("不可查看非本服玩家公会信息");
      return;
    }
    const detail = await openPopup("prefab/AllianceDetailPopLayer");
    if (!detail) {
      ShowTips("FunctionClosedTip");
      return;
    }
    detail.initData(allianceId);
    // Hidden only after the details have opened, so the profile is still there when they can't be.
    this.setVisible(false);
  }

  onFarm(): void {
    const { roleId, roleName } = this.player;
    // Goes by the other player's best score. Before a record has come it counts as 0.
    if (!farmManager.isOpenFarm(this.record?.seasonInfo.historyMaxScore ?? 0)) {
      ShowTips("OtherPlayer_lockFarm");
      return;
    }
    if (this.isFromFarm) {
      // The open farm changes to this player by the message alone; neither `setFarmer` nor the
      // jump is needed.
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Reset_View, { roleID: roleId, roleName });
      return;
    }
    // The jump takes no arguments, so the farmer's id and name have to be in the manager before
    // it.
    farmManager.setFarmer(roleId);
    farmManager.roleName = roleName;
    farmManager.jumpFarm();
  }
}

/*
 * Shows the number of the room that the player has opened and counts down the time left in it. The
 * opener calls setFightTypeAndRoomId once the page exists; start then fixes the end of the room,
 * and a tick each second redraws the time until onClose gives the room up. Meanwhile the wait
 * inherited from RoomLayer runs on and enters the fight as soon as a partner has come. While the
 * page lives, its room number is also kept in openRoom(), outside this class.
 */
import type { Button, Label } from "@/engine";
import { SharePointEventReported } from "@/Logic/Common/CommonInterface";
import { shareGame } from "@/Logic/Common/sharing/shareGame";
import { getServerUtcTime, ShowTipsOfCustomString, setTextTime_3 } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { openRoom } from "./openRoom";
import { RoomLayer } from "./RoomLayer";

/** Seconds for which the server keeps a room. */
const LIFETIME = 180;

/** The player's own room for a fight in company, until somebody joins. */
export class PveLauncherCreateRoom extends RoomLayer {
  lbl_room!: Label;
  lbl_time!: Label;
  btn_wechat!: Button;

  override notCloseWhenClickEmpty = 1;

  private _roomId = 0;
  private raidID = 0;
  private bSenior = false;
  private _sharedFlag = false;
  /** On the server's clock: the page may be hidden meanwhile. */
  private end = 0;

  override onLoad(): void {
    this.btn_wechat.interactable = SdkManager.Instance.isWechat();
    // The flag is set by the server's answer, not by the press, so a request that got lost doesn't
    // block sharing.
    Net.listen(
      Ptl.CreatePveRoomShareRsp,
      () => {
        this._sharedFlag = true;
      },
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, this.tellItIsGone, this);
  }

  override start(): void {
    super.start();
    // With the server's clock at 1000 the end is 1180, so at 1060 the label shows 120 seconds.
    // Each tick subtracts anew instead of counting down a number, so missed ticks do no harm.
    this.end = getServerUtcTime() + LIFETIME;
    this.countDown();
    this.schedule(this.countDown, 1);
  }

  override onDestroy(): void {
    // Otherwise the number of a room that is gone would stay behind as the one to share.
    openRoom().shareRoomId = 0;
  }

  setFightTypeAndRoomId(type: proto.FightType, roomId: number, raidID = 0, bSenior = false): void {
    this.setFightType(type);
    // Object.assign isn't checked against the class, so these keys must be renamed together with
    // the fields.
    Object.assign(this, { _roomId: roomId, raidID, bSenior });
    this.lbl_room.text = roomId;
    openRoom().shareRoomId = roomId;
  }

  protected expects(): boolean {
    // Whatever start arrives here is taken for this room's; just its result can still turn it
    // down.
    return true;
  }

  /**
   * An arrow function in a field keeps `this` when it is handed to schedule.
   */
  private readonly countDown = (): void => {
    const left = this.end - getServerUtcTime();
    if (left <= 0) this.onClose();
    else setTextTime_3(this.lbl_time, left);
  };

  /** The room has ended with the connection. */
  private tellItIsGone(): void {
    // Unlike onClose, this sends no cancellation.
    ShowTipsOfCustomString("连接中断，房间已解散");
    this.hide();
  }

  onClickWechat(): void {
    const { SharedType_FriendInvite } = tab.SharedType;
    shareGame(() =>
      SharePointEventReported(SharedType_FriendInvite, "createpveroom_invitation_share"),
    );
  }

  onClickShareTochat(): void {
    if (this._sharedFlag) {
      ShowTipsOfCustomString("已分享过");
      return;
    }
    const { _roomId: roomID, raidID, bSenior, fightType: type } = this;
    const channel = proto.ChatChannelType.WorldChannel;
    const room = { bCardLvLimit: false, channel, roomID, type, raidID, bSenior };
    Net.requestOnce(Ptl.CreatePveRoomShareReq, room);
  }

  /** Gives the room up. */
  onClose(): void {
    // A tick of the countdown may arrive while the page is already closing; without this check it
    // would cancel a second time.
    if (this.isClosing) return;
    Net.requestOnce(Ptl.CancelMatchFightReq);
    this.setVisible(false);
  }
}
